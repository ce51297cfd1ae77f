/*
 * Joins two clip scripts into one that plays the first and then the second, shifted in time by the
 * first's length and in place by its travel. Join copies the first part's keys, sets a joint key
 * at its end, then walks the second part's keys channel by channel. Moved shifts a written channel
 * and eases it out of the first part's last pose; Carried fills in hands that the second part
 * leaves unwritten during that ease. The two scripts passed in are not changed.
 */
using Tools.Clips.Channels;

namespace Tools.Clips.Text;

/// <summary>Puts the parts of a clip one behind the other: each begins where the one before has led.</summary>
internal static class ScriptParts
{
    private const float WholeTurn = 360;

    private static readonly Channel[] arms = [Channel.ArmL, Channel.ArmR];

    /// <param name="ease">Seconds in which all but the feet grow out of the last pose of the first part.</param>
    public static ClipScript Join(ClipScript first, ClipScript second, float ease)
    {
        var joined = new ClipScript(first.Name)
        {
            Length = first.Length + second.Length,
            Travel = (first.Travel.X + second.Travel.X, first.Travel.Z + second.Travel.Z),
            Keys = [.. first.Keys.Where(key => key.Seconds < first.Length)],
            Marks = [.. first.Marks, .. second.Marks.Select(mark => mark with { Seconds = mark.Seconds + first.Length })],
        };
        // Read once here and again for the joint key below, because the second part's key at
        // second zero writes into the joint's channels while this pose must stay as the first part
        // left it.
        var last = EndOf(first).Channels;
        var hips = second.CurveOf(Channel.Hips);
        // Stands in for whatever the first part had written at or after its length, which the
        // filter above drops.
        joined.Keys.Add(EndOf(first));
        // An arm that has gone round does not turn back.
        var rounds =
            arms.ToDictionary(arm => arm, arm => MathF.Round((last.GetValueOrDefault(arm)?.Numbers[0] - second.CurveOf(arm).At(0)[0] ?? 0) / WholeTurn));
        foreach (var key in KeysOf(second))
        {
            // A key at second zero falls on the joint, so it is written into the key already there
            // and not added again below.
            var moved = key.Seconds == 0 ? joined.Keys[^1] : new ScriptKey(key.Seconds + first.Length);
            // With an ease of 0 no key is below it, so the share is 1 and nothing is divided by
            // zero.
            var share = key.Seconds < ease ? key.Seconds / ease : 1;
            foreach (var info in ChannelInfo.All)
            {
                var end = last.GetValueOrDefault(info.Channel)?.Numbers;
                if (key.Channels.TryGetValue(info.Channel, out var written))
                {
                    moved.Channels[info.Channel] = Moved(info, written, first.Travel, rounds.GetValueOrDefault(info.Channel), end, share);
                }
                else if (share < 1 && info.Channel is Channel.HandL or Channel.HandR && end is not null)
                {
                    moved.Channels[info.Channel] = Carried(end, hips.At(key.Seconds));
                }
            }
            if (moved != joined.Keys[^1])
            {
                joined.Keys.Add(moved);
            }
        }
        return joined;
    }

    /// <summary>A loop is left where it would begin again.</summary>
    private static IEnumerable<ScriptKey> KeysOf(ClipScript part)
    {
        var keys = part.Keys.Where(key => key.Seconds >= 0);
        return part.Loops ? keys.Append(EndOf(part)) : keys;
    }

    /// <summary>
    /// Holds just the channels that the part writes in some key; for the others Join finds no last
    /// pose and eases nothing.
    /// </summary>
    private static ScriptKey EndOf(ClipScript part) => new(part.Length)
    {
        Channels = ChannelInfo.All
            .Where(info => part.Keys.Any(key => key.Channels.ContainsKey(info.Channel)))
            .ToDictionary(info => info.Channel, info => new ChannelKey((float[])part.CurveOf(info.Channel).At(part.Length).Clone())),
    };

    private static ChannelKey Moved(ChannelInfo info, ChannelKey key, (float X, float Z) way, float rounds, float[]? end, float share)
    {
        var numbers = (float[])key.Numbers.Clone();
        // An arm that ends at 350 before a part that begins at 10 gives 340 / 360, rounded to 1,
        // so 10 becomes 370 and the arm turns on by 20 instead of back by 340.
        numbers[0] += rounds * WholeTurn;
        if (info.IsPlace)
        {
            numbers[0] += way.X;
            numbers[2] += way.Z;
        }
        if (end is not null && share < 1 && info.Channel is not (Channel.FootL or Channel.FootR or Channel.Look))
        {
            // Starts and ends softly: a share of .25 gives .16, .5 gives .5. At share 0 the last
            // pose stands unchanged.
            var part = share * share * (3 - 2 * share);
            for (var number = 0; number < numbers.Length; number++)
            {
                // Of a place just the height is eased; X and Z already go on from the first part's
                // travel.
                var isWay = info.IsPlace && number is 0 or 2;
                numbers[number] = isWay ? numbers[number] : float.Lerp(end[number], numbers[number], part);
            }
        }
        return key with { Numbers = numbers };
    }

    /// <summary>A hand that lets go keeps to the hips, which meanwhile are on their way.</summary>
    private static ChannelKey Carried(float[] place, float[] hips) => new([place[0] + hips[0], place[1], place[2] + hips[2]]);
}
