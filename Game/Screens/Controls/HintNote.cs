using SkiaSharp;

namespace Game;

/// <summary>A chalk note that tells how something is done.</summary>
internal sealed class HintNote : Widget
{
    /// <summary>Over the bowler's meter, beside the batsman who waits at his end; over the score; or over the stands, where he stands below.</summary>
    private static readonly (Spot Spot, float Width) aside = (new(0, 1, 40, -360), 290), below = (new(.5f, 1, 0, -100), 370), above = (new(.5f, 0, 100, 28), 370);

    private readonly Text
        topic = new("", TextStyle.Label, Tone.Slate6),
        text = new("", TextStyle.Heading.At(25), Tone.Ink) { Lines = 3 },
        more = new("", TextStyle.Body, Tone.Slate6) { Lines = 2 };

    private readonly Column texts;

    public HintNote()
    {
        On = false;
        texts = new Column(2, topic, text, more);
        Fill(new Plate(new Skin(Tone.Chalk, Radius: 10, Shadow: 16), 20, new Row(
            20,
            new Plate(new Skin(Tone.Ink, Radius: 8), 0, new Drawing(70, 70, DrawMouse)).Size(70, 70),
            texts)));
    }

    /// <param name="isFromBehind">The picture shows the batsman from behind.</param>
    public void Show(Hint? hint, bool isFromBehind)
    {
        if (hint is null)
        {
            return;
        }
        (topic.Value, text.Value) = (hint.Topic, hint.Text);
        more.Value = hint switch
        {
            _ when hint == Hint.Pace && CONTROLLER.difficultyMode == "easy" => "Click anywhere, or press S.",
            // Only the first ball of all waits where a stroke is perfect.
            _ when hint == Hint.Shot && CONTROLLER.perfectShotFreezeCount != 0 => "A little late by now: next time let go at mid-pitch. S blocks it.",
            _ => hint.More,
        };
        (Spot, texts.Width) = !hint.Holds ? aside : isFromBehind && hint != Hint.Run ? above : below;
    }

    /// <summary>A mouse whose left button is lit.</summary>
    private static void DrawMouse(SKCanvas canvas, SKRect box)
    {
        var body = SKRect.Create(box.MidX - 14, box.MidY - 21, 28, 42);
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Optic };
        canvas.Save();
        canvas.ClipRect(new SKRect(body.Left, body.Top, body.MidX - 1, body.Top + 17));
        canvas.DrawRoundRect(body, 14, 14, paint);
        canvas.Restore();
        (paint.Color, paint.IsStroke, paint.StrokeWidth) = (SKColors.White, true, 3);
        canvas.DrawRoundRect(body, 14, 14, paint);
        canvas.DrawLine(body.MidX, body.Top, body.MidX, body.Top + 17, paint);
        canvas.DrawLine(body.Left, body.Top + 18, body.Right, body.Top + 18, paint);
    }
}
