using SkiaSharp;

namespace Game;

/// <summary>The ground that loads, and a ball that rolls along a seam to the rope; or a message with three dots.</summary>
public sealed class LoadingPage : Screen
{
    /// <summary>The scene's share of the way; the rest is the match that gets ready in it.</summary>
    private const float SceneShare = .85f;

    /// <summary>Mostly an answer is there within a few pictures, and its message would only flash up.</summary>
    private const float SecondsUntilTold = .3f;

    private readonly Tips pTips = Tips.Read();
    private readonly Text
        progressText = new("0", TextStyle.Number.At(84), align: Side.End),
        loadingText1 = new("", TextStyle.Heading, align: Side.Middle) { Lines = 3 },
        loadingText2 = new("", TextStyle.Label, Tone.Text3, Side.End),
        destination = new("", TextStyle.Hero),
        league = new("", TextStyle.Label.At(18), Tone.Optic);

    private readonly Layers sceneLayout = new(), plainLayout = new();
    private readonly Plate shade = new(new Skin(Tone.Ink.Fade(.7f), Radius: 0), 0);
    private readonly Drawing curtain = new(0, 0, PaintCurtain);

    /// <summary>A hint for each of the two layouts.</summary>
    private readonly Text[] tiptext = [new("", TextStyle.Body.At(20)), new("", TextStyle.Body) { Lines = 3 }];

    private readonly Row plainTip, title;
    private readonly Crest crest = new(0, 62);
    private readonly Text sides = new("", TextStyle.Heading);
    private float shown, toldAt;

    public LoadingPage()
    {
        plainTip = Tip(tiptext[1]);
        title = new Row(16, crest, sides);
    }

    public override int Order => PageLayer.Loading;

    /// <summary>No key reaches the page behind.</summary>
    public override bool TakesKeys => true;

    /// <summary>A message goes at once where a popup answers it: for a moment the two texts would stand on each other.</summary>
    public override float FadeSeconds => plainLayout.On && PopupHandler.instance?.currentPopUp is not null ? 0 : .3f;

    /// <summary>How far the match in the new scene is, 0 to 1.</summary>
    public float AfterScene { get; set; }

    /// <summary>Each level of the ladder draws another one as it begins.</summary>
    private static bool IsOpponentDrawn => !MatchMode.Now.HasLevels || CONTROLLER.GameStartsFromSave;

    private float Progress => Math.Clamp(Scene.Progress * SceneShare + AfterScene * (1 - SceneShare), 0, 1);

    public void ShowScene(string text, bool isMatch)
    {
        (shown, AfterScene, progressText.Value) = (0, 0, "0");
        loadingText2.Value = text;
        tiptext[0].Value = pTips.Any();
        var isWomen = Sides.AreWomen;
        league.Value = !isMatch ? "Back to" : isWomen ? "Women's league, next stop" : "Men's league, next stop";
        destination.Value = isMatch ? StadiumPlans.Now.Name : "The pavilion";
        title.On = isMatch && IsOpponentDrawn && CONTROLLER.TeamList.Length > Math.Max(CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex);
        crest.Club = CONTROLLER.myTeamIndex;
        sides.Value = title.On ? $"{CONTROLLER.TeamList[CONTROLLER.myTeamIndex].teamName} v {CONTROLLER.TeamList[CONTROLLER.opponentTeamIndex].teamName}" : "";
        (sceneLayout.On, plainLayout.On, shade.On, Owner.On) = (true, false, true, true);
    }

    /// <summary>Nothing can be pressed from now on, but the message comes after a moment.</summary>
    /// <param name="hidesPlay">Nobody is to be seen behind it, at once.</param>
    public void ShowMessage(string text, bool withTip, bool hidesPlay = false)
    {
        toldAt = hidesPlay ? 0 : Owner.On ? toldAt : Clock.Real + SecondsUntilTold;
        curtain.On = hidesPlay;
        (loadingText1.Value, tiptext[1].Value, plainTip.On) = (text, pTips.Any(), withTip);
        (sceneLayout.On, Owner.On) = (false, true);
        Tell();
    }

    /// <summary>The bar never runs ahead of what is there; it only takes the steps more softly.</summary>
    protected override void Step()
    {
        Tell();
        shown += (Progress - shown) * .25f;
        progressText.Value = PlainNumber.Write((int)MathF.Round(shown * 100));
    }

    protected override Widget Layout()
    {
        sceneLayout.Fill(
            new Drawing(0, 0, PaintGround),
            title.At(0, 0, 40, 26),
            new Text("Tarvo", TextStyle.Title.At(40), Tone.Optic).At(1, 0, -40, 32),
            new Column(
                14,
                new Row(
                    0,
                    new Column(-8, league, destination).Packed(Side.Start).Grow(),
                    progressText.Size(160),
                    new Text("%", TextStyle.Number.At(40), Tone.Text2)).Packed(Side.End),
                new Drawing(0, 34, PaintRoll),
                new Row(24, Tip(tiptext[0]).Grow(), loadingText2)).Size(1200).At(.5f, 1, 0, -34));
        plainLayout.Fill(curtain, new Plate(
            Skin.Card, (44, 36), new Column(26, loadingText1, new Drawing(0, 20, PaintDots), plainTip)).Size(620).At(.5f, .5f));
        return new Layers(new Layers { Blocks = true }, shade, sceneLayout, plainLayout);
    }

    private void Tell()
    {
        if (!sceneLayout.On)
        {
            plainLayout.On = shade.On = Clock.Real >= toldAt;
        }
    }

    private static Row Tip(Text text) => new(14, Marks.Chip("Tip", Tone.Optic, 16), text.Grow());

    private static void PaintGround(SKCanvas canvas, SKRect box)
    {
        using var paint = new SKPaint { Color = Tone.Ink };
        canvas.DrawRect(box, paint);
        PageBackdrop.PaintPhoto(canvas, box, $"Photos/Ground/{StadiumPlans.Find(CONTROLLER.selectedGround)}");
        PageBackdrop.Shade(canvas, box with { Bottom = box.Top + 200 }, Tone.Ink.Fade(.6f), Tone.Ink.Fade(0));
        PageBackdrop.Shade(canvas, box with { Top = box.Bottom - 340 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.96f));
    }

    private static void PaintCurtain(SKCanvas canvas, SKRect box)
    {
        PageBackdrop.Shade(canvas, box, Tone.Ink, Tone.Ink);
        PageBackdrop.PaintNight(canvas, box);
        PageBackdrop.Shade(canvas, box, Tone.Ink.Fade(.5f), Tone.Ink.Fade(.7f));
    }

    private void PaintRoll(SKCanvas canvas, SKRect box)
    {
        Marks.DrawSeam(canvas, box, box.Left + box.Width * shown);
        BallPicture.Draw(canvas, new SKPoint(box.Left + box.Width * shown, box.MidY), 17, float.RadiansToDegrees(box.Width * shown / 17));
    }

    /// <summary>One dot after the other lights up.</summary>
    private static void PaintDots(SKCanvas canvas, SKRect box)
    {
        using var paint = new SKPaint { IsAntialias = true };
        for (var dot = 0; dot < 3; dot++)
        {
            var part = Clock.Real / .7f % 3 - dot;
            paint.Color = Tone.Optic.Fade(.2f + .8f * (part is > 0 and < 1 ? MathF.Sin(part * MathF.PI) : 0));
            canvas.DrawCircle(box.MidX + (dot - 1) * 30, box.MidY, 7, paint);
        }
    }
}
