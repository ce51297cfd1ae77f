namespace Game;

/// <summary>Ways to choose a line. Each gives the name of a clip, or nothing.</summary>
internal static class LineChoice
{
    public static Func<string?> Only(string clip) => () => clip;

    /// <summary>Never the same line twice running.</summary>
    /// <param name="forMen">How many of the last lines speak of a man.</param>
    public static Func<string?> Any(string[] clips, int forMen = 0)
    {
        var last = "";
        return () => last = Dice.ForShow.OneOf([.. clips[..End(clips, forMen)].Where(clip => clip != last).DefaultIfEmpty(last)]);
    }

    /// <summary>Each line once, in random order, before any comes again.</summary>
    public static Func<string?> Bag(string[] clips, int forMen = 0)
    {
        var bag = new ShuffleBag();
        return () => clips[bag.Draw(0, End(clips, forMen))];
    }

    /// <summary>One after the other, and round again.</summary>
    public static Func<string?> InTurn(params string[] clips)
    {
        var next = 0;
        return () => clips[next++ % clips.Length];
    }

    public static Func<string?> OneOf(params Func<string?>[] lines) => () => lines[Dice.ForShow.Below(0, lines.Length)]();

    /// <summary>So many times <paramref name="of"/> so many.</summary>
    public static Func<string?> Chance(int times, int of, Func<string?> line, Func<string?>? otherwise = null) =>
        If(() => Dice.ForShow.Below(0, of) < times, line, otherwise);

    public static Func<string?> If(Func<bool> condition, Func<string?> line, Func<string?>? otherwise = null) =>
        () => condition() ? line() : otherwise?.Invoke();

    private static int End(string[] clips, int forMen) =>
        clips.Length - (Sides.AreMen ? 0 : forMen);
}
