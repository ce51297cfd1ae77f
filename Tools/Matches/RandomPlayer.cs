using System.Numerics;
using Engine;
using Game;

namespace Tools.Matches;

/// <summary>Plays for both hands of the player as chance has it: bowls, hits, runs and turns back.</summary>
internal sealed class RandomPlayer : TrialPlayer
{
    private const int DegreesOfSector = 36, Daring = 9;

    /// <summary>Both sides always have a review left.</summary>
    public bool HasReviews { get; init; }

    /// <summary>He hits every ball so that he may be stumped.</summary>
    public bool Charges { get; init; }

    /// <summary>The scenes that he has seen to their end: he never clicks one away.</summary>
    public SortedDictionary<string, int> Scenes { get; } = [];

    private string scene = "";

    private static PlayerBatting Hand => GroundPlay.Live!.PlayerBatting;

    protected override void Act()
    {
        // A stroke on the page of the result would make the match look open.
        if (MatchTrial.IsOver)
        {
            return;
        }
        if (Luck is null)
        {
            Choosing.Answer(Match);
            if (Clock.Scale == 0)
            {
                // A hint waits until somebody has read it.
                Match.classicControllerTutorialScript.DisableTutorials();
            }
        }
        else if (Chance(40))
        {
            Hand.MoveLeftSide(Chance(3));
            Hand.MoveRightSide(Chance(3));
        }
        Aim();
        Boost();
        Watch();
        if (Hand.userAction == UserAction.Striking && Chance(30))
        {
            var sector = Charges ? Daring : Dice.UpTo(1, 10);
            GroundPlay.Live!.Batting.ShotSelected(Charges || Chance(3), sector, sector * DegreesOfSector);
        }
        if (Chance(40))
        {
            Run(Hand.InitRun(true));
        }
        if (Chance(400))
        {
            Hand.CancelRun();
        }
        if (Luck is null && Chance(30) && Scene.Current.Find("BowlingControls")?.Get<BowlingControls>() is { action: < 2 } controls)
        {
            controls.SelectSpeedAndAngle();
        }
    }

    /// <summary>Only who has any is offered them.</summary>
    private static void Boost()
    {
        if (Match.BoosterScript.Owner.Visible && Chance(200))
        {
            Match.BoosterScript.ON_OFF();
        }
    }

    private void Watch()
    {
        if (HasReviews)
        {
            Sides.UserClub.noofDRSLeft = Sides.OpponentClub.noofDRSLeft = 1;
        }
        var now = MatchMoment.Staged;
        if (now != scene && scene.Length > 0)
        {
            Scenes[scene] = Scenes.GetValueOrDefault(scene) + 1;
        }
        scene = now;
    }

    /// <summary>Aims between the stumps and a little outside them, at any length.</summary>
    private void Aim()
    {
        var ground = GroundPlay.Live!;
        if (ground.bowlingBy == "user" && ground.Bowling.userBowlerCanMoveBowlingSpot && Chance(60))
        {
            var toLeg = ground.currentBatsmanHand == "right" ? 1 : -1;
            ground.bowlingSpotTransform.Position = new Vector3(Dice.Real(-.6f, .2f) * toLeg, .02f, Dice.Real(1, 8));
        }
    }

    private static bool Chance(int steps) => Dice.Below(0, steps) == 0;
}
