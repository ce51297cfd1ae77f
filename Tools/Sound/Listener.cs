/*
 * Plays a match step by step and writes a tab-separated list of what happens, each row stamped
 * with the recorder's time. Listen drives the loop: Step advances game and recorder together, then
 * NoteBall compares the ground with what it saw a step before. Sounds arrive through the
 * recorder's Began event, and cues through the Eavesdropper that Listen puts around the
 * commentator.
 */
using System.Globalization;
using Engine;
using Game;
using Tools.Matches;

namespace Tools.Sound;

/// <summary>Hears a match on the real ground from its first scene on, and notes the time of each ball, cue and sound.</summary>
internal sealed class Listener
{
    private const string Clips = "Sounds/Commentary/EnglishTarvo/";

    private const float ReadingSeconds = 3;

    /// <summary>Steps of the game within which an over has come and gone.</summary>
    private const int LongestOver = 60 * 60 * 15;

    private readonly Recorder recorder;
    private readonly TextWriter list;
    private BallReport? last;
    private string status = "";

    public Listener(Recorder recorder, TextWriter list)
    {
        (this.recorder, this.list) = (recorder, list);
        recorder.Began += NoteSound;
    }

    /// <param name="misses">How badly the player times his strokes.</param>
    public void Listen(Host host, int overs, int misses)
    {
        var speaker = CONTROLLER.sndController!;
        // The menu's music goes on in a match.
        speaker.ToggleMainMenuBGM(true);
        Step(host);
        speaker.Commentator = new Eavesdropper(speaker.Commentator, this);
        new SceneObject("Player").Add(new ScriptedPlayer(misses) { ReadingSeconds = ReadingSeconds });
        // The step limit, 54,000 for each over, ends the loop even if the match gets stuck.
        for (var step = 0; step < overs * LongestOver && !IsOver(overs); step++)
        {
            Step(host);
            NoteBall();
        }
    }

    /// <summary>
    /// Balls of all clubs are added up, so 2 overs end after 12 balls, whichever side faced them.
    /// </summary>
    private static bool IsOver(int overs) =>
        MatchPlay.Live!.action is MatchAction.Earnings or MatchAction.MatchOver
        || CONTROLLER.TeamList.Sum(club => club.currentMatchBalls) >= overs * 6;

    /// <summary>
    /// One recorder step for each game step keeps the noted times in line with the game.
    /// </summary>
    private void Step(Host host)
    {
        host.RunSteps(1);
        recorder.TakeStep();
    }

    private void NoteBall()
    {
        var ground = GroundPlay.Live!;
        // A status is noted when it changes, not while it lasts. It is remembered during replays
        // too, so one first seen there is not noted afterwards if it still stands.
        if (ground.ballStatus != status && ground.ballStatus.Length > 0 && !ground.replayModeValue)
        {
            Note("ball", $"{ground.ballStatus} {ground.Batting.shotPlayed}");
        }
        if (ground.report is { } report && report != last)
        {
            Note("ball", report.ToString());
        }
        (status, last) = (ground.ballStatus, ground.report);
    }

    private void NoteSound(string sound)
    {
        if (sound.StartsWith(Clips, StringComparison.Ordinal))
        {
            var clip = sound[Clips.Length..];
            Note("line", $"{clip}\t{Lines.Of(clip)}");
        }
        else
        {
            Note("sound", sound);
        }
    }

    private void Note(string kind, string what) =>
        list.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{recorder.Seconds:0.00}\t{kind}\t{what}"));

    /// <summary>
    /// Hands on the inner commentator's remark unchanged, so listening does not alter what is said;
    /// a cue without a remark is noted with "-".
    /// </summary>
    private sealed class Eavesdropper(ICommentator? other, Listener listener) : ICommentator
    {
        public Remark? Pick(CueEvent told)
        {
            var remark = other?.Pick(told);
            listener.Note("cue", $"{told}\t{remark?.Clip ?? "-"}");
            return remark;
        }
    }
}
