namespace Game;

/// <summary>What the players decide between balls: who calls and who bats first, who comes in, and who bowls.</summary>
public sealed partial class MP_GameModel
{
    private const int SecondsToCall = 11, SecondsToChoose = 12, SecondsToPick = 13;

    /// <summary>For which both read who bats first, at least.</summary>
    private const double SecondsToRead = 2;

    protected override Toss MakeToss() => new RivalToss(this, room);

    protected override Wickets MakeWickets() => new RivalWickets(this);

    public override void TakeOpeners(int striker, int partner) => agreement.Answer(RoomProperty.nwIndex.Is((striker, partner)));

    public override void TakeBowler(int row) => agreement.Answer(RoomProperty.bIndex.Is(row));

    public override void OnPicked(int row) => agreement.Show(row);

    protected override void AskForOpeners()
    {
        Play?.LiveView.ShowPitch();
        Ask(
            RoomProperty.nwIndex, Sides.UserBats, SecondsToPick, BatsmanSelectionScript, Page<MP_BatsmanSelection>().ChooseRest, static pair => pair.Striker != pair.Partner,
            pair => base.TakeOpeners(pair.Striker, pair.Partner));
    }

    protected override void AskForBowler() => Ask(
        RoomProperty.bIndex, Sides.UserBowls, SecondsToPick, BowlerSelectionScript, BowlerSelectionScript.NavigateToNextPage, MayBowl, base.TakeBowler);

    private bool MayBowl(int row)
    {
        var rows = Enumerable.Range(0, BowlingTurns.BowlersIndexArray.Length);
        return rows.Contains(row) && (BowlingTurns.CanBowlCurrentOver(row) || !rows.Any(BowlingTurns.CanBowlCurrentOver));
    }

    /// <summary>One of the two calls, and whoever wins chooses.</summary>
    private sealed class RivalToss(MP_GameModel match, MultiplayerManager room) : Toss(match)
    {
        private readonly MP_GameModel match = match;

        private bool HasWon => tossResultStr == TossResult.UserWon;

        public override void TakeCall(string call) => match.agreement.Answer(RoomProperty.tossAskedStatus.Is(call));

        public override void TakeFirstInnings(bool bats) => match.agreement.Answer(RoomProperty.tossWinnerFirstBatting.Is(bats));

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
            match.agreement.DrawAlike();
            return (ChooseCoin(), room.IsHost == (Dice.Below(0, 2) == 0));
        }

        protected override void AskForFirstInnings() => match.Ask(
            RoomProperty.tossWinnerFirstBatting, HasWon, SecondsToChoose, match.PostTossScript,
            () => match.PostTossScript.resultSelection(Dice.Below(0, 2)), static _ => true,
            bats => base.TakeFirstInnings(bats == HasWon), SecondsToRead);

        /// <summary>The other player will say.</summary>
        protected override bool ChooseFirstInnings() => false;
    }

    /// <summary>Whoever bats sends in the next batsman.</summary>
    private sealed class RivalWickets(MP_GameModel match) : Wickets(match, match.MatchCues, match.MatchRewards)
    {
        private readonly MP_GameModel match = match;

        /// <summary>Since the ball one machine may have shown more than the other one.</summary>
        public override void ShowBatsmamInfoView()
        {
            match.agreement.DrawAlike();
            base.ShowBatsmamInfoView();
        }

        public override void TakeBatsman(int player) => match.agreement.Answer(RoomProperty.sIndex.Is(player));

        protected override void AskForBatsman() => match.Ask(
            RoomProperty.sIndex, Sides.UserBats, SecondsToPick, match.BatsmanSelectionScript, match.BatsmanSelectionScript.NavigateToNextPage,
            static player => player > Sides.BattingClub.currentMatchWickets, base.TakeBatsman);
    }
}
