using SkiaSharp;

namespace Game;

/// <summary>The chosen player in the colours of his club.</summary>
public sealed class PlayerCard : Widget
{
    private readonly Text name = new("", TextStyle.Hero.At(66), SKColors.White), role = new("", TextStyle.Label.At(18), SKColors.White);
    private Icon icon = Icon.Ball;

    public PlayerCard() => Fill(
        new Column(2, new Row(10, new Drawing(24, 24, (canvas, box) => icon.Draw(canvas, box, SKColors.White)), role), name.Size(380))
            .Packed(Side.Start).At(0, 1, 30, -24));

    public void Show(string player, string does, Icon sign) => (name.Value, role.Value, icon) = (player, does, sign);

    protected override void Paint(SKCanvas canvas)
    {
        var club = CONTROLLER.myTeamIndex;
        var colour = ClubColours.Of(club).Main.Deep();
        new Skin(colour.Light(.08f), colour.Dark(.45f), 12, Shadow: 12).Draw(canvas, Box);
        var crest = Math.Min(Box.Width, Box.Height) * .62f;
        using var paint = new SKPaint { Color = SKColors.White.Fade(.9f) };
        canvas.DrawImage(
            Crest.PictureOf(club, (int)crest * 2),
            SKRect.Create(Box.MidX - crest / 2, Box.Top + Box.Height * .12f, crest, crest),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear),
            paint);
    }
}
