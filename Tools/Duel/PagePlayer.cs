using System.Numerics;
using Engine;
using Game;

namespace Tools.Duel;

/// <summary>
/// Answers the pages of a match between two machines as people do, with nothing but a mouse: quickly, slowly, not at all,
/// twice, or where they are not asked.
/// </summary>
/// <param name="moods">Those that he has, drawn anew for each page.</param>
/// <param name="wild">Oversteps with every ball, and bowls every other one far beside the stumps.</param>
/// <param name="looks">Taps only below the meter's red, and draws the mark to the off stump as long as its ring is red.</param>
internal sealed class PagePlayer(Draws luck, Mood[] moods, bool wild, bool looks) : Component
{
    /// <summary>With one more he would lose, and only who is always silent does.</summary>
    private const int MostIdleBalls = 2;

    /// <summary>What he does with the mouse in the coming steps.</summary>
    private readonly Queue<Action> hand = [];

    private MatchPage? page;
    private int idleBalls;
    private Mood mood;
    private float looksAt;
    private Vector2? last;

    private static MP_GameModel Match => (MP_GameModel)MatchPlay.Live!;

    /// <summary>Whoever plays a ball has his hands full.</summary>
    private static bool IsInPlay =>
        GroundPlay.Live!.action is not (GroundAction.Waiting or GroundAction.Parked or GroundAction.BatsmanWaiting or GroundAction.BowlerWaiting);

    protected override void Step()
    {
        if (wild && Sides.BattingClub.currentMatchExtras % 2 == 0 && GroundPlay.Live is { bowlingBy: "user", Bowling.userBowlerCanMoveBowlingSpot: true } ground)
        {
            ground.bowlingSpotTransform.Position = new Vector3(1.5f, .02f, 5);
        }
        if (looks && GroundPlay.Live is { Bowling.userBowlerCanMoveBowlingSpot: true, Bowling.IsSpotWide: true } own)
        {
            own.bowlingSpotTransform.Position = Vector3.Lerp(own.bowlingSpotTransform.Position, new Vector3(own.currentBatsmanHand == "right" ? -.1f : .1f, .02f, 6), .05f);
        }
        if (hand.TryDequeue(out var move))
        {
            move();
            return;
        }
        if (Match.action == MatchAction.MatchOver)
        {
            return;
        }
        var (shown, seconds) = Shown(Match);
        if (shown != page)
        {
            Turn(shown, seconds);
        }
        else if (Clock.Real >= looksAt)
        {
            Look();
        }
    }

    /// <summary>The page before him, asked or not, and the seconds that it gives.</summary>
    private static (MatchPage? Page, int Seconds) Shown(MP_GameModel match) =>
        new (MatchPage Page, int Seconds)[]
        {
            (match.PreTossScript, 11), (match.PostTossScript, 12), (match.BatsmanSelectionScript, 13), (match.BowlerSelectionScript, 13),
            (match.FieldSetupScript, 20), (match.BowlingControlsScript, 20),
        }.FirstOrDefault(static each => each.Page is { Owner.On: true } and not BowlingControls { action: > 1 });

    /// <summary>Another page, or none: now and then a click of the last one comes only now.</summary>
    private void Turn(MatchPage? shown, int seconds)
    {
        if (last is { } place && mood is (Mood.Twice or Mood.Nervous or Mood.Late))
        {
            Click(place);
        }
        (page, mood, last) = (shown, luck.OneOf(moods), null);
        if (shown is (BowlingControls or FieldSetup) && mood is (Mood.Silent or Mood.Late) && ++idleBalls > MostIdleBalls && moods is not [Mood.Silent])
        {
            mood = Mood.Quick;
        }
        looksAt = Clock.Real + mood switch
        {
            Mood.Quick or Mood.Twice => luck.Real(0, .5f),
            Mood.Slow => luck.Real(1, seconds - 9),
            Mood.Late => luck.Real(seconds - 1, seconds + 1),
            Mood.Nervous => 0,
            _ => shown is null ? 1 : 1000,
        };
    }

    private void Look()
    {
        looksAt = Clock.Real + (mood == Mood.Slow ? luck.Real(.3f, 1) : luck.Real(.05f, .3f));
        if (page is null)
        {
            // He has seen enough of a scene.
            looksAt += luck.Real(0, 8);
            if (!IsInPlay)
            {
                Click(App.Size / 2);
            }
            return;
        }
        if (page is BowlingControls controls && (wild || looks || luck.Below(0, 2) == 0))
        {
            // A tap anywhere counts.
            if (!(wild || looks) || controls.action == 1 || controls.IsNoBall == wild)
            {
                Click(App.Size / 2);
            }
            return;
        }
        var offered = InputScript.Offered.ToArray();
        if (offered.Length == 0 || (mood == Mood.Nervous && luck.Below(0, 3) == 0))
        {
            Click(new Vector2(luck.Real(0, App.Size.X), luck.Real(0, App.Size.Y)));
            return;
        }
        var (_, x, y) =
            luck.Below(0, 3) == 0 && offered.FirstOrDefault(static each => each.Control is Button { Main: true }) is { Control: not null } main
                ? main
                : luck.OneOf(offered);
        Click(new Vector2(x, App.Size.Y - y));
    }

    private void Click(Vector2 place)
    {
        last = place;
        for (var click = mood == Mood.Twice ? 2 : 1; click > 0; click--)
        {
            hand.Enqueue(() =>
            {
                Devices.Move(place.X, place.Y);
                Devices.Press();
            });
            hand.Enqueue(Devices.Release);
            for (var rest = luck.Below(1, 9); rest > 0; rest--)
            {
                hand.Enqueue(static () => { });
            }
        }
    }
}
