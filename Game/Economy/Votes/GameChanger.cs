namespace Game;

/// <summary>A theme for a day. The players vote for it the day before.</summary>
/// <param name="Sign">Stands on its ballot paper.</param>
public sealed record GameChanger(string Title, string Description, Icon Sign)
{
    /// <summary>In the order of <see cref="CONTROLLER.GAMECHANGERS"/>; the first one is none.</summary>
    private static readonly Icon[] signs =
    [
        Icon.Sun, Icon.Bat, Icon.Bolt, Icon.Ball, Icon.Swap, Icon.TurnBack, Icon.Bat,
        Icon.Keeper, Icon.Bat, Icon.Star, Icon.Next, Icon.Back, Icon.Loft, Icon.Play,
        Icon.Moon, Icon.Run, Icon.Dive,
    ];

    public static GameChanger[] ReadAll() =>
        [.. (JSONReader.Read<Texts>(Assets.Read<string>("Texts/GameChangers"), "the list of themes") ?? new()).GameChangers.Zip(signs,
            static (each, sign) => Of(each.Title.Split('~'), sign))];

    private static GameChanger Of(string[] parts, Icon sign) => new(parts[0], parts[^1], sign);

    private sealed class Texts
    {
        public Entry[] GameChangers = [];
    }

    /// <param name="Title">With the description behind a "~".</param>
    private sealed record Entry(string Title);
}
