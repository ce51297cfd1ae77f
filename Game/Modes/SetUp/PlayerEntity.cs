/*
 * Builds one squad member's card in a single go. The constructor reads the player, his club's
 * colours and his league as they stand at that moment and keeps none of them, so a changed choice
 * needs a new card. The whole card is one button that runs the given action; a smaller one in the
 * lower right corner, on only when there is an action for it, opens the profile.
 */
using SkiaSharp;

namespace Game;

/// <summary>A player's card in his squad: face, number, name and role. A press takes him in or out.</summary>
internal sealed class PlayerEntity : Widget
{
    public const float CardHeight = 219;

    /// <summary>
    /// The name plate takes the lowest 90 of the 219, which leaves 129 of the face in view.
    /// </summary>
    private const float CardWidth = 178, NameHeight = 90;

    /// <summary>
    /// Indexed by the number of what SquadDraft.RoleOf returns, so the order must follow it.
    /// </summary>
    private static readonly string[] roles = ["WICKETKEEPER", "BATTER", "ALL-ROUNDER", "BOWLER"];

    /// <param name="profile">Opens his profile; without it there is no way there.</param>
    public PlayerEntity(PlayerInfo player, bool isIn, bool isCaptain, Action pressed, Action? profile)
    {
        (Width, Height) = (CardWidth, CardHeight);
        var isWoman = Sides.AreWomen;
        var ink = isIn ? Tone.Text : Tone.Text3;
        // The cut is at the last space; a player with a single name gets an empty upper line.
        var (first, last) = QuickPlayManager.TwoLines(player.PlayerName);
        Fill(
            new Button(
                pressed,
                new PlayerFace(player.BatsmanList.mid, isWoman, CONTROLLER.myTeamIndex) { IsGrey = !isIn, Wide = 1.12f }, // his name covers the lower half
                new ShirtNumber(34) { Value = player.jerseyno, Colour = ink }.At(0, 0, 6, 8),
                new Plate(
                    new Skin((isIn ? ClubColours.Of(CONTROLLER.myTeamIndex).Main.Deep() : Tone.Slate9).Dark(.25f), Radius: 0), (12, 6),
                    new Column(-2, new Text(first, TextStyle.Label.At(14), Tone.Text2), new Text(last, TextStyle.Name, ink), new Text(
                        roles[(int)SquadDraft.RoleOf(player)] + (isCaptain ? " (C)" : ""), TextStyle.Label.At(13), Tone.Text2), new Text(
                        PlayerFigures.Brief((isWoman ? CONTROLLER.allTeamBiosWomen : CONTROLLER.allTeamBiosMen).GetBioData(player.BatsmanList.mid)),
                        TextStyle.Label.At(13), Tone.Optic)))
                    .Size(CardWidth, NameHeight).At(0, 1),
                new Drawing(26, 26, (canvas, box) => PaintMark(canvas, box, isIn)).At(1, 0, -10, 10)).Named("Player"),
            new Button(profile, Icon.Info.Sized(22, Tone.Text2).At(.5f, .5f)) { On = profile is not null }.Size(40, 40).At(1, 1, -2, -2).Named("Profile"));
    }

    private static void PaintMark(SKCanvas canvas, SKRect box, bool isIn)
    {
        // A paint holds native memory, and a new one is made at each drawing, so it is disposed of
        // here.
        using var paint = new SKPaint { IsAntialias = true, Color = isIn ? Tone.Optic : Tone.Slate6 };
        // The disc comes first and the icon over it, 5 in from each edge: 16 by 16 of the 26 by
        // 26.
        canvas.DrawOval(box, paint);
        (isIn ? Icon.Check : Icon.Plus).Draw(canvas, SKRect.Inflate(box, -5, -5), isIn ? Tone.OnOptic : Tone.Text, 3);
    }
}
