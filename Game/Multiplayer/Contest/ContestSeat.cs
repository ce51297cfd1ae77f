/*
 * Draws one seat of the lobby as a card, either free or taken. ContestLobby makes one for each
 * seat and calls Show on every refresh with the member at that place, or null. Show sets the texts
 * and keeps the member, from which Paint chooses between a dashed outline and a captain's picture.
 */
using SkiaSharp;

namespace Game;

/// <summary>A seat of the room, and who sits there.</summary>
public sealed class ContestSeat : Widget
{
    private readonly Text label = new("", TextStyle.Label.At(15), Tone.Text2, Side.Middle), name = new("", align: Side.Middle);
    private readonly WaitSeam waits = new(110);
    private readonly int place;
    private PlayerList? member;

    /// <param name="place">From 0 on.</param>
    public ContestSeat(int place)
    {
        this.place = place;
        Fill(
            new Drawing(0, 0, Paint),
            new Column(2, label, name, new Row(0, waits, new Space(18)).Packed(along: Side.Middle)).Size(width: 206).At(.5f, 1, 0, -14));
        // A new seat starts as a free one, so its texts are filled before the lobby's first
        // refresh.
        Show(null);
    }

    /// <param name="member">Nobody as long as the seat is free.</param>
    public void Show(PlayerList? member)
    {
        this.member = member;
        waits.On = member is null;
        label.Value = member is null ? "Seat free" : member.IsMe ? "You" : "Player";
        (name.Value, name.Style, name.Colour) =
            member is null ? ("Waiting for player", TextStyle.Strong.At(20), Tone.Text2) : (member.PlayerName, TextStyle.Hero.At(42), Tone.Text);
    }

    /// <summary>
    /// A stranger's captain depends on his seat: with own team 3, place 1 and 10 teams it is (3 + 2
    /// + 1) % 10 = 6. It therefore stays the same from one drawing to the next.
    /// </summary>
    private void Paint(SKCanvas canvas, SKRect box)
    {
        using var card = Outline.Slab(box, 12);
        using var line = new SKPaint { IsAntialias = true, Color = SKColors.White.Fade(.2f), IsStroke = true, StrokeWidth = 1.5f };
        if (member is null)
        {
            new Skin(Tone.Ink.Fade(.5f), Radius: 12).Draw(canvas, box);
            using var dashes = SKPathEffect.CreateDash([12, 9], 0);
            (line.PathEffect, line.Color, line.StrokeWidth) = (dashes, SKColors.White.Fade(.3f), 2);
            canvas.DrawPath(card, line);
            return;
        }
        new Skin(Tone.Ink, Radius: 12, Shadow: 10).Draw(canvas, box);
        canvas.Save();
        // Stripes, figure and shade are held within the rounded corners. The clip is lifted before
        // the outline is drawn, as half of its stroke lies outside the path and would be cut off.
        canvas.ClipPath(card, antialias: true);
        // Nobody knows the others' clubs: each seat has a captain of its own.
        var club = member.IsMe ? CONTROLLER.myTeamIndex : (CONTROLLER.myTeamIndex + 2 + place) % CONTROLLER.TeamList.Length;
        Stripes.Draw(canvas, box, member.IsMe ? ClubColours.Of(club).Main.Deep().Light(.08f) : Tone.Slate6, slant: 0);
        // The point lies 22% of the height below the card, 88 for a height of 400; whatever passes
        // the edge is clipped.
        PhotoFigure.Draw(canvas, Photo.Captain(club), new SKPoint(box.MidX, box.Bottom + box.Height * .22f), box.Height * .56f);
        // Darkens the lowest 170 units, where label and name stand, so that they can be read over
        // the picture.
        PageBackdrop.Shade(canvas, box with { Top = box.Bottom - 170 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.95f));
        canvas.Restore();
        (line.Color, line.StrokeWidth) = member.IsMe ? (Tone.Optic, 3) : (line.Color, line.StrokeWidth);
        canvas.DrawPath(card, line);
    }
}
