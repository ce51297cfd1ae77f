namespace Game;

/// <summary>Of two players, the one who bats sends in the next batsman.</summary>
public sealed class MP_Wickets(MP_GameModel match, MultiplayerManager room) : Wickets(match)
{
    private readonly MP_GameModel match = match;

    /// <summary>Since the ball one machine may have shown more than the other one.</summary>
    public override void ShowBatsmamInfoView()
    {
        room.Agreement.DrawAlike();
        base.ShowBatsmamInfoView();
    }

    public override void TakeBatsman(int player) => room.Agreement.Answer(RoomProperty.sIndex.Is(player));

    protected override void AskForBatsman() => match.Ask(
        RoomProperty.sIndex, Sides.UserBats, MP_GameModel.SecondsToPick, match.BatsmanSelectionScript, match.BatsmanSelectionScript.NavigateToNextPage,
        static player => player > Sides.BattingClub.currentMatchWickets, base.TakeBatsman);
}
