using System.Numerics;
using Engine;
using Game;

namespace Tools.Matches;

/// <summary>
/// Plays with nothing but a mouse: presses what the pages offer, and clicks and swipes over the picture as chance has it.
/// </summary>
internal sealed class MousePlayer : TrialPlayer
{
    /// <summary>Steps between two looks at the screen.</summary>
    private const int Rest = 9;

    /// <summary>Steps between two keys of somebody curious, and the longest that he holds one.</summary>
    private const int KeyRest = 90, LongestKey = 12;

    private static readonly Key[] keys = [Key.A, Key.S, Key.D, Key.C, Key.F, Key.Left, Key.Right, Key.Up, Key.Down, Key.Escape];

    private readonly Queue<Action> moves = [];
    private int steps;

    /// <summary>Where the ball shall be when he swipes, on the scale of the timing meter; anew for each ball.</summary>
    private float due;

    /// <summary>He lets go, for somebody else takes the mouse.</summary>
    public bool IsDone { get; set; }

    /// <summary>He tries keys too, and whatever else the pages offer, but does not leave.</summary>
    public bool IsCurious { get; init; }

    protected override void Act()
    {
        if (MatchPlay.Live is MP_GameModel { Ending: not null })
        {
            return;
        }
        if (moves.TryDequeue(out var move))
        {
            move();
        }
        else if (IsDone)
        {
            return;
        }
        else if (IsCurious && Chance(KeyRest))
        {
            Hold(Dice.OneOf(keys), Dice.UpTo(0, LongestKey));
        }
        else if (GroundPlay.Live is { PlayerBatting.userAction: UserAction.Striking } ground)
        {
            Bat(TimingBands.At(ground.ballTransform.Position.Z));
        }
        else if (++steps % Rest == 0)
        {
            Look();
        }
    }

    private void Bat(float time)
    {
        // Where a lesson holds the ball, it waits for him.
        if (time >= due || Clock.Scale == 0)
        {
            Swipe(new Vector2(640, 360), new Vector2(Dice.Real(-150, 150), Dice.Real(-150, 150)));
            due = Dice.Real(-60, 60);
        }
    }

    private void Look()
    {
        // Between two machines a "yes" gives the match up.
        var offered = InputScript.Offered.Where(each => Luck is null || each.Control is not Button { Value: "YES" }).ToArray();
        var players = offered.Where(each => each.Control is PlayerRow).ToArray();
        var calls = offered.Where(each => each.Control is CallButton).ToArray();
        var others = IsCurious ? offered.Where(static each => each.Control is not Button { Value: "Leave match" } and not { Name: "Effects" }).ToArray() : [];
        if (others.Length > 0 && Chance(3))
        {
            Click(others[Dice.Below(0, others.Length)]);
        }
        else if (players.Length > 0 && Chance(2))
        {
            Click(players[Dice.Below(0, players.Length)]);
        }
        else if (offered.FirstOrDefault(each => each.Control is Button { Main: true }) is { Control: not null } main)
        {
            Click(main);
        }
        else if (calls.Length > 0 && Chance(5))
        {
            Click(calls[Dice.Below(0, calls.Length)]);
        }
        else if (Chance(4))
        {
            Swipe(new Vector2(Dice.Real(450, 830), Dice.Real(200, 480)), new Vector2(Dice.Real(-150, 150), Dice.Real(-150, 150)));
        }
    }

    private void Click((Control Control, float X, float Y) target) => Swipe(new Vector2(target.X, App.Size.Y - target.Y), default);

    private void Swipe(Vector2 from, Vector2 way)
    {
        moves.Enqueue(() =>
        {
            Devices.Move(from.X, from.Y);
            Devices.Press();
        });
        moves.Enqueue(() => Devices.Move(from.X + way.X, from.Y + way.Y));
        moves.Enqueue(Devices.Release);
    }

    private void Hold(Key key, int steps)
    {
        moves.Enqueue(() => Devices.Press(key));
        for (var step = 0; step < steps; step++)
        {
            moves.Enqueue(static () => { });
        }
        moves.Enqueue(() => Devices.Release(key));
    }

    private static bool Chance(int times) => Dice.Below(0, times) == 0;
}
