using People.Anatomy;
using Tools.Clips.Channels;

namespace Tools.Clips.Text;

/// <summary>
/// Writes the steps of somebody who walks or runs ever faster, or slower until he stands. Each looks like that loop of
/// steps which has its pace, and lands where the hips have come.
/// </summary>
/// <param name="loops">Double steps from slow to fast, each beginning as the right foot lands.</param>
internal sealed class Steps(float seconds, float metres, float firstPace, float lastPace, IReadOnlyList<ClipScript> loops)
{
    private const int KeysInStep = 4;

    /// <summary>Who begins or ends slower than this stands there, with both feet under him.</summary>
    private const float Standing = 1;
    private const float FootAhead = .10f;
    private const float ToesOut = 6;

    /// <summary>Shorter steps than a walker's are slower ones too.</summary>
    private const float ShortestStep = .42f;

    /// <summary>A runner has left the ground before the other foot lands; a walker has not.</summary>
    private const float RunningFrom = 2.1f;

    /// <summary>How the pace changes: 1 evenly, less early, more late.</summary>
    private readonly float power = Math.Clamp((lastPace - firstPace) / (metres / seconds - firstPace) - 1, .15f, 6);

    private readonly Dictionary<(ClipScript, Channel), ChannelCurve> curves = [];

    /// <param name="foot">The foot that stands first, or lands last.</param>
    public ClipScript Write(string name, Side foot, bool isLast)
    {
        var landings = Landings();
        var last = landings.Length - 1;
        if (isLast && last % 2 == 1)
        {
            foot = foot.Other();
        }
        var script = new ClipScript(name) { Length = seconds, Travel = (0, metres) };
        for (var step = 0; step <= last; step++)
        {
            var (standing, lands) = (step % 2 == 0 ? foot : foot.Other(), landings[step]);
            var place = PlaceAt(lands) + Mixed(ChannelInfo.Of(Channel.FootL.On(standing)), standing, 0, PaceAt(lands))[2];
            for (var part = 0; part < (step < last ? KeysInStep : 1); part++)
            {
                var share = part / (float)KeysInStep;
                var time = part == 0 ? lands : float.Lerp(lands, landings[step + 1], share);
                script.Keys.Add(Key(time, standing, share, place));
            }
        }
        if (firstPace < Standing)
        {
            PutFeetTogether(script.Keys[0], FootAhead);
            script.Keys.Take(KeysInStep).ToList().ForEach(key => key.Channels[Channel.FootL.On(foot)].Numbers[2] = FootAhead);
        }
        if (lastPace < Standing)
        {
            HaltOver(script, (last % 2 == 0 ? foot : foot.Other()).Other());
        }
        return script;
    }

    /// <summary>In the last step the hips come to rest above the foot that stands already, and the other one beside it.</summary>
    private void HaltOver(ClipScript script, Side standing)
    {
        var swinging = Channel.FootL.On(standing.Other());
        var place = script.Keys[^2].Channels[Channel.FootL.On(standing)].Numbers[2];
        var from = (float[])script.Keys[^(KeysInStep + 1)].Channels[swinging].Numbers.Clone();
        var missing = place - FootAhead - metres;
        for (var part = 1; part <= KeysInStep; part++)
        {
            var (key, share) = (script.Keys[^(KeysInStep + 1 - part)].Channels, part / (float)KeysInStep);
            key[Channel.Hips].Numbers[2] += missing * share;
            key[Channel.FootL.On(standing)].Numbers[4] = 0;
            (key[swinging].Numbers[2], key[swinging].Numbers[4]) = (float.Lerp(from[2], place, share), float.Lerp(from[4], 0, share));
        }
        PutFeetTogether(script.Keys[^1], place);
        script.Keys[^1].Channels[Channel.FootL.On(standing)] = script.Keys[^2].Channels[Channel.FootL.On(standing)];
        script.Travel = (0, metres + missing);
    }

    private static void PutFeetTogether(ScriptKey key, float place)
    {
        foreach (var side in Sides.Both)
        {
            var foot = key.Channels[Channel.FootL.On(side)].Numbers;
            (foot[1], foot[2], foot[3], foot[4]) = (0, place, side.Sign() * ToesOut, 0);
        }
    }

    private float PaceAt(float time) => firstPace + (lastPace - firstPace) * MathF.Pow(time / seconds, power);

    private float PlaceAt(float time)
    {
        var even = firstPace * time + (lastPace - firstPace) * seconds * MathF.Pow(time / seconds, power + 1) / (power + 1);
        var whole = firstPace * seconds + (lastPace - firstPace) * seconds / (power + 1);
        return even * metres / whole;
    }

    /// <summary>When a foot comes down, from the first moment to the last: whole steps, none of them hurried.</summary>
    private float[] Landings()
    {
        const int moments = 2000;
        var passed = new float[moments + 1];
        for (var moment = 1; moment <= moments; moment++)
        {
            var pace = PaceAt(seconds * (moment - .5f) / moments);
            passed[moment] = passed[moment - 1] + pace / StepAt(pace) * seconds / moments;
        }
        var steps = Math.Max(1, (int)MathF.Round(passed[^1]));
        return [.. Enumerable.Range(0, steps + 1).Select(step =>
            step == steps ? seconds : Array.FindIndex(passed, way => way >= passed[^1] * step / steps) * seconds / moments)];
    }

    private float StepAt(float pace)
    {
        var (slower, faster, share) = Between(pace);
        return pace < PaceOf(loops[0])
            ? float.Lerp(ShortestStep, loops[0].Travel.Z / 2, pace / PaceOf(loops[0]))
            : float.Lerp(slower.Travel.Z, faster.Travel.Z, share) / 2;
    }

    /// <param name="part">Share of the step that is over.</param>
    /// <param name="place">Where the standing foot has landed.</param>
    private ScriptKey Key(float time, Side standing, float part, float place)
    {
        var (pace, hips) = (PaceAt(time), PlaceAt(time));
        var key = new ScriptKey(time);
        foreach (var info in ChannelInfo.All.Where(info => loops[0].Keys.Any(key => key.Channels.ContainsKey(info.Channel))))
        {
            var numbers = Mixed(info, standing, part, pace);
            if (info.IsPlace)
            {
                numbers[2] += hips;
            }
            key.Channels[info.Channel] = new ChannelKey(numbers);
        }
        if (part <= .5f || pace < RunningFrom)
        {
            var foot = key.Channels[Channel.FootL.On(standing)].Numbers;
            (foot[1], foot[2]) = (0, place);
        }
        return key;
    }

    /// <summary>A channel between the two loops next to a pace, places counted from the even way.</summary>
    private float[] Mixed(ChannelInfo info, Side standing, float part, float pace)
    {
        var (slower, faster, share) = Between(pace);
        var isFoot = info.Channel is Channel.FootL or Channel.FootR;
        if (isFoot && pace < PaceOf(loops[1]))
        {
            share = pace < RunningFrom ? 0 : 1;
        }
        var numbers = Of(slower).Zip(Of(faster), (one, other) => float.Lerp(one, other, share)).ToArray();
        if (isFoot)
        {
            numbers[2] *= StepAt(pace) / (float.Lerp(slower.Travel.Z, faster.Travel.Z, share) / 2);
        }
        return numbers;

        float[] Of(ClipScript loop)
        {
            if (!curves.TryGetValue((loop, info.Channel), out var curve))
            {
                curves[(loop, info.Channel)] = curve = loop.CurveOf(info.Channel);
            }
            var round = (part + (standing == Side.Right ? 0 : 1)) / 2;
            var numbers = (float[])curve.At(round * loop.Length).Clone();
            if (info.IsPlace)
            {
                numbers[2] -= round * loop.Travel.Z;
            }
            return numbers;
        }
    }

    private (ClipScript Slower, ClipScript Faster, float Share) Between(float pace)
    {
        var faster = 1;
        while (faster < loops.Count - 1 && PaceOf(loops[faster]) < pace)
        {
            faster++;
        }
        var (slow, fast) = (PaceOf(loops[faster - 1]), PaceOf(loops[faster]));
        return (loops[faster - 1], loops[faster], Math.Clamp((pace - slow) / (fast - slow), 0, 1));
    }

    private static float PaceOf(ClipScript loop) => loop.Travel.Z / loop.Length;
}
