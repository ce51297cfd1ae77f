using People.Anatomy;

namespace Game;

/// <summary>The players and umpires, with what they hold and where a ball can hit them.</summary>
internal static class GroundFigures
{
    /// <summary>
    /// Neither the keeper nor Fielder11 is counted. The last slot, 10, is the bowler's.
    /// </summary>
    public const int Fielders = 10;

    /// <param name="drive">Makes who moves a batsman.</param>
    public static void Place(Scene scene, Func<Motion, BatsmanPlay> drive)
    {
        var fielders = new SceneObject("Fielders", scene.Root);
        for (var slot = 1; slot <= Fielders; slot++)
        {
            var (fielder, motion) = Figure($"Fielder{slot}", fielders, CricketClips.Fielders);
            fielder.Add(new FielderScript(motion));
            Hands(motion);
        }
        // The creases lie at z 8.8 and -8.8, so the striker starts .05 m behind his and the runner
        // .25 m behind his. The striker is placed anew before each ball, mirrored for a
        // left-hander.
        Batsman("Batsman", scene.Root, drive, new Vector3(.3f, 0, 8.85f), yaw: 270);
        Batsman("Runner", scene.Root, drive, new Vector3(1.4f, 0, -9.05f), yaw: 0);

        var (keeper, keeping) = Figure("WicketKeeper", scene.Root, CricketClips.Keeper);
        keeper.Add(new WicketKeeper(keeping));
        Hands(keeping);

        // The bowler is found by his path, so the loop above must have run and the parent must
        // keep the name Fielders.
        foreach (var breaker in new[] { keeper, scene.Find($"Fielders/Fielder{Fielders}")! })
        {
            breaker.Add(new BailHands(breaker.Get<Motion>()!, scene.Find("Stump1")!, scene.Find("Stump2")!));
        }

        // These three stand in for others at the toss, in scenes and at the prize-giving.
        Figure("Fielder11", fielders, CricketClips.Fielders).Owner.On = false;
        ForCloseUps("Batsman_CutScene", scene.Root);
        ForCloseUps("Runner_CutScene", scene.Root);

        Umpire("MainUmpire", scene.Root, new Vector3(0, 0, -16), yaw: 0);
        Umpire("SideUmpire", scene.Root, new Vector3(24, 0, 9), yaw: 270);
        // Comes last, for it gathers those who exist by now. Fielders sit one level below the
        // root, so their parent's children are added to the root's own; marks and other objects
        // without a FigureView drop out.
        Regard.Join([.. fielders.Children.Concat(scene.Root.Children).Where(static each => each.Get<FigureView>() is not null)]);
    }

    /// <summary>
    /// The view is built from the motion and the eyelids come from the view, which fixes the order
    /// of these steps.
    /// </summary>
    private static (SceneObject Owner, Motion Motion) Figure(string name, SceneObject parent, CricketClips clips)
    {
        var owner = new SceneObject(name, parent);
        var motion = owner.Add(new Motion(clips));
        var view = owner.Add(new FigureView(motion));
        owner.Add(new EyeBlink()).GetTheEyeLids(view, start: false);
        return (owner, motion);
    }

    /// <summary>
    /// Needs the EyeBlink that Figure adds. Such a figure gets no play script, palms or colliders,
    /// and stays off until somebody turns it on.
    /// </summary>
    private static void ForCloseUps(string name, SceneObject parent)
    {
        var batsman = Figure(name, parent, CricketClips.Batsmen).Owner;
        batsman.Add(new STartBlinkingTesting(batsman.Get<EyeBlink>()!));
        batsman.On = false;
    }

    private static void Umpire(string name, SceneObject parent, Vector3 place, float yaw)
    {
        var (umpire, motion) = Figure(name, parent, CricketClips.Umpires);
        umpire.Add(new UmpireScript(motion));
        umpire.Add(new UmpireBucket(motion, umpire.Get<FigureView>()!));
        (umpire.Position, umpire.Angles) = (place, new Vector3(0, yaw, 0));
    }

    private static void Batsman(string name, SceneObject parent, Func<Motion, BatsmanPlay> drive, Vector3 place, float yaw)
    {
        var (batsman, motion) = Figure(name, parent, CricketClips.Batsmen);
        batsman.Add(drive(motion));
        motion.IsJudged = true;
        (batsman.Position, batsman.Angles) = (place, new Vector3(0, yaw, 0));

        // The holder is scaled: a wider bat finds more balls, none at all is beaten.
        var bat = motion.Bone(FigurePlayer.FreeBat);
        Target("BatCollider", new SceneObject("BatColliderHolder", bat), new Vector3(0, -.52f, 0), new Vector3(.12f, .58f, .08f));
        Point("BatEdge", bat, new Vector3(0, -.8f, 0));
        Point("Middle", motion.Bone(nameof(Bone.Bat)), new Vector3(0, -.52f, 0));
        // Same offset as BatEdge, but from another bone: the two spots agree only while both bones
        // do.
        Point("Toe", motion.Bone(nameof(Bone.Bat)), new Vector3(0, -.8f, 0));

        Point("LeftShoeEdge", motion.Bone(FigurePlayer.Free + nameof(Bone.LeftFoot)), new Vector3(0, -.08f, .2f));
        Point("RightShoeEdge", motion.Bone(FigurePlayer.Free + nameof(Bone.RightFoot)), new Vector3(0, -.08f, .2f));

        // The bone's name is put together from a prefix and the enum member, so renaming a member
        // of Bone changes what is looked up here.
        Target("LeftLowerLeg", motion.Bone(FigurePlayer.Free + nameof(Bone.LeftShin)), new Vector3(0, -.2f, 0), new Vector3(.18f, .5f, .2f));
        Target("RightLowerLeg", motion.Bone(FigurePlayer.Free + nameof(Bone.RightShin)), new Vector3(0, -.2f, 0), new Vector3(.18f, .5f, .2f));
        Target("LeftUpperLeg", motion.Bone(FigurePlayer.Free + nameof(Bone.LeftThigh)), new Vector3(0, -.2f, 0), new Vector3(.18f, .42f, .2f));
        Target("RightUpperLeg", motion.Bone(FigurePlayer.Free + nameof(Bone.RightThigh)), new Vector3(0, -.2f, 0), new Vector3(.18f, .42f, .2f));
        Target("UpperBody", motion.Bone(FigurePlayer.Free + nameof(Bone.Spine2)), new Vector3(0, .1f, 0), new Vector3(.36f, .6f, .26f));
        Target("Head", motion.Bone(FigurePlayer.Free + nameof(Bone.Head)), new Vector3(0, .1f, 0), new Vector3(.24f, .3f, .26f));
    }

    /// <summary>Where a figure holds the ball, as play counts on it.</summary>
    private static void Hands(Motion motion)
    {
        // The hands mirror each other in x. Both spots are called Palm, so only the parent bone
        // tells right from left.
        Point("Palm", motion.Bone(FigurePlayer.FreeRightHand), new Vector3(.014f, -.092f, 0));
        Point("Palm", motion.Bone(FigurePlayer.FreeLeftHand), new Vector3(-.014f, -.092f, 0));
    }

    private static SceneObject Point(string name, SceneObject parent, Vector3 place) =>
        new(name, parent) { LocalPosition = place };

    private static void Target(string name, SceneObject parent, Vector3 place, Vector3 size) =>
        Point(name, parent, place).Add(new Collider(size));
}
