/*
 * Joins the pickers of all subjects into one table from event to picker. The constructor fills it
 * once; Pick then looks up the event and lets its picker choose, or gives null if there is none.
 * The small wrappers at the end build conditions and memory around a line and are run only when
 * that line is asked for.
 */
using static Game.LineChoice;

namespace Game;

/// <summary>Finds the words for what happens in a match. Its memory lasts as long as the program runs.</summary>
public sealed partial class Commentator : ICommentator
{
    private readonly OnFieldCommentaryPath clips = new();
    private readonly SoundController sound;
    private readonly Dictionary<CueEvent, LinePicker> pickers;

    public Commentator(SoundController sound)
    {
        // Must come before the pickers are built, since they bind methods of the controller at
        // once.
        this.sound = sound;
        LinePicker[] all =
            [.. Strokes(), .. Boundaries(), .. Wickets(), .. Reviews(), .. Bowling(), .. Fielding(), .. Situations(), .. Milestones(), .. Rarities()];
        // Each event may belong to one picker only: a second entry for it would throw here.
        pickers = all.SelectMany(picker => picker.Events, (picker, told) => (told, picker)).ToDictionary();
    }

    private static bool IsNight => CONTROLLER.weatherCondition == "night";

    /// <summary>
    /// Whole overs bowled, counted from zero: with six balls to an over, 5 balls give 0 and 6 give
    /// 1.
    /// </summary>
    private static int Over => Sides.BattingClub.currentMatchBalls / RunRate.BallsOfAnOver;

    public Remark? Pick(CueEvent told) => pickers.GetValueOrDefault(told)?.Pick(told);

    /// <summary>Nobody speaks while others wait.</summary>
    private bool IsFree() => !sound.commentaryIsPlaying || sound.commentaryClips.Count == 0;

    private bool IsSilent() => !sound.commentaryIsPlaying;

    private Func<string?> WhenFree(Func<string?> line) => If(IsFree, line);

    private static Func<string?> OncePerOver(Func<string?> line)
    {
        // Each wrapped line has its own memory; -1 matches no over, so the first is open.
        var last = -1;
        return If(() => Over != last, () =>
        {
            // Noted before the line is asked for, so even a null answer uses up the over.
            last = Over;
            return line();
        });
    }

    private static Func<string?> Remember(Action then, Func<string?> line) => () =>
    {
        // Runs even if the line then turns out to be null.
        then();
        return line();
    };
}
