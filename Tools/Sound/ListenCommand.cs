/*
 * Sets up a quick match from the command line, then lets a Listener play it on a Host while a
 * Recorder collects the sound. The match settings are made before the Host is built, and the
 * recording is saved after Listen returns.
 */
using Engine;
using Game;
using Tools.Matches;

namespace Tools.Sound;

/// <summary>Writes what a player would hear of a match, and when which cue and sound came.</summary>
internal sealed class ListenCommand : Command
{
    public override string Usage => "listen FILE [--overs N] [--seed S] [--side bat|bowl] [--misses 22]     writes what a player would hear as a WAV file, and a list beside it; without a side the toss decides";

    public override int? Run(string[] words)
    {
        if (words is not [var file, ..])
        {
            return null;
        }
        var (overs, seed) = (Number(words, "--overs", 1), Number(words, "--seed", 1));
        // Both innings count towards the overs, hence twice the length; when no length suffices,
        // -1 becomes 0, the first one.
        QuickMatch.Enter(Math.Max(0, Array.FindIndex(SoakCommand.Lengths, length => 2 * length >= overs)));
        (CONTROLLER.skipToss, CONTROLLER.meFirstBatting) = (Option(words, "--side") is not null, Option(words, "--side") == "bowl" ? 0 : 1);
        using var recorder = new Recorder();
        using var host = new Host("", seed, window: false, ("MainMenu", () => new SoundFirst()), ("Ground", () => new GroundScene()));
        using var list = File.CreateText(Path.ChangeExtension(file, ".tsv"));
        new Listener(recorder, list).Listen(host, overs, Number(words, "--misses", 22));
        recorder.Save(file);
        return 0;
    }
}
