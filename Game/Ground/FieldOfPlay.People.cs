namespace Game;

/// <summary>Everybody on the ground: where he belongs, and where he is seen.</summary>
public abstract partial class FieldOfPlay
{
    public SceneObject[] Batsmen => [batsmanTransform, runnerTransform];

    public SceneObject[] Umpires => [mainUmpireTransform, sideUmpireTransform];

    public IEnumerable<SceneObject> Everybody => [.. fielderTransform[1..], wicketKeeperTransform, .. Batsmen, .. Umpires];

    /// <summary>How far the striker stands to his leg side.</summary>
    public float StrikerAcross => ToLeg(batsmanTransform.Position.X);

    // Read before anything moves them.

    public Vector3 strikerPlace { get; } = At("Batsman").Position;

    public Vector3 runnerInitPosition { get; } = At("Runner").Position;

    public Vector3 mainUmpirePlace { get; } = At("MainUmpire").Position;

    /// <summary>1 or 2: how the non-striker stands on this ball.</summary>
    public int runnerStandingAnimationId { get; protected set; } = 1;

    /// <summary>The non-striker's clip for his way of standing.</summary>
    public string RunnerClip(string name) => $"Runner{runnerStandingAnimationId}_{name}{(runnerScript.isMirror ? "_Left" : "")}";

    /// <summary>How the keeper is seen while play has him elsewhere; a fielder's stands with him.</summary>
    public Bystander KeeperSeen => field ??= new(wicketKeeperTransform, wicketKeeperAnimation);

    /// <summary>Leaves the keeper out of the picture, or shows him again.</summary>
    public void AlphaBlendWicketKeeper(bool seeThrough) => wicketKeeperTransform.Get<FigureView>()!.Enabled = !seeThrough;

    /// <summary>Up to the stumps for spin, four metres nearer to medium pace than to fast bowling.</summary>
    public Vector3 KeeperPlace()
    {
        var place = At($"WicketKeeperInitPos4{(IsRightHander ? "R" : "L")}HB{(IsSpinner ? "Spin" : "Fast")}").Position;
        return currentBowlerType == "medium" ? place - new Vector3(0, 0, 4) : place;
    }

    /// <summary>Where somebody is in the picture.</summary>
    public Vector3 SeenPlace(SceneObject person) => replayModeValue ? person.Position
        : person == wicketKeeperTransform ? KeeperSeen.Place
        : Array.IndexOf(fielderTransform, person) is >= 1 and var slot ? Fielders[slot].Bystander.Place
        : person.Position;

    /// <summary>Where somebody has to head for, so that he walks through nobody.</summary>
    /// <param name="room">Metres: nobody comes nearer to another.</param>
    public Vector3 AroundOthers(SceneObject man, Vector3 target, float room)
    {
        var place = SeenPlace(man);
        foreach (var other in Everybody.Where(other => other != man))
        {
            target = Bystander.Around(place, SeenPlace(other), target, room);
        }
        return target;
    }
}
