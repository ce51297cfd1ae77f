namespace Game;

/// <summary>What the fielders do while a scene shows somebody else. No two of them do the same.</summary>
public sealed class IdleFielders(ScenePlay scenes)
{
    /// <summary>Clapping looks hurried at its own pace.</summary>
    private const float ClappingSpeed = .6f;

    /// <summary>Clips that nobody does yet in the running scene.</summary>
    public List<string> randomFielderAction = [];

    public void InitializeRandomFielderActionList() => randomFielderAction =
    [
        "CheckGroundView", "CheckingFieldSet", "Clapping", "RelaxingHandsLegs", "shoulder_rubbing", "StandardIdle", "StretchingLegs",
        "IdleRelaxed", "LeftWristTouch", "RightWristTouch", "PalmStretch", "FoldingHandsAtBack", "ForwardWalk", "BackwardWalk", "ArmStretch",
        "ShoulderExercise", "RelaxingHandsLegs", "waving", "Clapping14", "Clapping12",
    ];

    /// <summary>The keeper knows only the first five.</summary>
    public void ActivateFieldersForCutScene(GroundPlay ground)
    {
        InitializeRandomFielderActionList();
        var keeping = scenes.Draw(randomFielderAction, among: 5);
        ground.wicketKeeperAnimation.play(keeping);
        ground.wicketKeeperAnimation.setSpeed(SpeedOf(keeping));
        foreach (var fielder in ground.fielderScript[1..GroundPlay.noOfFielders])
        {
            var idle = scenes.Draw(randomFielderAction, randomFielderAction.Count);
            fielder.speedValue = SpeedOf(idle);
            fielder.UpdateSpeed();
            fielder.PlayAnimation(idle);
        }
    }

    private static float SpeedOf(string idle) => idle == "Clapping" ? ClappingSpeed : 1;
}
