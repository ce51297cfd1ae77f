/*
 * Holds the table of named spots that play measures from and puts each into the scene as an empty
 * object. Place reads the table from top to bottom and splits a name at its last slash; Folder
 * finds or makes the parents that the path names. Others find a spot by its name, so a name here
 * is as binding as its numbers.
 */
namespace Game;

/// <summary>A spot on the ground that play measures from, or sends somebody to.</summary>
public sealed record GroundMark(string Name, float X, float Y, float Z, float Yaw = 0);

/// <summary>
/// Where everything stands: the middle of the pitch is the origin, the ball is bowled towards +z. A path puts a mark
/// below others.
/// </summary>
public static class GroundLayout
{
    /// <summary>
    /// In metres. The stumps stand 20 apart at z 10 and -10, each crease 1.2 in front of them.
    /// Several marks share a spot under different names and are changed one by one. Those for
    /// left-handers are written out, not worked out: most mirror x, but the bowling limits also
    /// differ in z, 7.1 against 7.3. These are starting places: SideUmpireCameraSpot, for one, is
    /// moved to x -17 when a left-hander is on strike.
    /// </summary>
    public static readonly IReadOnlyList<GroundMark> Marks =
    [
        new("GroundCenterPoint", 0, 0, 0),
        new("Stump1Crease", 0, 0, 8.8f),
        new("Stump2Crease", 0, 0, -8.8f),
        new("Stump1", 0, 0, 10),
        new("Stump2", 0, 0, -10, 180),
        new("Stump1Spot", 0, 0, 10),
        new("Stump2Spot", 0, 0, -10),
        new("Stump1Collider", 0, .38f, 10),
        new("DirectHitStump1Ref", 0, .35f, 10),
        new("DirectHitStump2Ref", 0, .35f, -10),
        new("DirectHitStump1Spot", 0, 0, 10),
        new("DirectHitStump2Spot", 0, 0, -10),
        new("StumpMissedSpot1", 0, 0, 9.15f),
        new("StumpMissedSpot2", 0, 0, -9.15f),
        new("BallOrigin", -.7f, 2.15f, -8.8f),
        new("BallRayCastReference", -.6f, 2.3f, -8.877f),
        new("BowlingSpot", 0, .02f, 4),
        new("UserBowlingMinLimit", -1.33f, 0, 8.3f),
        new("UserBowlingMaxLimit", 1.33f, 0, 0),
        new("RHBatsmanMaxBowlLimit", -.7f, 0, 7.1f),
        new("RHBatsmanMinBowlLimit", -.1f, 0, .1f),
        new("LHBatsmanMaxBowlLimit", .7f, 0, 7.3f),
        new("LHBatsmanMinBowlLimit", .1f, 0, .9f),
        new("RHBMinWideLimit", -WideRule.OffSideLine, 0, 8.8f),
        new("LHBMaxWideLimit", WideRule.OffSideLine, 0, 8.8f),
        new("ShotActivationMinLimit", 0, 0, -8),
        new("ShotActivationMaxLimit", 0, 0, 6),
        new("HideBowlingInterface", 0, 0, -6),
        new("RHBatsmanForwardLimit", -.3f, 0, 8.85f),
        new("RHBatsmanBackwardLimit", .9f, 0, 8.85f),
        new("LHBatsmanForwardLimit", .3f, 0, 8.85f),
        new("LHBatsmanBackwardLimit", -.9f, 0, 8.85f),
        new("RunnerStickerRunningSpot", -1.5f, 0, -10.2f),
        new("RunnerNonStickerRunningSpot", 1.5f, 0, 10.2f),
        new("WicketKeeperInitPos4RHBFast", -.45f, 0, 18.5f, 180),
        new("WicketKeeperInitPos4LHBFast", .45f, 0, 18.5f, 180),
        new("WicketKeeperInitPos4RHBSpin", -.8f, 0, 11.1f, 180),
        new("WicketKeeperInitPos4LHBSpin", .8f, 0, 11.1f, 180),
        new("WicketKeeperStraightBallStumpingPos", 0, 0, 11.2f),
        new("WicketKeeperOffSideBallStumpingPos", .9f, 0, 10.2f),
        new("WicketKeeperLegSideBallStumpingPos", -.9f, 0, 10.2f),
        new("FielderOffSideBallStumpingPos", .85f, 0, -10),
        new("FielderLegSideBallStumpingPos", -.85f, 0, -10),
        new("UmpireLeftSideSpot", -6.5f, 0, -8.8f, 90),
        new("UmpireRightSideSpot", 6.5f, 0, -8.8f, 270),
        new("SideUmpireCameraSpot", 17, 0, 8.8f),
        new("BallTimingOrigin", 0, 0, 8.8f),
        new("BallTimingFirstBounce", 0, 0, 0),
        new("BallCatchingSpot", 0, 0, 0),
        new("BallSpotAtCreaseLine", 0, 0, 8.8f),
        new("BallSpotAtStump", 0, 0, 10),
        new("FielderChasePoint1", -4, 0, 20.5f),
        new("FielderChasePoint2", -38, 0, 49),
        new("FielderChasePoint3", -22.5f, 0, 20.5f),
        new("FielderChasePoint4", -24, 0, -.5f),
        new("FielderChasePoint5", -23.5f, 0, -14),
        new("FielderChasePoint6", -14.5f, 0, -31.5f),
        new("FielderChasePoint7", 13.3f, 0, -31.5f),
        new("FielderChasePoint8", 25, 0, -8),
        new("FielderChasePoint9", 51, 0, 32),
        new("FielderChasePoint10", 0, 0, -5),
    ];

    public static void Place(Scene scene)
    {
        // A mark that is to be the parent of another must come earlier in the table. Otherwise
        // Folder makes a bare object for it first, and the mark then becomes a second one of the
        // same name.
        foreach (var mark in Marks)
        {
            // "A/B/C" gives the parent "A/B" and the name "C". Without a slash cut is -1: the
            // parent is the root, and cut + 1 is 0, which keeps the whole name.
            var cut = mark.Name.LastIndexOf('/');
            var parent = cut < 0 ? scene.Root : Folder(scene, mark.Name[..cut]);
            _ = new SceneObject(mark.Name[(cut + 1)..], parent)
            {
                Position = new Vector3(mark.X, mark.Y, mark.Z),
                Angles = new Vector3(0, mark.Yaw, 0),
            };
        }
    }

    private static SceneObject Folder(Scene scene, string path)
    {
        // What is there already is used again, so marks with the same path share one parent.
        if (scene.Find(path) is { } known)
        {
            return known;
        }
        // Each call drops the last part of the path, so this ends at the root at the latest. A
        // folder made here is given no place of its own.
        var cut = path.LastIndexOf('/');
        return new SceneObject(path[(cut + 1)..], cut < 0 ? scene.Root : Folder(scene, path[..cut]));
    }
}
