namespace Game;

/// <summary>One of two players calls the toss, and whoever wins it chooses.</summary>
public sealed class MP_Toss(MP_GameModel match, MultiplayerManager room) : Toss(match)
{
    private const int SecondsToCall = 11, SecondsToChoose = 12;

    /// <summary>For which both read what was chosen, at least.</summary>
    private const double SecondsToRead = 2;

    private readonly MP_GameModel match = match;

    private bool HasWon => tossResultStr == TossResult.UserWon;

    public override void TakeCall(string call) => room.Agreement.Answer(RoomProperty.tossAskedStatus.Is(call));

    public override void TakeFirstInnings(bool bats) => room.Agreement.Answer(RoomProperty.tossWinnerFirstBatting.Is(bats));

    /// <summary>Where the sides' names would stand, the clock runs.</summary>
    protected override void OnToss()
    {
    }

    /// <summary>Both players see the same captain toss: that of the side which calls.</summary>
    protected override int ChooseWhoTosses() => DrawToss().Calls ? 0 : 1;

    protected override void AskForCall()
    {
        var (coin, calls) = DrawToss();
        match.Ask(
            RoomProperty.tossAskedStatus, calls, SecondsToCall, match.PreTossScript,
            () => TakeCall(Dice.OneOf(PreTossPageBase.Heads, PreTossPageBase.Tails)), static _ => true, call =>
            {
                SettleToss(call, coin, isWon: calls == (call == coin));
                coinResult = coin;
            });
    }

    /// <summary>The side on which the coin falls, and whether this player calls: the same until he is asked.</summary>
    private (string Coin, bool Calls) DrawToss()
    {
        room.Agreement.DrawAlike();
        return (ChooseCoin(), room.IsHost == (Dice.Below(0, 2) == 0));
    }

    protected override void AskForFirstInnings() => match.Ask(
        RoomProperty.tossWinnerFirstBatting, HasWon, SecondsToChoose, match.PostTossScript,
        () => match.PostTossScript.resultSelection(Dice.Below(0, 2)), static _ => true,
        bats => base.TakeFirstInnings(bats == HasWon), SecondsToRead);

    /// <summary>The other player will say.</summary>
    protected override bool ChooseFirstInnings() => false;
}
