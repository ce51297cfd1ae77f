/*
 * Stacks a player's card from a face, a shade, club marks and a column of text and buttons, all
 * handed to Fill in one list by the constructor. PaintShade goes into that list as a callback, and
 * shares Radius with the face so that their corners match.
 */
using SkiaSharp;

namespace Game;

/// <summary>A player on the colours of his club, with what can be done about him.</summary>
internal sealed class DealCard : Widget
{
    private const float Radius = 12;

    public DealCard(DealPlayer player, params ReadOnlySpan<Widget> buttons)
    {
        // At most two parts: "Ana de Silva" gives "Ana" and "de Silva", while a single word is
        // both first and last and stands on both lines.
        var name = player.Bio.Name.Split(' ', 2);
        Share = 1;
        Fill(
            new PlayerFace(player.Mid, !player.IsMale, player.Bio.Tid) { Radius = Radius },
            new Drawing(0, 0, PaintShade),
            new Crest(player.Bio.Tid, 46).At(0, 0, 18, 16),
            new ShirtNumber(38) { Value = $"{player.Bio.JNo:00}" }.At(0, 0, 16, 72),
            Marks.Chip(player.IsMale ? "Men's league" : "Women's league", Tone.Ink, 14).At(1, 0, -14, 16),
            new Plate(Skin.None, 18, new Column(
                0,
                new Space(),
                new Text(name[0], TextStyle.Label.At(18)),
                new Text(name[^1], TextStyle.Title),
                new Text(PlayerFigures.GetPlayerRoll(player.Bio), TextStyle.Label, Tone.Optic),
                new Space(buttons.Length > 0 ? 12 : 1),
                new Row(12, buttons))));
    }

    private static void PaintShade(SKCanvas canvas, SKRect box)
    {
        // The clip keeps the shade inside the round corners. It is lifted before the edge is
        // drawn, which would otherwise be cut by it.
        using var card = Outline.Slab(box, Radius);
        canvas.Save();
        canvas.ClipPath(card, antialias: true);
        PageBackdrop.Shade(canvas, box with { Top = box.Top + box.Height * .4f }, Tone.Ink.Fade(0), Tone.Ink.Fade(.96f));
        canvas.Restore();
        new Skin(Tone.Ink.Fade(.004f), Radius: Radius, Edge: Tone.Text.Fade(.2f)).Draw(canvas, box);
    }
}
