using System.Globalization;
using Engine;
using Game;
using People;
using Tools.Views.Demo;

namespace Tools.Views;

/// <summary>Shows players as a near camera sees them: a column for each player, a row for each side.</summary>
internal sealed class PeopleCommand : Command
{
    private const int CellWidth = 260, CellHeight = 300;

    public override string Usage => "people FILE [--who 0,4,107] [--from 0,40,90] [--hat cap] [--hair curly,bun] [--mood smiling] [--clip sprint,throw [--at 0,45]] [--steps 30] [--body yes] [--part LeftHand [--tall CENTIMETRES]] [--light sunny] [--size 2] [--far 6] [--turn 90] [--plain yes] [--level 0-3]     players' faces or bodies from any side; women begin at 100; from afar enlarged, turned from the sun, or with the heads of people in the distance";

    public override int? Run(string[] words)
    {
        if (words is not [var file, ..])
        {
            return null;
        }
        var (who, sides) = (Numbers("--who", "0,1,2,103,104"), Numbers("--from", "0,40,90"));
        var (size, far) = (Numbers("--size", "1")[0], Numbers("--far", "1")[0]);
        App.HideWindow();
        FineHeads.AreAwaited = true;
        QuickMatch.FillSides();
        (CONTROLLER.graphicsSetting, CONTROLLER.weatherCondition) = (Numbers("--level", "2")[0], Option(words, "--light") ?? "sunny");
        var scene =
            new PeopleScene(who, Named<Headwear>("--hat"), Named<Expression>("--mood"), (Option(words, "--clip") ?? "stand").Split(','),
                Option(words, "--body") is null ? Option(words, "--part") ?? "Head" : null)
            {
                Far = far,
                At = Numbers("--at", "0"),
                Turn = Numbers("--turn", "0")[0],
                Tall = Numbers("--tall", Option(words, "--body") is null ? "46" : "240")[0] / 100f,
                HasFineHeads = Option(words, "--plain") is null,
                Hair =
            [
                .. (Option(words, "--hair") ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries)
                    .Select(style => Enum.Parse<HairStyle>(style, ignoreCase: true)),
            ],
            };
        using var host = new Host("", seed: 1, window: true, ("Ground", () => scene));
        host.RunSteps(Numbers("--steps", "2")[0]);
        using var sheet = new PictureSheet(who.Length, sides.Length, CellWidth * size, CellHeight * size);
        for (var column = 0; column < who.Length; column++)
        {
            for (var row = 0; row < sides.Length; row++)
            {
                scene.LookAt(column, sides[row]);
                host.RunSteps(2);
                // The textures of a fine head take a picture each, the first time that it is seen.
                for (var picture = 0; picture < (row == 0 ? 8 : 1); picture++)
                {
                    host.Show();
                }
                sheet.Add(host, column, row, far);
            }
        }
        sheet.Save(file);
        return 0;

        int[] Numbers(string option, string usual) =>
            [.. (Option(words, option) ?? usual).Split(',').Select(word => int.Parse(word, CultureInfo.InvariantCulture))];

        T Named<T>(string option)
            where T : struct, Enum => Enum.Parse<T>(Option(words, option) ?? "0", ignoreCase: true);
    }
}
