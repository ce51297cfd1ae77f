/*
 * Plays out a referred stumping or run-out as one timed sequence; the verdict is handed in by the
 * caller and only presented here. AskThirdUmpire runs as a coroutine: first the replay, then the
 * waiting players are posed and filmed while the board and big screen show a pending decision,
 * then come the answer and the crowd. play.isStumpingAppeal is read afresh at several steps, so it
 * has to keep its value until the sequence ends.
 */
namespace Game;

/// <summary>Close calls are looked at again, and the answer comes on the big screen.</summary>
public sealed class ThirdUmpire(
    FieldOfPlay play, Celebrations celebrations, Dressing dressing, GroundCues groundCues, Playback playback,
    Umpiring umpiring)
{
    /// <summary>So long the screen says that a decision is pending, before the answer is near.</summary>
    private const float PendingSeconds = 3;

    /// <summary>
    /// Seconds the answer stays on the board; the coroutine ends only after them, so whoever runs
    /// it waits as well.
    /// </summary>
    private const float AnswerSeconds = 1.5f;

    /// <summary>Where the fielders stand together while they wait.</summary>
    private static readonly Vector3[] huddle =
    [
        new(-15.2f, 0, -1.16f), new(-16.46f, 0, -1.23f), new(-17.34f, 0, -2.9f), new(-17.61f, 0, -5.1f), new(-13.66f, 0, -4.49f),
        new(-11.94f, 0, -4.66f), new(-16.25f, 0, -5.66f), new(-12.04f, 0, -3.08f), new(-13.51f, 0, -1.55f),
    ];

    private readonly ThirdUmpireBoard thirdUmpireBoard = FieldOfPlay.Driver<ThirdUmpireBoard>("ThirdUmpireBoard");

    public static bool IsReferred => CONTROLLER.stumpingAttempted || CONTROLLER.runoutThirdUmpireAppeal;

    /// <summary>The match's control that skips a replay.</summary>
    public void SkipStumpingReplay() => playback.SkipReplay();

    /// <summary>
    /// Does the same as the skip for a stumping, since both kinds of replay run through the one
    /// playback.
    /// </summary>
    public void SkipThirdUmpireRunoutReplay() => playback.SkipReplay();

    /// <param name="seconds">The closer it was, the longer he looks.</param>
    public IEnumerator<Wait> AskThirdUmpire(bool isOut, float seconds)
    {
        if (play.isStumpingAppeal)
        {
            play.GameModelScript.Replays.GameIsOnStumpingReplay();
        }
        else
        {
            play.GameModelScript.Replays.GameIsOnThirdUmpireRunoutReplay();
        }
        yield return play.Run(playback.WatchReplay());
        // Called after a run-out replay too, although its name speaks only of stumpings.
        play.GameModelScript.Replays.GameIsNotOnStumpingReplay();
        gatherFieldersForThirdUmpire();
        thirdUmpireBoard.ShowPending(play.isStumpingAppeal ? "Stumping" : "Run-out");
        dressing.ShowPendingOnBigScreen(true);
        GroundCues.Sound?.PlayThirdUmpireBoardSoundFx();
        // The closeness comes on top of the fixed time: with seconds at 2 the board stays pending
        // for 5.
        yield return PendingSeconds + seconds;
        GroundCues.Sound?.StopThirdUmpireBoardSoundFX();
        dressing.ShowPendingOnBigScreen(false);
        thirdUmpireBoard.ShowAnswer(isOut);
        groundCues.CueDecision(isOut);
        // A batsman given out is cheered whatever the appeal; one who survives is cheered only
        // after a run-out, and a failed stumping passes without a cheer here.
        if (isOut)
        {
            celebrations.CheerWicket();
            groundCues.CheerWicket(5);
        }
        else if (!play.isStumpingAppeal)
        {
            // Runners who were home after all have friends among the spectators, too.
            GroundCues.Cheer(5);
        }
        yield return AnswerSeconds;
        thirdUmpireBoard.HideMe();
    }

    /// <summary>Everybody waits in groups: the fielding side, the umpires, the batsmen.</summary>
    private void gatherFieldersForThirdUmpire()
    {
        play.Park();
        Vector3 bowler = new(-15, 0, -4);
        play.fielder10Transform.Position = bowler;
        play.fielderScript[10].ResetFielderActionVariables();
        play.fielderScript[10].PlayAnimation("Idle");
        // Pairs fielders with places in order and stops at the shorter list, so a fielder beyond
        // the ninth would stay where he is.
        foreach (var (fielder, place) in play.OutFielders.Zip(huddle))
        {
            fielder.Place = place;
            fielder.Script.ResetFielderActionVariables();
            fielder.SetPace(0);
            fielder.Script.PlayAnimation("Idle");
            fielder.Body.LookAt(bowler);
        }
        play.wicketKeeperTransform.Position = new Vector3(-14.5f, 0, -2);
        play.wicketKeeperTransform.LookAt(bowler);
        play.wicketKeeperAnimation.crossFadeCatch("Idle", .1f);
        play.seenBall.Forget();
        play.mainUmpireAnimation.reset();
        play.sideUmpireAnimation.reset();
        PutFaceToFace(play.mainUmpireTransform, new(-7, 0, -1.5f), play.sideUmpireTransform, new(-8, 0, 0));
        play.strikerScript._playAnimation("Idle5");
        play.runnerScript._playAnimation("Idle5");
        PutFaceToFace(play.batsmanTransform, new(-3, 0, 4), play.runnerTransform, new(-3, 0, 2.5f));
        // Comes after the moves because it hides anybody but umpires within four metres of the
        // lens; the striker at (-3, 4) is some 11 metres from it and stays in view.
        umpiring.UmpireCameraOn(new(new(2, 1.7f, 14), new(-9, 215, 0), 34));
    }

    /// <summary>
    /// Moves both before either turns, since a direction taken from an old position would be wrong.
    /// </summary>
    private static void PutFaceToFace(SceneObject one, Vector3 place, SceneObject other, Vector3 opposite)
    {
        (one.Position, other.Position) = (place, opposite);
        one.LookAt(opposite);
        other.LookAt(place);
    }
}
