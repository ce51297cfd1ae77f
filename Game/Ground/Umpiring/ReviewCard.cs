using SkiaSharp;

namespace Game;

/// <summary>What the pictures of an appeal have found so far, one finding under the other.</summary>
public sealed class ReviewCard : Screen
{
    private readonly Column rows = new(8);
    private readonly List<(string Asked, string Found, SKColor Colour)> findings = [];

    public override int Order => PageLayer.Note;

    /// <param name="speaksForOut">The finding is what the bowler hopes for, or not; null where it decides nothing.</param>
    public void Add(string asked, string found, bool? speaksForOut)
    {
        findings.Add((asked, found, speaksForOut switch { true => Tone.Bad, false => Tone.Good, null => Tone.Slate6 }));
        rows.Fill([.. findings.Select(static finding => new Layers(
            new Text(finding.Asked, TextStyle.Label.At(18), Tone.Text2).At(0, .5f, 8),
            new Plate(new Skin(finding.Colour.Deep(), Radius: 4), (14, 4), new Text(finding.Found, TextStyle.Strong)).At(1, .5f)).Size(320, 40))]);
        Owner.On = true;
    }

    public void HideMe()
    {
        findings.Clear();
        Owner.On = false;
    }

    protected override Widget Layout() => new Layers(new Plate(Skin.Glass, (12, 12), rows).At(0, 0, 40, 84));
}
