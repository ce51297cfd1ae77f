/*
 * Builds the card for one record, joining the fixed texts and sign from TarvoAchievementData with
 * the level and units that the record holds. The row of small medals is left out for the last
 * achievement, which has a single level.
 */
using SkiaSharp;

namespace Game;

/// <summary>One achievement of the player: its medal, its task and how far he has come.</summary>
internal static class AchievementCard
{
    public const float Height = 100;

    public static Widget Of(TarvoAchievementDataSaver record)
    {
        var data = TarvoAchievementData.All[record.achievementId];
        // The cast keeps whole-number division from giving 0: 12 of 25 units make .48. A completed
        // record is full whatever its units say.
        var part = record.completed ? 1 : Math.Clamp((float)record.currentUnitCount / record.maxUnitCount, 0, 1);
        return new Plate(Skin.Card with { Radius = 8 }, (16, 12), new Row(
            16,
            new Medal(76) { Level = record.level, Sign = data.Sign, Part = part },
            new Column(
                4,
                new Row(
                    6, new Text(data.Achievement, TextStyle.Name.At(23)).Grow(),
                    Medal.Won(record.completed ? Medal.Levels : record.level).Shown(record.achievementId != TarvoAchievementData.Last)),
                new Text(data.TaskName, TextStyle.Label.At(15), Tone.Text2),
                new Row(
                    12,
                    new PartBar(part, part >= 1 ? Tone.Good : Tone.Optic, SKColors.White.Fade(.16f)).Grow(),
                    new Text(record.completed ? "Done" : $"{Short(record.currentUnitCount)}/{Short(record.maxUnitCount)}",
                        TextStyle.Number.At(17), Tone.Text2))).Grow()));
    }

    /// <summary>
    /// Drops the remainder instead of rounding: 59999 becomes "59k", while 9999 is written in full.
    /// </summary>
    private static string Short(int units) => units >= 10_000 ? $"{units / 1000}k" : PlainNumber.Write(units);
}
