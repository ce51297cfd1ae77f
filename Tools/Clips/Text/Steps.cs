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
    private const int KeysInStep = 8;

    /// <summary>Who begins or ends slower than this stands there, with both feet under him.</summary>
    private const float Standing = 1;
    private const float FootAhead = .10f, ShorterFromStand = .43f, HipsOfOneWhoStands = .965f, HipsAside = .01f;
    private const float ToesOut = 6;

    /// <summary>Shorter steps than a walker's are slower ones too.</summary>
    private const float ShortestStep = .42f;

    private const float OffTheGround = .004f;

    /// <summary>Half-way through his step a sprinter's foot is higher than this, and that of anybody slower still bears him.</summary>
    private const float PushedOff = .035f;

    /// <summary>A runner has left the ground before the other foot lands; a walker has not.</summary>
    private const float RunningFrom = 2.1f;

    /// <summary>How the pace changes: 1 evenly, less early, more late.</summary>
    private readonly float power = Math.Clamp((lastPace - firstPace) / (metres / seconds - firstPace) - 1, .15f, 6);

    private readonly Dictionary<(ClipScript, Channel), ChannelCurve> curves = [];

    /// <param name="foot">The foot that stands first, or lands last.</param>
    public ClipScript Write(string name, BodySide foot, bool isLast)
    {
        var landings = Landings();
        var last = landings.Length - 1;
        if (isLast && last % 2 == 1)
        {
            foot = foot.Other();
        }
        var script = new ClipScript(name) { Length = seconds, Travel = (0, metres) };
        var prints = new FootPrints();
        float? left = firstPace < Standing ? FootAhead : null;
        for (var step = 0; step <= last; step++)
        {
            var (standing, lands) = (step % 2 == 0 ? foot : foot.Other(), landings[step]);
            var place = step == 0 && left is { } start ? start : PlaceAt(lands) + Ahead(standing, landings, step);
            for (var part = 0; part < (step < last ? KeysInStep : 1); part++)
            {
                var share = part / (float)KeysInStep;
                var time = part == 0 ? lands : float.Lerp(lands, landings[step + 1], share);
                // Both feet are down for a moment around a landing only between two walking steps.
                var walks = Walks(lands) && Walks(landings[share < .5f ? Math.Max(0, step - 1) : step + 1]);
                var key = Key(time, standing, share, walks);
                var isLeaving = walks && share < .5f && key.Channels[Channel.FootL.On(standing.Other())].Numbers[1] < OffTheGround;
                var bears = share < .5f || share == .5f && key.Channels[Channel.FootL.On(standing)].Numbers[1] < PushedOff;
                script.Keys.Add(key);
                prints.Add(standing, bears || walks ? place : null, isLeaving ? left : null);
            }
            left = place;
        }
        if (firstPace < Standing)
        {
            PutFeetTogether(script.Keys[0], foot);
        }
        if (lastPace < Standing)
        {
            HaltOver(script, (last % 2 == 0 ? foot : foot.Other()).Other(), prints);
        }
        prints.Set(script.Keys);
        return script;
    }

    /// <summary>How far before the hips a foot lands. Out of the last flight it comes down between a runner's place and a walker's.</summary>
    private float Ahead(BodySide foot, float[] landings, int step)
    {
        var lands = landings[step];
        return (As(Walks(lands)) + As(Walks(lands) && Walks(landings[Math.Max(0, step - 1)]))) / 2;

        float As(bool walks) => Mixed(ChannelInfo.Of(Channel.FootL.On(foot)), foot, 0, PaceAt(lands), walks)[2];
    }

    /// <summary>In the last step the hips come to rest above the foot that stands already, and the other one beside it.</summary>
    private void HaltOver(ClipScript script, BodySide standing, FootPrints prints)
    {
        var place = prints.Halt(standing, KeysInStep);
        var missing = place - FootAhead - metres;
        for (var part = 1; part <= KeysInStep; part++)
        {
            var key = script.Keys[^(KeysInStep + 1 - part)].Channels;
            key[Channel.Hips].Numbers[2] += missing * part / KeysInStep;
            key[Channel.FootL.On(standing)].Numbers[4] = 0;
        }
        PutFeetTogether(script.Keys[^1], standing.Other());
        script.Travel = (0, metres + missing);
    }

    /// <param name="free">The foot that has less weight on it.</param>
    private static void PutFeetTogether(ScriptKey key, BodySide free)
    {
        var hips = key.Channels[Channel.Hips].Numbers;
        (hips[0], hips[1]) = (-free.Sign() * HipsAside, HipsOfOneWhoStands);
        foreach (var side in BodySides.Both)
        {
            var foot = key.Channels[Channel.FootL.On(side)].Numbers;
            (foot[3], foot[4]) = (side.Sign() * ToesOut, 0);
        }
    }

    private float PaceAt(float time) => firstPace + (lastPace - firstPace) * MathF.Pow(time / seconds, power);

    private bool Walks(float time) => PaceAt(time) < RunningFrom;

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
        var (first, lastShort) = (firstPace < Standing ? ShorterFromStand : 0, lastPace < Standing ? ShorterFromStand : 0);
        var steps = Math.Max(1, (int)MathF.Round(passed[^1] + lastShort));
        var share = passed[^1] / (steps - first - lastShort);
        return [0,
            .. Enumerable.Range(1, steps - 1).Select(step => Array.FindIndex(passed, way => way >= (step - first) * share) * seconds / moments), seconds];
    }

    private float StepAt(float pace)
    {
        var (slower, faster, share) = Between(pace);
        return pace < PaceOf(loops[0])
            ? float.Lerp(ShortestStep, loops[0].Travel.Z / 2, pace / PaceOf(loops[0]))
            : float.Lerp(slower.Travel.Z, faster.Travel.Z, share) / 2;
    }

    /// <param name="part">Share of the step that is over.</param>
    private ScriptKey Key(float time, BodySide standing, float part, bool walks)
    {
        var (pace, hips) = (PaceAt(time), PlaceAt(time));
        var key = new ScriptKey(time);
        foreach (var info in ChannelInfo.All.Where(info => loops[0].Keys.Any(key => key.Channels.ContainsKey(info.Channel))))
        {
            var numbers = Mixed(info, standing, part, pace, walks);
            if (info.IsPlace)
            {
                numbers[2] = info.Channel == Channel.Hips ? hips : numbers[2] + hips;
            }
            key.Channels[info.Channel] = new ChannelKey(numbers);
        }
        return key;
    }

    /// <summary>A channel between the two loops next to a pace, places counted from the even way.</summary>
    private float[] Mixed(ChannelInfo info, BodySide standing, float part, float pace, bool walks)
    {
        var isFoot = info.Channel is Channel.FootL or Channel.FootR;
        var (slower, faster, share) = Between(!isFoot ? pace : walks ? 0 : MathF.Max(pace, PaceOf(loops[1])));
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
            var round = (part + (standing == BodySide.Right ? 0 : 1)) / 2;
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
