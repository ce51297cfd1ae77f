/*
 * Turns the sideways offset, length and lift of a ball into one of ten numbered directions, partly
 * by chance. Choose picks a helper by the band in which the offset lies, and a ball outside all
 * bands is left. Only InLine asks where fielders stand; the other helpers go by the ball and the
 * dice. Angle then turns the number into degrees within a sector of 36.
 */
namespace Game;

/// <summary>Where the computer's batsman hits a ball: one of the ten directions of a swipe.</summary>
public readonly record struct ComputerDirection(FacedBall Ball, bool RightHander, bool Lofted, int BallsLeft)
{
    /// <summary>
    /// Angle has no sector for 0 and would treat it like 9, so test for it first.
    /// </summary>
    public const int Leave = 0;
    public const int Straight = 1;
    /// <summary>
    /// Choose never returns it; ComputerBatting plays it when the batsman is wary of a straight
    /// ball.
    /// </summary>
    public const int Block = 6;

    private float Offset => Ball.Offset;

    /// <param name="isFree">Whether nobody guards a direction.</param>
    public int Choose(Func<int, bool> isFree) => Offset switch
    {
        > 0 and < .3f => Ball.Lifting ? LiftingInLine() : InLine(isFree),
        >= .3f and < .8f => Ball.Lifting ? Draw(100) < 34 ? Pick(9, 8) : 4 : OutsideOff(),
        >= .8f and <= 1.2f => Wide(),
        > -.4f and <= 0 => AtThePads(),
        >= -.8f and <= -.4f when Ball.Full => FullDownLeg(),
        >= -.65f and <= -.4f when Ball.Length != BallLength.Bouncer => DownLeg(),
        > 1.2f when BallsLeft <= 3 => Draw(50) > 24 ? Pick(3, 9) : Pick(4, 3),
        _ => Leave,
    };

    /// <summary>A direction over the ground within the chosen one.</summary>
    public static float Angle(int direction) => Dice.Below(0, 36) + direction switch
    {
        1 => 252,
        2 => 216,
        3 => 180,
        4 => 144,
        5 => 108,
        6 => 72,
        7 => 36,
        8 => 0,
        10 => 288,
        _ => 324,
    };

    private static int Draw(int end) => Dice.Below(0, end);

    /// <summary>
    /// Directions are absolute, so each choice names one for either hand, often mirrored about 6,
    /// as 8 and 4 are.
    /// </summary>
    private int Pick(int right, int left) => RightHander ? right : left;

    private int InLine(Func<int, bool> isFree)
    {
        // One draw serves all the tests, so a guarded direction is still taken at times: with 30
        // and straight guarded, the second is played whether free or not; with 80 it must be free.
        var draw = Draw(100);
        if (draw < 25 || isFree(Straight))
        {
            return Straight;
        }
        var second = Pick(10, 2);
        if (draw < 50 || isFree(second))
        {
            return second;
        }
        var third = Pick(8, 4);
        return draw < 75 || isFree(third) ? third : Pick(7, 5);
    }

    private int LiftingInLine() => Draw(75) switch
    {
        < 25 => Pick(4, 8),
        < 50 => Pick(8, 3),
        _ => Pick(9, 4),
    };

    private int OutsideOff()
    {
        // An arm whose condition fails passes its draw on: 20 for a grounded stroke at offset .6
        // skips both lofted arms and lands in the third.
        var near = Offset <= .5f;
        return Draw(150) switch
        {
            < 40 when Lofted && Offset <= .4f && Ball.Length == BallLength.FullPitch => Pick(10, 2),
            < 80 when Lofted && near && Ball.Length == BallLength.FullPitch => Pick(9, 3),
            < 110 when !near => Draw(2) == 0 ? Pick(3, 9) : Pick(4, 8),
            < 140 when near && Ball.Length == BallLength.GoodLength => Draw(2) == 0 ? Pick(7, 5) : Pick(8, 4),
            _ when !near && Ball.Length == BallLength.GoodLength => Pick(5, 7),
            _ => RightHander ? Dice.Below(3, 5) : Dice.Below(8, 10),
        };
    }

    private int Wide()
    {
        // Below 33 the length decides, up to 65 it is 4 or 8, above that 9 or 3.
        var draw = Draw(100);
        if (draw >= 33)
        {
            return draw > 65 ? Pick(9, 3) : Pick(4, 8);
        }
        if (Ball.Length != BallLength.Yorker)
        {
            return Pick(3, 9);
        }
        return Lofted ? Straight : Pick(5, 7);
    }

    private int AtThePads()
    {
        var draw = Draw(100);
        if (draw >= 67)
        {
            return Pick(8, 4);
        }
        if (Ball.Lifting)
        {
            return Ball.Length == BallLength.Bouncer && draw < 33 ? Pick(5, 7) : Pick(7, 5);
        }
        return draw < 33 ? Pick(7, 5) : Pick(9, 3);
    }

    private int FullDownLeg()
    {
        if (Draw(90) > 65)
        {
            return Pick(9, 3);
        }
        return Ball.Fast ? Pick(8, 4) : Pick(7, 5);
    }

    /// <summary>
    /// Draws of 0 to 89 give the first two 33 chances each and the last 24.
    /// </summary>
    private int DownLeg() => Draw(90) switch
    {
        < 33 => Pick(9, 3),
        < 66 => Pick(7, 5),
        _ => Pick(8, 4),
    };
}
