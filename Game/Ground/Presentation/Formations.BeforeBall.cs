/*
 * Brings players, umpires and the side umpire's camera spot back to their starting places and idle
 * clips before a ball. PutEverybodyInPlace first settles the figures, then places striker, field,
 * bowler, umpires and keeper in turn. Places that depend on the striker's hand are laid out for a
 * right-hander and have x negated for a left-hander.
 */
namespace Game;

/// <summary>Where everybody stands before a ball.</summary>
public sealed partial class Formations
{
    private readonly SceneObject sideUmpireCameraSpot = FieldOfPlay.At("SideUmpireCameraSpot");

    public void PutEverybodyInPlace()
    {
        FieldOfPlay.Driver<LoadCharacterAssets>("LoadCharacterAssets").FollowPlay();
        SettleEverybody();
        var isRight = play.IsRightHander;
        var mirror = new Vector3(isRight ? 1 : -1, 1, 1);
        // Worked out from the stored place, not from where he stands, so repeated calls do not
        // throw him from side to side.
        play.batsmanTransform.Position = play.strikerPlace * mirror;
        play.batsmanTransform.Angles = new Vector3(0, isRight ? 270 : 90, 0);
        play.strikerScript.setMirror(!isRight);
        play.Batting.SetStrikerIdleLoop();

        play.Placement.ResetFielders();
        play.fielder10Transform.Angles = default;
        play.fielderScript[10].ResetFielderActionVariables();
        // Slot 10 is the bowler, and his action is read afresh here, so a change of bowler is
        // picked up.
        play.fielderScript[10].setBowlerType(Sides.CurrentBowler.bowlAction);
        play.fielderScript[10].PlayAnimation(play.UserBowls ? Bowling.Shines : "Locomotion");
        resetUmpireAction();
        play.Bowling.SetBowlerSide();
        play.Bowling.ResetBall();
        play.runnerScript._playAnimation(play.Bowling.RunnerClip("Idle"));

        play.wicketKeeperTransform.Position = play.KeeperPlace();
        play.wicketKeeperTransform.Angles = new Vector3(0, 180, 0);
        play.wicketKeeperAnimation.reset();
        play.wicketKeeperAnimation.play("Idle");
        if (play.UserBowls)
        {
            play.Celebrations.PlayFielderIdleAnimations();
        }

        // For a left-hander this becomes (-17, 0, 8.8).
        sideUmpireCameraSpot.Position = new Vector3(17, 0, 8.8f) * mirror;
    }

    /// <summary>Both umpires are back at their places.</summary>
    public void resetUmpireAction()
    {
        // Asks for the striker's hand itself, so it can be called without PutEverybodyInPlace.
        var isRight = play.IsRightHander;
        resetUmpirePosAfterToss();
        play.mainUmpireAnimation.reset();
        play.sideUmpireTransform.Position = new Vector3(isRight ? 24 : -24, 0, 9);
        play.sideUmpireTransform.Angles = new Vector3(0, isRight ? 270 : 90, 0);
        play.sideUmpireAnimation.reset();
    }

    public void resetUmpirePosAfterToss() => (play.mainUmpireTransform.Position, play.mainUmpireTransform.Angles) = (play.mainUmpirePlace, default);

    private void SettleEverybody()
    {
        // Fielders are counted from 1, so the first entry is skipped. A figure without Motion, or
        // whose player is no FigurePlayer, is passed over.
        foreach (var figure in play.fielderTransform.Skip(1).Append(play.batsmanTransform).Append(play.runnerTransform).Append(play.wicketKeeperTransform))
        {
            (figure.Get<Motion>()?.Player as FigurePlayer)?.Settle();
        }
    }
}
