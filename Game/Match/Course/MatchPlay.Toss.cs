namespace Game;

/// <summary>The captains toss, and the fielders walk out.</summary>
public abstract partial class MatchPlay
{
    /// <summary>The coin is not quite fair: so many tosses of a hundred fall on heads.</summary>
    private const int HeadsOfHundred = 51;

    /// <summary>For which the coin is shown on the grass.</summary>
    private const float SecondsOfTheCoin = 1.1f;

    /// <summary>Between the toss and the fielders' walk out, in which nobody is seen and all change their clothes.</summary>
    public const float SecondsToDress = .24f;

    /// <summary>What was called.</summary>
    public string coinResult = "";

    /// <summary>How the toss went; see <see cref="TossResult"/>.</summary>
    public string tossResultStr = "";

    private TossStage? toss;

    private TossStage Toss => toss ??= new TossStage();

    /// <summary>The captains have been introduced: both elevens follow, over a look at the ground.</summary>
    public void ShowSquads()
    {
        Toss.EndIntroduction();
        squadScript.ShowMe();
        IntroScript.initGameIntro();
    }

    /// <summary>The ground has been shown: now the toss, where there is one.</summary>
    public virtual void groundIntroCompleted()
    {
        SetShadowDistance(20);
        if (CONTROLLER.skipToss || !Rules.HasOpening)
        {
            Ground.DestroyFielder11();
            afterTossScreen();
            return;
        }
        action = MatchAction.Toss;
        if (CONTROLLER.currentInnings == 1)
        {
            afterTossScreen();
            return;
        }
        (CONTROLLER.meFirstBatting, CONTROLLER.BatTeamIndex, CONTROLLER.BowlTeamIndex) = (1, 0, 1);
        Toss.Gather();
        LoadCharacterAssetScript.loadCaptainsAppearance(ChooseWhoTosses());
        After(.01f, tossTheCoin);
    }

    public void tossTheCoin()
    {
        OnToss();
        new Cue(CueEvent.Toss, .01f).Say();
        Toss.Play();
        After(.75f, coinUp);
    }

    /// <summary>The side whose captain has the coin: the player's.</summary>
    protected virtual int ChooseWhoTosses() => 0;

    /// <summary>The captains stand in the middle.</summary>
    protected virtual void OnToss() => TossPanelBanner.ShowMe();

    public void coinUp()
    {
        playAndPause(0);
        AskForCall();
    }

    /// <summary>Lets the player call.</summary>
    protected virtual void AskForCall() => PreTossScript.ShowMe();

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
        PreTossScript.HideMe();
        Toss.Fall(onTails: coin == PreTossPageBase.Tails);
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
        After(1.85f, showCommentaryUI);
        After(4.5f, showTossResult);
    }

    /// <summary>The coin lies on the ground.</summary>
    public void showCommentaryUI()
    {
        Toss.FilmTheCoin();
        After(SecondsOfTheCoin, Toss.FilmTheCaptains);
        commentaryUIScript.Tell($"{(tossResultStr == TossResult.UserWon ? Sides.UserClub : Sides.OpponentClub).teamName} won the toss");
    }

    public void showTossResult()
    {
        Toss.Rest();
        AskForFirstInnings();
    }

    /// <summary>Lets the player choose, or tells him what the computer has chosen.</summary>
    protected virtual void AskForFirstInnings() => PostTossScript.ShowMe();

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
        After(Rules.SecondsToWalkOut + SecondsToDress / 2 - Ground.transitionTime, Ground.startLogoTransition);
        After(Rules.SecondsToWalkOut, afterTossScreen);
        PostTossScript.HideMe();
        Toss.ShakeHands();
        Toss.HideCoin();
    }

    public void playAndPause(float speed) => Toss.SetSpeed(speed);

    public void afterTossScreen()
    {
        SetTeamIndex();
        LoadCharacterAssetScript.loadFieldersAppearance(CONTROLLER.BowlTeamIndex);
        DressOpeners();
        if (CONTROLLER.currentInnings == 1)
        {
            IntroScript.skipIntro2();
        }
        else
        {
            toss?.Leave();
            Ground.DestroyFielder11();
            Ground.resetUmpirePosAfterToss();
            WalkOut();
        }
        SetFieldForMinimalOvers();
    }

    public void cutsceneFielderEntry() => Ground.activateCutSceneGO(true);

    /// <summary>The first look at the ground is over.</summary>
    public virtual void playReverseMatchInfo()
    {
        if (CONTROLLER.currentInnings == 0)
        {
            squadScript.HideMe();
            afterEffect();
        }
    }

    /// <summary>The fielders walk out.</summary>
    protected virtual void WalkOut()
    {
        Run(CutScenesScript.placeFielders());
        Run(CutScenesScript.FieldersEntry());
        cutsceneFielderEntry();
        commentaryUIScript.Tell($"{Sides.BattingClub.teamName} bat first");
    }
}
