using SkiaSharp;

namespace Game;

/// <summary>Coins or gold spring from where the player has pressed, hang for a moment and fly into his wallet. Game time does not matter.</summary>
public sealed class CoinAnimation : Screen
{
    private const int Stars = 15;
    private const float HangsUntil = 1.6f, FlySeconds = .8f, CoinsApart = .16f, StarsApart = .13f, Ends = HangsUntil + 2.7f;

    /// <summary>Where the pieces spring to, and where they drift from there.</summary>
    private static readonly (SKPoint Burst, SKPoint Drift)[] pieces =
    [
        (new(-20, 160), new(-40, 200)), (new(80, 128), new(96, 160)), (new(-16, 112), new(-24, 144)), (new(-48, 28), new(-64, 104)), (new(-4, 68), new(-8, 88)),
        (new(32, 160), new(40, 200)), (new(-100, 128), new(-120, 160)), (new(24, 112), new(32, 128)), (new(88, 56), new(104, 72)), (new(32, 64), new(40, 80)),
    ];

    private readonly SKPoint[] stars = new SKPoint[Stars];
    private bool isGold;
    private float since;
    private Widget? purse;

    public override int Order => PageLayer.Wipe;

    /// <summary>Where they spring from, on the canvas.</summary>
    public SKPoint Start { get; private set; }

    /// <summary>Where they fly to. It moves as the amount grows by a digit.</summary>
    public SKPoint Goal => purse is null ? default : MiddleOf(purse);

    /// <param name="index">1 for coins, 2 for gold.</param>
    /// <param name="pressed">By mouse or key.</param>
    /// <param name="wallet">On the same page; see <see cref="Page.Wallet"/>.</param>
    public void CoinAnim(int index, Widget pressed, Row wallet)
    {
        (isGold, since, Start) = (index == 2, Clock.Real, MiddleOf(pressed));
        purse = (Widget)wallet.Children[isGold ? 1 : 0];
        for (var star = 0; star < Stars; star++)
        {
            stars[star] = new SKPoint(Dice.ForShow.Real(-104, 104), Dice.ForShow.Real(64, 200));
        }
        Owner.On = true;
    }

    protected override void Step() => Owner.On = Clock.Real - since < Ends;

    protected override Widget Layout() => new Layers(new Drawing(0, 0, Paint));

    private void Paint(SKCanvas canvas, SKRect box)
    {
        var (time, goal) = (Clock.Real - since, Goal);
        for (var place = 0; place < Stars; place++)
        {
            Draw(stars[place], stars[place], time - .1f, 1.3f, StarsApart * place, 20,
                (part, at) => Icon.Star.Draw(canvas, at, Tone.Coin.Light(.5f).Fade(part)));
        }
        for (var place = 0; place < pieces.Length; place++)
        {
            Draw(pieces[place].Burst, pieces[place].Drift, time, .4f, CoinsApart * place, 38, (_, at) => Money.Draw(canvas, at, isGold));
        }

        void Draw(SKPoint burst, SKPoint drift, float passed, float seconds, float waits, float size, Action<float, SKRect> draw)
        {
            var (sprung, hung) = (Ease.OutCubic(Part(passed, seconds)), Ease.InOutSine(Part(passed - seconds, 1.2f)));
            var flown = Part(passed - HangsUntil - waits, FlySeconds);
            if (flown < 1)
            {
                var x = Start.X + burst.X * sprung + (drift.X - burst.X) * hung;
                var y = Start.Y - burst.Y * sprung - (drift.Y - burst.Y) * hung;
                var way = flown * flown;
                size *= sprung * (1 - .4f * way);
                draw(1 - way, SKRect.Create(x + (goal.X - x) * way - size / 2, y + (goal.Y - y) * way - size / 2, size, size));
            }
        }
    }

    private static SKPoint MiddleOf(Widget part) => new(part.Box.MidX, part.Box.MidY);

    private static float Part(float passed, float seconds) => Math.Clamp(passed / seconds, 0, 1);
}
