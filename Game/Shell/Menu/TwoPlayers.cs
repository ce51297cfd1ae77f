using SkiaSharp;

namespace Game;

/// <summary>A batter and a bowler of the player's clubs before slanted panels in their colours.</summary>
public sealed class TwoPlayers : Widget
{
    private const float Lean = 720 * Outline.Slant;

    /// <summary>Seconds in which a panel comes down, and of the players' slow breath.</summary>
    private const float Arrival = .6f, Breath = 7;

    private float since;

    public TwoPlayers() => Add(new Opening(() => since = Clock.Real));

    protected override void Paint(SKCanvas canvas)
    {
        var record = CONTROLLER.totalUserData.userData;
        var (men, women) = (Math.Max(0, record.Tarvo.Hid), Math.Max(0, record.WTarvo.Hid));
        var middle = Box.MidX - 4;
        DrawPanel(canvas, middle - 264, ClubColours.Of(men).Main, 0);
        DrawPanel(canvas, middle - 8, ClubColours.Of(women).Main, .1f);
        PhotoFigure.Draw(canvas, $"Photos/Batter/{men}", new SKPoint(middle - 70 + Sway(0), Box.Top + 486), 212, Come(.15f));
        PhotoFigure.Draw(canvas, $"Photos/Bowler/{women}", new SKPoint(middle + 130 - Sway(2), Box.Top + 478), 200, Come(.25f));
    }

    private float Sway(float shift) => 5 * MathF.Sin((Clock.Real + shift) * MathF.Tau / Breath);

    private float Come(float delay) => Ease.OutCubic(Math.Clamp((Clock.Real - since - delay) / Arrival, 0, 1));

    private void DrawPanel(SKCanvas canvas, float left, SKColor colour, float delay)
    {
        var height = (Box.Height - 200) * Come(delay);
        if (height < 1)
        {
            return;
        }
        var panel = SKRect.Create(left - height * Outline.Slant + Lean, Box.Top, 250 + height * Outline.Slant, height);
        Stripes.Draw(canvas, panel, colour.Deep().Light(.12f));
    }
}
