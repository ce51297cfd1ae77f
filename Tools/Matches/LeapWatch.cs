using System.Globalization;
using System.Numerics;
using Engine;
using Game;

namespace Tools.Matches;

/// <summary>Finds people and balls that appear, disappear or leap in the picture while no camera cuts.</summary>
internal sealed class LeapWatch(Sight sight)
{
    /// <summary>
    /// Whoever gets so much further in one step than in the one before and the one after has leapt: metres, and shares of the
    /// picture's height.
    /// </summary>
    private const float Metres = .25f, Share = .015f;

    /// <summary>The same for a ball: in the step in which it meets the bat it goes there, and back, whatever is left of its way.</summary>
    private const float MetresOfABall = 1;

    private readonly Dictionary<SceneObject, Track> tracks = [];

    /// <summary>One step.</summary>
    /// <returns>What was seen, and how many steps ago.</returns>
    public List<(int Ago, string What)> Look()
    {
        var faults = new List<(int, string)>();
        if (GroundPlay.Live is { replayModeValue: true, Replay.View: ReplayView.BallPath })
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
                tracks[thing] = new Track(place, isOn, 0, null);
                return;
            }
            var way = Vector3.Distance(last.Place, place);
            if (isOn != last.IsOn && sight.Keeps(isOn ? place : last.Place))
            {
                faults.Add((0, $"{thing.Name} {(isOn ? "appears" : "disappears")}"));
            }
            if (last.Leap is { } leap && leap - way > metres)
            {
                faults.Add((1, string.Create(CultureInfo.InvariantCulture, $"{thing.Name} leaps {leap - way:0.0} m")));
            }
            var isLeap = isOn && last.IsOn && way - last.Way > metres && (sight.Keeps(last.Place) || sight.Keeps(place)) && sight.Apart(last.Place, place) > Share;
            tracks[thing] = new Track(place, isOn, way, isLeap ? way - last.Way : null);
        }
    }

    /// <param name="Way">Metres from where it was a step before.</param>
    /// <param name="Leap">How much further that was than the way before, if much; the next step shows whether it only moves faster now.</param>
    private readonly record struct Track(Vector3 Place, bool IsOn, float Way, float? Leap);
}
