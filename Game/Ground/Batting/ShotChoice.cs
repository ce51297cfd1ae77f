/*
 * Turns a faced ball, a wanted direction and the wish to loft into the name of an animation clip.
 * For is the way in: it picks the method for the direction, which weighs length, height, spin and
 * offset and often draws from Dice to vary the stroke. Nothing is stored, so asking twice about
 * the same ball may give two different clips; a caller that needs one answer must keep the string.
 * A star of 0 matches none of the numbers given to Own and so gets the usual strokes.
 */
namespace Game;

/// <summary>Which stroke a batsman plays at a ball in the direction that was asked of him.</summary>
/// <param name="Star">Number of the star batsman who has strokes of his own, or 0.</param>
public readonly partial record struct ShotChoice(FacedBall Ball, bool Lofted, int Star = 0)
{
    /// <summary>
    /// The clip for a direction: 1 straight to 5 third man on the off side, -2 mid-on to -5 fine leg on the leg side,
    /// -1 a block. Empty for any other number.
    /// </summary>
    public string For(int direction) => direction switch
    {
        1 => Straight(),
        2 => OffDrive(),
        3 => Cover(),
        4 => Point(),
        5 => ThirdMan(),
        -1 => Block(),
        -2 => MidOn(),
        -3 => MidWicket(),
        -4 => SquareLeg(),
        -5 => FineLeg(),
        _ => "",
    };

    private float Offset => Ball.Offset;

    /// <summary>
    /// Each call draws anew, so a method that tests one draw several times keeps it in a local. The
    /// limits in the callers are set against end: raising it alone gives the extra draws to
    /// whichever arm takes the highest.
    /// </summary>
    private static int Draw(int end) => Dice.Below(0, end);

    /// <summary>The star's own stroke in place of the usual one.</summary>
    private string Own(int star, string stroke, string usual) => Star == star ? stroke : usual;

    private string Block()
    {
        if (!Ball.Full)
        {
            return "BackFootDefense";
        }
        // Loft plays no part in a block. He advances only to a yorker within .1 of the line,
        // borders included, and then only on a draw of 18 or more.
        var advances = Draw(20) > 17 && Ball.Length == BallLength.Yorker && Offset is >= -.1f and <= .1f;
        return advances ? "DownTheTrackDefensiveShot" : "FrontFootDefense";
    }

    private string Straight()
    {
        if (Lofted && Ball.InLine)
        {
            return Own(2, "Signature2_TrackLift", "DownTheTrackStraightSlog");
        }
        if (Lofted)
        {
            // Lofted balls in line have returned above, so only those off the line are split here.
            return Offset >= .5f ? Own(1, "Signature1_LiftStraight", "LoftedStraightDrive") : "StraightSlog";
        }
        if (!Ball.Full)
        {
            return "BackFootStraightDrive";
        }
        return Ball.Spin && Draw(5) > 1 ? "DownTheTrackSpin_StraightDrive" : "StraightDrive";
    }

    private string OffDrive()
    {
        if (Lofted)
        {
            return Ball.Length == BallLength.GoodLength && Ball.InLine ? "DownTheTrackOffSideLoft" : "LoftedOffDrive";
        }
        if (!Ball.Full)
        {
            // Two separate draws: unless the first is 0 the offset decides, and only after a 0
            // does the second choose between the two drives.
            if (Draw(3) != 0)
            {
                return Offset > .7f ? "BackfootPunch" : "Spin_CutShot";
            }
            return Draw(3) == 1 ? "BackFootDrive" : "StraightDrive_Pace";
        }
        if (!Ball.InLine)
        {
            return "OffDrive3";
        }
        return Ball.Length == BallLength.FullPitch && Draw(50) > 25 ? "DownTheTrackMidOff" : "MidOffDrive";
    }

    private string Cover()
    {
        if (Ball.Lifting)
        {
            return Lofted ? ShortOverCover() : ShortToCover();
        }
        return Lofted ? OverCover() : ToCover();
    }

    private string OverCover()
    {
        if (Offset is < .3f or >= .5f)
        {
            var advances = Ball.Length == BallLength.GoodLength && Ball.InLine;
            // A good-length ball in line brings him down the track without a draw; otherwise a
            // draw under 4 does.
            return advances || Draw(5) < 4 ? "DownTheTrackOffSideLoft" : "LoftedCoverDrive";
        }
        // The && binds first: a yorker counts whatever its spin, a full pitch only without spin.
        var reachable = Ball.Length == BallLength.Yorker || Ball.Length == BallLength.FullPitch && !Ball.Spin;
        // Draws of 6 to 9 give CoverSlog to every ball, and lower ones do so when the ball is not
        // reachable.
        return Draw(20) switch
        {
            > 9 => "StepOutOffSlog",
            <= 5 when reachable => "Spin_DeepExtraCover",
            _ => "CoverSlog",
        };
    }

    /// <summary>
    /// The first arm is for a good length only. Other balls with a draw under 25 fall to
    /// CoverDrive2, which so takes 0 to 39 for them but 25 to 39 for a good length.
    /// </summary>
    private string ToCover() => Draw(100) switch
    {
        < 25 when Ball.Length == BallLength.GoodLength => Offset > .7f ? "BackfootPunch" : "BackFootDrive",
        < 40 => "CoverDrive2",
        < 60 => "ExtraCoverDrive",
        < 80 => "SquarePush",
        _ => "OffDrive3",
    };

    private string ShortOverCover()
    {
        if (Offset is < .2f or > 1.2f)
        {
            return "LoftedDeepCoverShot";
        }
        // The first two arms use up all balls that are not fast, so the rest concern fast ones. A
        // fast ball below the chest with a draw of 5 fails the third arm and gives UpperCut2.
        return Draw(30) switch
        {
            < 15 when !Ball.Fast => "PointSlogHip",
            _ when !Ball.Fast => "LoftedDeepCoverShot",
            < 10 when Ball.ChestHigh => "PointSlog",
            < 20 => "UpperCut2",
            _ => "LoftedDeepCoverShot",
        };
    }

    private string ShortToCover()
    {
        if (!Ball.ChestHigh)
        {
            return "PointSlogHip";
        }
        // The upper cut needs an offset strictly between .3 and .9 and a draw of 15 or more.
        return Offset is > .3f and < .9f && Draw(30) > 14 ? "UpperCut2" : "PointSlog";
    }

    private string Point()
    {
        if (Ball.Full)
        {
            return Lofted ? Offset > .7f ? "Spin_BackwardPoint" : "LoftedSquareCut2" : FullToPoint();
        }
        if (Ball.Length == BallLength.GoodLength)
        {
            return Lofted ? "SquareSlog" : Offset switch
            {
                > .75f => Draw(20) > 9 ? "SquareCut" : "WideHitLow",
                > .4f => "SquareCut2",
                _ => "LoftedDeepCoverShot",
            };
        }
        // From here on loft is not asked for: bouncers and the remaining lengths draw from the
        // same clips either way.
        if (Ball.Length == BallLength.Bouncer)
        {
            return Draw(100) < 33 ? "LoftedDeepCoverShot" : "Lofted3rdManGlance";
        }
        return Draw(100) switch
        {
            < 25 => "LoftedSquareCut",
            < 50 => Ball.ChestHigh ? "PointSlog" : "PointSlogHip",
            < 75 => "LoftedDeepCoverShot",
            _ => "Lofted3rdManGlance",
        };
    }

    private string FullToPoint() => Offset switch
    {
        > 1.2f => WideCut(),
        > .65f when Ball.Length == BallLength.FullPitch => "SquareCut12",
        > .65f => Draw(3) != 0 ? "Spin_BackwardPoint" : "SquareCut11",
        _ => "OffDrive3",
    };

    /// <summary>
    /// Shared by Point, which calls it beyond 1.2, and by the grounded yorker to third man, which
    /// does so beyond .9.
    /// </summary>
    private static string WideCut() => Draw(7) > 2 ? "SquareCut_New" : "WideSquareCut";

    /// <summary>
    /// Without loft a short-pitched ball fails the guarded arm and lands in GoodToThirdMan, so that
    /// method must cope with short balls too.
    /// </summary>
    private string ThirdMan() => Ball.Length switch
    {
        BallLength.Yorker => Lofted ? YorkerOverThirdMan() : YorkerToThirdMan(),
        BallLength.FullPitch => Lofted ? FullOverThirdMan() : FullToThirdMan(),
        BallLength.Bouncer => Lofted ? BouncerOverThirdMan() : BouncerToThirdMan(),
        BallLength.ShortPitch when Lofted => "UpperCut2",
        _ => Lofted ? GoodOverThirdMan() : GoodToThirdMan(),
    };

    private string YorkerOverThirdMan()
    {
        if (Offset is >= -.5f and <= 0)
        {
            return Own(3, "Signature3_ReverseLine", Draw(50) < 25 ? "LoftedReverseSweep" : "LoftedReverseSweep2");
        }
        // Drawn before the star is looked at, since offsets under .4 need it for everybody. These
        // are offsets above 0 or below -.5.
        var usual = Draw(7) < 5 ? "Spin_CoverPoint" : "StepOutOffSlog";
        return Offset >= .4f ? Own(3, "Signature3_ReverseWide", usual) : usual;
    }

    private string YorkerToThirdMan() => Offset switch
    {
        > .9f => WideCut(),
        >= .65f => Draw(3) != 0 ? "Spin_CoverPoint" : "SquareCut11",
        > .3f => "SquarePush",
        _ => "ReverseSweep2",
    };

    /// <summary>
    /// The draw counts only from -.4 to 0, where 9 or less gives the first sweep; elsewhere it is
    /// not even made.
    /// </summary>
    private string FullOverThirdMan() =>
        Offset is > 0 or < -.4f || Draw(20) > 9 ? "LoftedReverseSweep2" : "LoftedReverseSweep";

    /// <summary>
    /// Against spin, below -.1 is a sure reverse sweep, and from -.1 to .5 a draw of 6 or more is
    /// needed for one. Pace at .5 or less gets LateCut2.
    /// </summary>
    private string FullToThirdMan() => Offset switch
    {
        > 1.2f => "SquareCut",
        > .9f => "LateCut",
        > .65f => "SquareCut12",
        > .5f => "3rdManGlance",
        < -.1f when Ball.Spin => "ReverseSweep2",
        _ => Ball.Spin && Draw(10) >= 6 ? "ReverseSweepSpin" : "LateCut2",
    };

    private string GoodOverThirdMan()
    {
        if (Offset is >= -.4f and <= 0 && Draw(12) > 4)
        {
            return "Orrick_Switch_Hit";
        }
        // Balls refused by the draw above come here too: after a draw of 3, an offset of -.1 is
        // lofted and -.3 is cut late.
        return Offset is >= -.15f and <= .3f ? "DownTheTrackOffSideLoft" : "LateCut";
    }

    private string GoodToThirdMan()
    {
        if (Offset < .1f)
        {
            if (Offset > -.1f)
            {
                return "LateCut4";
            }
            return Ball.Spin && Offset > -.4f && Draw(10) >= 6 ? "ReverseSweepSpin" : "LateCut3";
        }
        // Only an offset of .3 or more with a draw under 16 gets past this; below .3 no draw is
        // made.
        if (Offset < .3f || Draw(40) >= 16)
        {
            return "LateCut";
        }
        if (Offset < .8f)
        {
            return "LateCut3";
        }
        return Ball.Lifting && Ball.Height > 1.2f ? "ThirdManFlick" : "SquareCut2";
    }

    private string BouncerOverThirdMan()
    {
        if (Offset > .2f && Draw(25) > 20)
        {
            return "Lofted3rdManGlance";
        }
        return Draw(5) < 2 ? "UpperCut" : "Thirdman_UpperCut";
    }

    private string BouncerToThirdMan()
    {
        // Any one of these is enough for the slog. What goes on is fast, between .3 and .85 with
        // both borders included, and has a draw under 15.
        if (!Ball.Fast || Offset is < .3f or > .85f || Draw(25) >= 15)
        {
            return "PointSlogHip";
        }
        return Draw(50) < 13 ? "ThirdManFlick" : "UpperCut2";
    }
}
