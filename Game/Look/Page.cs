using SkiaSharp;

namespace Game;

/// <summary>What the pages of the menu share: margins, head, foot, the wallet, and how their lines come in.</summary>
public static class Page
{
    /// <summary>
    /// Lead to more coins, which are sold, and to more gold, which is earned. Only the menu has them: a match just shows what the
    /// player owns.
    /// </summary>
    public static Action? GetCoins, GetGold;

    /// <summary>A page: what stands behind, then head, body and foot within the margins. The body grows.</summary>
    public static Layers Of(Widget behind, params ReadOnlySpan<Widget> lines) => new(
        new Plate(Skin.None, 0, behind) { Blocks = true }, new Plate(Skin.None, new Edges(40, 24, 40, 20), new Arriving(16, lines)));

    /// <param name="over">A word above the title: where this page belongs.</param>
    /// <param name="back">What the arrow does; without it there is none.</param>
    /// <param name="end">What stands at the right end, such as the wallet.</param>
    public static Row Header(string over, string title, Action? back, Widget? end = null) =>
        Header(new Text(over, TextStyle.Label, Tone.Optic), new Text(title, TextStyle.Title), back, end);

    /// <summary>With texts that the page changes.</summary>
    public static Row Header(Text over, Text title, Action? back, Widget? end = null) => new Row(
        18,
        Sign(Icon.Back, back, 50).Named("Back").Shown(back is not null),
        new Column(-3, over, title).Packed(Side.Start).Grow(),
        end ?? new Space(1)).Size(height: 64);

    /// <summary>The keys that work here, and at the right end what the page does next.</summary>
    public static Row Foot(Widget? end, params ReadOnlySpan<(string Key, string Does)> keys)
    {
        var hints = new List<Widget>();
        foreach (var (key, does) in keys)
        {
            hints.Add(new Row(8, Marks.KeyHint(key), new Text(does, TextStyle.Label, Tone.Text2)));
        }
        return new Row(22, [.. hints, new Space(), end ?? new Space(1)]).Size(height: 60);
    }

    /// <summary>A square button with a sign.</summary>
    public static Button Sign(Icon icon, Action? pressed, float size = 46) =>
        new Button(pressed, icon.Sized(size * .56f, Tone.Text, 2.2f).At(.5f, .5f)) { Surface = Skin.Glass with { Radius = 8 } }.Size(size, size);

    /// <summary>Words that lead somewhere.</summary>
    public static Button Link(string text, Action pressed) => new Button(pressed, new Text(text, TextStyle.Label, Tone.Text2)).Named(text);

    /// <summary>What the player owns now, and the way to more.</summary>
    public static Row Wallet() => new(
        12,
        Purse("Coins", Money.Coin(26), static () => CONTROLLER.Coins, GetCoins),
        Purse("Gold", Money.GoldBar(26), static () => CONTROLLER.Gold, GetGold));

    /// <summary>A button that says what it costs, in gold or in coins.</summary>
    public static Button Price(string word, int amount, bool isGold, Action? pressed, float height = 46) =>
        Price(new Text(word) { On = word.Length > 0 }, amount, isGold, pressed, height);

    /// <summary>With a word that the page changes.</summary>
    public static Button Price(Text word, int amount, bool isGold, Action? pressed, float height = 46)
    {
        var metal = isGold ? Tone.Gold : Tone.Coin;
        (word.Style, word.Colour) = (TextStyle.Strong.At(height * .44f), Tone.OnOptic);
        return new Button(pressed, new Row(
            9,
            word,
            isGold ? Money.GoldBar(height * .52f, Tone.OnOptic) : Money.Coin(height * .52f),
            new Text(CONTROLLER.NumberSystem(amount), TextStyle.Number.At(height * .5f), Tone.OnOptic)).At(.5f, .5f))
        {
            Surface = new Skin(metal.Light(.12f), metal.Dark(.08f), 4, Slant: Outline.Slant, Shadow: 6),
            Padding = 26,
        }.Size(height: height);
    }

    /// <summary>A button for what a film pays.</summary>
    public static Button Film(string word, Action? pressed, float height = 46) => new Button(
        pressed, new Row(10, Icon.Film.Sized(height * .48f, Tone.Text), new Text(word, TextStyle.Strong.At(height * .44f))).At(.5f, .5f))
    {
        Surface = new Skin(Tone.Slate6, Tone.Slate7, 4, SKColors.White.Fade(.16f), Outline.Slant, Shadow: 6),
        Padding = 26,
    }.Size(height: height);

    /// <summary>Shows or hides a part where it is written.</summary>
    public static T Shown<T>(this T widget, bool isShown)
        where T : Widget
    {
        widget.On = isShown;
        return widget;
    }

    private static Button Purse(string name, Drawing sign, Func<int> amount, Action? getMore) => new Button(
        getMore,
        new Plate(Skin.None, new Edges(12, 5, 7, 5), new Row(
            12,
            sign,
            new LiveNumber(amount),
            new Plate(new Skin(Tone.Optic, Radius: 4), 0, Icon.Plus.Sized(15, Tone.OnOptic, 3).At(.5f, .5f)).Size(26, 26).Shown(getMore is not null))))
    { Surface = Skin.Glass with { Radius = 8 } }.Named(name);
}
