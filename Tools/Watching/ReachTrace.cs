using System.Numerics;
using Engine;
using Game;
using People.Anatomy;

namespace Tools.Watching;

/// <summary>Looks at the hands of whoever reaches for something: whether one snaps or gets into the lawn, or both cross before him.</summary>
internal sealed class ReachTrace(Motion motion)
{
    /// <summary>Steps for which his hands still go back to the motion.</summary>
    private const int Afterwards = 30;

    /// <summary>Metres in a step by which a hand changes its pace, and by which both are past each other.</summary>
    private const float Snap = .08f, Crossing = .04f;

    /// <summary>From the last joint to the end of a finger.</summary>
    private const float Fingertip = .035f;

    private readonly FigurePlayer figure = (FigurePlayer)motion.Player;
    private readonly Vector3[] places = new Vector3[2], ways = new Vector3[2];
    private int steps, since = Afterwards;

    public List<(string What, float Metres)> Snaps { get; } = [];

    public List<(string What, float Metres)> Crossings { get; } = [];

    public List<(string What, float Metres)> Depths { get; } = [];

    public void Step(bool isOn)
    {
        since = figure.Missed == -Vector2.One ? since + 1 : 0;
        steps = isOn && motion.Owner.Visible && since < Afterwards ? steps + 1 : 0;
        foreach (var side in BodySides.Both)
        {
            var place = motion.Owner.ToWorld(figure.PoseOf((int)Bone.LeftHand.On(side)).Place) - motion.Owner.ToWorld(figure.PoseOf((int)Bone.Hips).Place);
            var way = place - places[(int)side];
            Note(Snaps, Vector3.Distance(way, ways[(int)side]), Snap);
            (places[(int)side], ways[(int)side]) = (place, way);
            Note(Depths, -HeightOfFinger(side), 0);
        }
        var apart = figure.PoseOf((int)Bone.LeftHand).Place - figure.PoseOf((int)Bone.RightHand).Place;
        Note(Crossings, Vector3.Dot(apart, Vector3.Transform(Vector3.UnitX, figure.PoseOf((int)Bone.Chest).Turn)), Crossing);
    }

    private void Note(List<(string, float)> among, float metres, float most)
    {
        if (steps > 2 && metres > most)
        {
            among.Add(($"{motion.Owner.Name}: {motion.State}", metres));
        }
    }

    private float HeightOfFinger(BodySide side)
    {
        // Motions are written the other way round.
        var (finger, along) = (figure.PoseOf((int)Bone.LeftFingers2.On(side)), Skeleton.RestArmOn(side.Other()));
        return finger.Place.Y + Vector3.Transform(along * Fingertip, finger.Turn).Y;
    }
}
