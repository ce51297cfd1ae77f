using SkiaSharp;

namespace Game;

/// <summary>A player's card: face, club, name and role in his club's colour.</summary>
internal sealed class UltimateTeamPlayer : Widget
{
    private const float NameHeight = 84;

    private static readonly string[] roles = ["BATTER", "BOWLER", "A/R", "KEEPER"];

    private readonly PlayerFace face;

    /// <param name="place">His place in the batting order; without one the number of his shirt shows.</param>
    /// <param name="action">What can be done with him, below his name.</param>
    public UltimateTeamPlayer(BioData player, bool isWoman, int? place, Widget? action = null, params ReadOnlySpan<Widget> marks)
    {
        var (first, last) = QuickPlayManager.TwoLines(player.Name);
        var colour = ClubColours.Of(player.Tid).Main.Deep();
        var room = action is null ? 0 : action.Height!.Value + 10;
        Fill(
            new Plate(new Skin(colour.Dark(.1f), colour.Dark(.45f), 8, Shadow: 6),
                new Edges(0, 0, 0, NameHeight + room), face = new PlayerFace(player.Mid, isWoman, player.Tid)),
            place is { } turn
                ? new Text(PlainNumber.Write(turn), TextStyle.Number.At(36)).At(0, 0, 12, 4)
                : new ShirtNumber(38) { Value = $"{player.JNo:00}" }.At(0, 0, 8, 10),
            new Row(6, marks).At(1, 0, -10, 10),
            new Crest(player.Tid, 30).At(1, 1, -10, -NameHeight - room - 6),
            new Column(-3, new Text(first, TextStyle.Label.At(14), Tone.Text2), new Text(last, TextStyle.Name),
                new Text(RoleOf(player), TextStyle.Label.At(13), Tone.Text2), new Text(
                PlayerFigures.Brief(player), TextStyle.Label.At(13), Tone.Optic))
                .At(0, 1, 12, -8 - room),
            new Layers(action is null ? [] : [action.At(.5f, 1, 0, -10)]));
    }

    /// <summary>He is not the player's yet.</summary>
    public bool IsLocked
    {
        get => face.IsGrey;
        init => face.IsGrey = value;
    }

    /// <summary>The card is the one that is meant.</summary>
    public bool IsLit { get; init; }

    public static string RoleOf(BioData player) => roles[(int)UltimateTeamDataHandler.RoleOf(player)];

    protected override void PaintOver(SKCanvas canvas)
    {
        using var edge = Outline.Slab(SKRect.Inflate(Box, -1, -1), 8);
        using var paint =
            new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = IsLit ? 3 : 1.5f, Color = IsLit ? Tone.Optic : SKColors.White.Fade(.16f) };
        canvas.DrawPath(edge, paint);
    }
}
