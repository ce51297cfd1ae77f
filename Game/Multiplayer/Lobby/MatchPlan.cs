namespace Game;

/// <summary>What the host has set for the next match.</summary>
/// <param name="Overs">The place of its length among 2 and 5 overs.</param>
/// <param name="Ground">The home ground of this club.</param>
/// <param name="Club">The host's own.</param>
public sealed record MatchPlan(string League, int Overs, string Difficulty, string Light, int Ground, int Club)
{
    public const string Men = "Men", Women = "Women";

    public static RoomForm<MatchPlan> Form { get; } = new(
        RoomProperty.league,
        static plan =>
        [
            RoomProperty.league.Is(plan.League), RoomProperty.overs.Is(plan.Overs), RoomProperty.difficulty.Is(plan.Difficulty),
            RoomProperty.light.Is(plan.Light), RoomProperty.ground.Is(plan.Ground), RoomProperty.hostClub.Is(plan.Club),
        ],
        static text => new(
            RoomProperty.league.Of(text), RoomProperty.overs.Of(text), RoomProperty.difficulty.Of(text),
            RoomProperty.light.Of(text), RoomProperty.ground.Of(text), RoomProperty.hostClub.Of(text)));

    /// <summary>The pages show this league from now on.</summary>
    public void ShowLeague() => CONTROLLER.genderState = League == Women ? CONTROLLER.GenderState.Women : CONTROLLER.GenderState.Men;

    /// <summary>Both machines enter the same match. Sides are as they were shipped: who has changed his own plays with it elsewhere.</summary>
    public void Enter(int own, int opponent)
    {
        ShowLeague();
        (CONTROLLER.gameMode, CONTROLLER.IsRealTimeMultiplayer) = (CONTROLLER.GameMode.LocalMultiplayer, true);
        new NewMatch
        {
            Own = own,
            Opponent = opponent,
            Overs = NewMatch.Lengths[Overs],
            Wickets = 10,
            Difficulty = Difficulty,
            Ground = PlainNumber.Write(Ground),
            Weather = Light,
            HasToss = true,
            Camera = 0,
            // With the pro controls a lofted ball flies farther.
            Controls = 0,
        }.Settle();
        JSONReader.GetTarvoTeams();
        JSONReader.GetShippedSide(slot: 0, own);
        JSONReader.GetShippedSide(slot: 1, opponent);
    }
}
