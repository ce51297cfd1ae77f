namespace Game;

/// <summary>The captains are introduced and toss: what was called, how the coin fell, and who bats first.</summary>
public class Toss(MatchDay match)
{
    /// <summary>Until the fielders walk out. Nobody is seen meanwhile, and all change their clothes.</summary>
    public const float SecondsToDress = .24f;

    /// <summary>The coin is not quite fair: so many tosses of a hundred fall on heads.</summary>
    private const int HeadsOfHundred = 51;

    /// <summary>For which the coin is shown on the grass.</summary>
    private const float SecondsOfTheCoin = 1.1f;

    /// <summary>It is known who bats, and the captains have left.</summary>
    public event Action? IsOver;

    /// <summary>What was called.</summary>
    public string coinResult = "";

    /// <summary>How the toss went; see <see cref="TossResult"/>.</summary>
    public string tossResultStr = "";

    private TossStage Stage => field ??= new();

    public void Introduce()
    {
        match.LoadCharacterAssetScript.loadCaptainsAppearance();
        Stage.Introduce();
        match.MatchRecordScript.ShowMe();
    }

    /// <summary>The captains have been introduced: both elevens follow, over a look at the ground.</summary>
    public void ShowSquads()
    {
        Stage.EndIntroduction();
        match.squadScript.ShowMe();
        match.IntroScript.initGameIntro();
    }

    /// <summary>The ground has been shown: the captains come to the middle.</summary>
    public void Begin()
    {
        (CONTROLLER.meFirstBatting, CONTROLLER.BatTeamIndex, CONTROLLER.BowlTeamIndex) = (1, 0, 1);
        Stage.Gather();
        match.LoadCharacterAssetScript.loadCaptainsAppearance(ChooseWhoTosses());
        match.After(.01f, tossTheCoin);
    }

    public void tossTheCoin()
    {
        OnToss();
        new Cue(CueEvent.Toss, .01f).Say();
        Stage.Play();
        match.After(.75f, coinUp);
    }

    /// <summary>The side whose captain has the coin: the player's.</summary>
    protected virtual int ChooseWhoTosses() => 0;

    /// <summary>The captains stand in the middle.</summary>
    protected virtual void OnToss() => match.TossPanelBanner.ShowMe();

    public void coinUp()
    {
        playAndPause(0);
        AskForCall();
    }

    /// <summary>Lets the player call.</summary>
    protected virtual void AskForCall() => match.PreTossScript.ShowMe();

    /// <summary>The player has called, and the toss is decided; a computer that has won chooses at once.</summary>
    public virtual void TakeCall(string call)
    {
        var coin = ChooseCoin();
        SettleToss(call, coin, isWon: call == coin);
    }

    /// <param name="coin">The side on which it falls.</param>
    /// <param name="isWon">By this player.</param>
    protected void SettleToss(string call, string coin, bool isWon)
    {
        match.PreTossScript.HideMe();
        Stage.Fall(onTails: coin == PreTossPageBase.Tails);
        coinResult = CONTROLLER.highlightUserTossSelection = call;
        (tossResultStr, CONTROLLER.meFirstBatting) = isWon ? (TossResult.UserWon, 1)
            : ChooseFirstInnings() ? (TossResult.OpponentBats, 0)
            : (TossResult.OpponentBowls, 1);
        CONTROLLER.highlightTossResult = tossResultStr;
        playerLookAtCoin();
    }

    /// <summary>The side on which the coin falls.</summary>
    protected static string ChooseCoin() => Dice.Below(0, 100) < HeadsOfHundred ? PreTossPageBase.Heads : PreTossPageBase.Tails;

    /// <summary>Whether the opponents bat first, once they have won the toss.</summary>
    protected virtual bool ChooseFirstInnings() => Dice.UpTo(0, 3) < 2;

    /// <summary>Everybody has called.</summary>
    public void playerLookAtCoin()
    {
        playAndPause(1);
        match.After(1.85f, showCommentaryUI);
        match.After(4.5f, showTossResult);
    }

    /// <summary>The coin lies on the ground.</summary>
    public void showCommentaryUI()
    {
        Stage.FilmTheCoin();
        match.After(SecondsOfTheCoin, Stage.FilmTheCaptains);
        match.commentaryUIScript.Tell($"{(tossResultStr == TossResult.UserWon ? Sides.UserClub : Sides.OpponentClub).teamName} won the toss");
    }

    public void showTossResult()
    {
        Stage.Rest();
        AskForFirstInnings();
    }

    /// <summary>Lets the player choose, or tells him what the computer has chosen.</summary>
    protected virtual void AskForFirstInnings() => match.PostTossScript.ShowMe();

    /// <summary>The player has won the toss and chosen.</summary>
    public virtual void TakeFirstInnings(bool bats)
    {
        CONTROLLER.meFirstBatting = bats ? 1 : 0;
        playerCongratsEachOther();
    }

    /// <summary>It is decided who bats.</summary>
    public void playerCongratsEachOther()
    {
        // The picture is covered from when they leave until the fielders walk out.
        match.After(match.Rules.SecondsToWalkOut + SecondsToDress / 2 - PictureWipe.CoveredAfter, () => match.Play?.Wipe.startLogoTransition());
        match.After(match.Rules.SecondsToWalkOut, () => IsOver?.Invoke());
        match.PostTossScript.HideMe();
        Stage.ShakeHands();
        Stage.HideCoin();
    }

    public void playAndPause(float speed) => Stage.SetSpeed(speed);
}
