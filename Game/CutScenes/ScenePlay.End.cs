namespace Game;

/// <summary>The match is decided. After a final the winners get their cup.</summary>
public abstract partial class ScenePlay
{
    private const int Final = 2;

    /// <summary>Seconds for which the stands cheer the winners.</summary>
    private const float TriumphSeconds = 12;

    /// <summary>The cup of a final, as long as it is on show.</summary>
    private Trophy? tournamentTrophy;

    /// <summary>Its presentation has begun.</summary>
    private bool hasCupCome;

    /// <summary>"battingTeam" or "bowlingTeam", as they stood at the end, or "Tie".</summary>
    public string wonBy = "";

    /// <summary>By how much, such as "WON BY 24 RUNS".</summary>
    public string _status = "";

    /// <summary>The player's side has lost while it fielded, or while it batted.</summary>
    public bool BowlingLose, BattingLose;

    /// <summary>Decides who has won. It ends in the page on which the match is settled.</summary>
    public void playCelebrationAnimation()
    {
        MatchPlay.SetShadowDistance(30);
        UmpireBoard.umpireAdGO(false);
        GameModelScript.BattingInput.EnableDive(false);
        GameModelScript.PreviewScreenScript.HideMe();
        Ground?.Bowling.HideBowlingSpot();
        Decide();
        if (Ground is not null && GameModelScript.Rules.HasInterludes)
        {
            HoldCeremony();
        }
        else
        {
            GoOnFromAwards();
        }
    }

    public static bool canShowTrophyPresentation() => MatchMode.Now.HasLeague && CONTROLLER.tournamentStage == Final;

    /// <summary>The winners stand round the cup, and their captain lifts it.</summary>
    public void showTrophyPresentation()
    {
        hasCupCome = true;
        if (Ground is null)
        {
            showGameOverScreen();
            return;
        }
        if (CONTROLLER.sndController is { } sound)
        {
            sound.delayBeforeProceeding = 0;
            sound.SwitchToCrowdAmbience(2, .03f);
        }
        // No click ends it before it can be seen.
        GameModelScript.UpdateAction(MatchAction.None);
        // The figures of the side in the field show the winners.
        GameModelScript.LoadCharacterAssetScript.loadFieldersAppearance(wonBy == "battingTeam" ? CONTROLLER.BatTeamIndex : CONTROLLER.BowlTeamIndex);
        Run(PresentTrophy());
    }

    /// <summary>The winners celebrate under their result, and then one sees those who have lost.</summary>
    public void ShowWinners(Action goOn)
    {
        var haveBatted = wonBy == "battingTeam";
        var club = haveBatted ? CONTROLLER.BattingTeamIndex : CONTROLLER.BowlingTeamIndex;
        CONTROLLER.sndController?.SwitchToCrowdAmbience(2, .03f);
        GameModelScript.ChampionsInfoScript.ShowWinners(CONTROLLER.TeamList[club].teamName, club, _status);
        if (haveBatted)
        {
            DressMates();
        }
        if (Ground is { } ground)
        {
            ground.Celebrations.Cheered = (Clock.Now + TriumphSeconds, haveBatted ? CONTROLLER.BowlingTeamIndex : CONTROLLER.BattingTeamIndex);
        }
        if (!GameModelScript.isCelebFromAutoSave)
        {
            CONTROLLER.CelebrationId = ChooseWay(10);
            AutoSave.SaveNow();
        }
        Play(Stagings.Winners(haveBatted, CONTROLLER.CelebrationId), () =>
        {
            GameModelScript.ChampionsInfoScript.HideMe();
            goOn();
        });
    }

    public void showGameOverScreen()
    {
        GameModelScript.GameOverScreenScript.ShowMe();
        tournamentTrophy?.Remove();
        tournamentTrophy = null;
        hideBatsmanCutScene(2, false);
        GameModelScript.BatsmanRecordScript.HideMe();
    }

    private IEnumerator<Wait> PresentTrophy()
    {
        var club = wonBy == "battingTeam" ? CONTROLLER.BattingTeamIndex : CONTROLLER.BowlingTeamIndex;
        yield return Run(PrepareCup(Stagings.Cup, Who.Bowler, club, static dress => dress.DressForCup()));
        GameModelScript.UpdateAction(MatchAction.Celebration);
        GameModelScript.ChampionsInfoScript.ShowWinners(CONTROLLER.TeamList[club].teamName, club);
        Play(Stagings.Cup, () =>
        {
            GameModelScript.ChampionsInfoScript.HideMe();
            showGameOverScreen();
        });
    }

    /// <summary>A cup in the club's colours stands there, and one more of them is dressed for it.</summary>
    private IEnumerator<Wait> PrepareCup(Staging scene, string lifter, int club, Action<LoadCharacterAssets> change)
    {
        var dress = Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!;
        change(dress);
        string[] pictures = [GroundAssets.Wall, GroundAssets.CupLabel];
        // Seen with a cup alone: they are painted while somebody changes.
        Task.Run(() => Array.ForEach(pictures, static picture => Assets.Read<Texture>(picture)));
        var isDressed = false;
        AwaitPeople(() => isDressed = true);
        yield return new Wait(Until: () => isDressed);
        var colour = ClubColours.Of(club).Main;
        tournamentTrophy?.Remove();
        tournamentTrophy = new Trophy(scene, Stagings.CupPlace, new Vector3(colour.Red, colour.Green, colour.Blue) / 255);
        FigureOf(lifter).Add(new CupLift(MotionOf(lifter), tournamentTrophy.Cup));
    }

    private void Decide()
    {
        var isFirst = CONTROLLER.meFirstBatting != 0;
        var chased = Sides.BattingClub.currentMatchScores;
        var (user, opponent) = Sides.UserBats ? (chased, CONTROLLER.TargetToChase - 1) : (CONTROLLER.TargetToChase - 1, chased);
        (wonBy, _status) = ("Tie", "");
        if (user == opponent && !CONTROLLER.isSuperOver)
        {
            return;
        }
        var hasWon = CONTROLLER.isSuperOver ? SuperOverDecision.Winner == CONTROLLER.myTeamIndex : user > opponent;
        wonBy = hasWon == isFirst ? "bowlingTeam" : "battingTeam";
        (BowlingLose, BattingLose) = (!hasWon && isFirst, !hasWon && !isFirst);
        var (margin, unit) = wonBy == "bowlingTeam"
            ? (Math.Abs(user - opponent), "RUN")
            : (CONTROLLER.totalWickets - Sides.BattingClub.currentMatchWickets, "WICKET");
        _status = CONTROLLER.isSuperOver ? "WON VIA SUPER OVER!" : $"WON BY {margin} {unit}{(margin == 1 ? "" : "S")}";
        if (hasWon)
        {
            CONTROLLER.sndController?.PlayOneTimeCrowdAmbience(1);
        }
    }
}
