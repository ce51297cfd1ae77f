using System.Globalization;
using System.Numerics;
using Engine;
using Game;

namespace Tools.Watching;

/// <summary>Finds people and balls that appear, disappear or leap in the picture while no camera cuts.</summary>
internal sealed class LeapWatch(Sight sight)
{
    /// <summary>
    /// Whoever gets so much further in one step than in the two before and the two after has leapt: metres, and shares of the
    /// picture's height. A ball that lands makes a short step, and some two.
    /// </summary>
    private const float Metres = .25f, Share = .015f;

    /// <summary>The same for a ball: where it turns, its steps are not all as long.</summary>
    private const float MetresOfABall = .4f;

    /// <summary>Steps that are compared, and the one that may be a leap.</summary>
    private const int Compared = 5, Middle = 2;

    private readonly Dictionary<SceneObject, Track> tracks = [];

    /// <summary>One step.</summary>
    /// <returns>What was seen, and how many steps ago.</returns>
    public List<(int Ago, string What)> Look()
    {
        var faults = new List<(int, string)>();
        if (GroundPlay.Live is { replayModeValue: true, Playback.Director.View: ReplayView.BallPath })
        {
            // Nobody stands in the way of a ball that is shown to fly on through his pads.
            tracks.Clear();
            return faults;
        }
        foreach (var visual in World.Visuals)
        {
            if (visual is FigureView && visual.Owner.Get<Motion>() is { Player: var player })
            {
                Follow(visual.Owner, visual.Enabled, Metres, visual.Owner.ToWorld(player.PoseOf(Math.Max(0, player.FindBone("hips"))).Place));
            }
        }
        if (GroundPlay.Live is { } ground)
        {
            Follow(ground.ballSkin, isShown: true, MetresOfABall, ground.ballSkin.Position);
        }
        return faults;

        void Follow(SceneObject thing, bool isShown, float metres, Vector3 place)
        {
            var isOn = isShown && thing.Visible && Camera.Current?.Without.Any(thing.IsUnder) != true;
            if (!tracks.TryGetValue(thing, out var last))
            {
                tracks[thing] = new Track(place, isOn, []);
                return;
            }
            var way = Vector3.Distance(last.Place, place);
            if (isOn != last.IsOn && sight.Keeps(isOn ? place : last.Place))
            {
                faults.Add((0, $"{thing.Name} {(isOn ? "appears" : "disappears")}"));
            }
            var isSeen = isOn && last.IsOn && (sight.Keeps(last.Place) || sight.Keeps(place)) && sight.Apart(last.Place, place) > Share;
            tracks[thing] = last with { Place = place, IsOn = isOn };
            last.Steps.Add((way, isSeen));
            if (last.Steps.Count < Compared)
            {
                return;
            }
            var leap = last.Steps[Middle];
            var further = leap.Way - last.Steps.Where(static (_, step) => step != Middle).Max(static step => step.Way);
            last.Steps.RemoveAt(0);
            if (leap.IsSeen && further > metres)
            {
                faults.Add((Middle, string.Create(CultureInfo.InvariantCulture, $"{thing.Name} leaps {further:0.0} m")));
            }
        }
    }

    /// <param name="Steps">The last ones: how many metres each was, and whether a viewer saw them.</param>
    private readonly record struct Track(Vector3 Place, bool IsOn, List<(float Way, bool IsSeen)> Steps);
}
