namespace Game;

/// <summary>How a single match shall be played, as the player's last choices are kept.</summary>
/// <param name="Overs">The place of its length among 2, 5, 10 and 20 overs.</param>
/// <param name="Ground">The home ground of this club.</param>
public sealed record QuickPlayChoices(int Club, int Opponent, int Overs, string Difficulty, int Ground, string Pitch, string Weather)
{
    private const int Lengths = 4;

    public static QuickPlayChoices Present => new(
        CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex, CONTROLLER.oversSelectedIndex, CONTROLLER.difficultyMode, GroundRent.Chosen,
        CONTROLLER.pitchType, CONTROLLER.weatherCondition);

    /// <summary>Null where the text makes no sense.</summary>
    public static QuickPlayChoices? Read(string text) =>
        text.Split('|') is [var club, var opponent, var overs, ("easy" or "medium" or "hard") and var difficulty,
            var ground, var pitch, ("sunny" or "night") and var weather]
        && Place(club, Sides.Clubs) is { } own && Place(opponent, Sides.Clubs) is { } other && Place(overs, Lengths) is { } length && Place(ground, Sides.Clubs) is { } place
            ? new(own, other, length, difficulty, place, pitch, weather)
            : null;

    public string Write() => string.Join(
        '|', PlainNumber.Write(Club), PlainNumber.Write(Opponent), PlainNumber.Write(Overs), Difficulty, PlainNumber.Write(Ground), Pitch, Weather);

    private static int? Place(string text, int count) => PlainNumber.ReadInt(text) is { } place and >= 0 && place < count ? place : null;
}
