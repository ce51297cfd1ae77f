namespace Game;

/// <summary>After the last ball: the winners and the others, hands that are shaken, and a cup for the best. Then comes the result.</summary>
public sealed partial class Ceremony(ScenePlay scenes, MatchPlay match)
{
    /// <summary>Seconds for which the stands cheer the winners.</summary>
    private const float TriumphSeconds = 12;

    /// <summary>"battingTeam" or "bowlingTeam", as they stood at the end, or "Tie".</summary>
    public string wonBy = "";

    /// <summary>By how much, such as "WON BY 24 RUNS".</summary>
    public string _status = "";

    /// <summary>The player's side has lost while it fielded, or while it batted.</summary>
    public bool BowlingLose, BattingLose;

    /// <summary>The club that has won, if one has.</summary>
    public int? Winners => HaveBatsmenWon || wonBy == "bowlingTeam" ? Champions : null;

    private bool HaveBatsmenWon => wonBy == "battingTeam";

    /// <summary>The club that is honoured: the side in the field, where nobody has won.</summary>
    private int Champions => HaveBatsmenWon ? CONTROLLER.BattingTeamIndex : CONTROLLER.BowlingTeamIndex;

    /// <summary>Decides who has won. It ends by itself or by <see cref="End"/>, and the match closes with its result.</summary>
    public void Begin()
    {
        Decide();
        if (scenes.Ground is null || !match.Rules.HasInterludes)
        {
            GoOnFromAwards();
        }
        else if (wonBy == "Tie")
        {
            DressMates();
            scenes.Stage.Play(Stagings.Of("GatherFielders"), showTeamHandShake);
            match.commentaryUIScript.Tell("Match tied");
        }
        else
        {
            ShowWinners(showTeamHandShake);
        }
    }

    /// <summary>From any of its scenes to the result; after a final, first to the cup.</summary>
    public void End()
    {
        match.ChampionsInfoScript.HideMe();
        match.commentaryUIScript.Owner.On = false;
        if (hasCupCome)
        {
            showGameOverScreen();
        }
        else
        {
            GoOnFromAwards();
        }
    }

    /// <summary>The winners celebrate under their result, and then one sees those who have lost.</summary>
    public void ShowWinners(Action goOn)
    {
        CONTROLLER.sndController?.SwitchToCrowdAmbience(2, .03f);
        match.ChampionsInfoScript.ShowWinners(CONTROLLER.TeamList[Champions].teamName, Champions, _status);
        if (HaveBatsmenWon)
        {
            DressMates();
        }
        scenes.Ground?.Celebrations.Cheer(TriumphSeconds, HaveBatsmenWon ? CONTROLLER.BowlingTeamIndex : CONTROLLER.BattingTeamIndex);
        if (!match.isCelebFromAutoSave)
        {
            CONTROLLER.CelebrationId = scenes.ChooseWay(10);
            AutoSave.SaveNow();
        }
        scenes.Stage.Play(Stagings.Winners(HaveBatsmenWon, CONTROLLER.CelebrationId), () =>
        {
            match.ChampionsInfoScript.HideMe();
            goOn();
        });
    }

    /// <summary>The picture goes on from the winners to the others.</summary>
    public void TurnToLosers()
    {
        match.ChampionsInfoScript.HideMe();
        DressMates();
    }

    /// <summary>Both sides shake hands, in one of two ways like the celebration before it, and then the best of them gets his cup.</summary>
    public void showTeamHandShake()
    {
        var way = CONTROLLER.CelebrationId;
        var scene = Stagings.Of(way < 5 ? "TS_01" : "TS_02");
        scenes.Stage.Play(scene with { Takes = [scene.Takes[way is < 2 or 5 or 6 ? 0 : 1]] }, ShowManOfTheMatch);
    }

    public void showGameOverScreen()
    {
        match.CloseMatch();
        tournamentTrophy?.Remove();
        tournamentTrophy = null;
        scenes.Stage.hideBatsmanCutScene(2, false);
        match.BatsmanRecordScript.HideMe();
    }

    /// <summary>Both sides meet after the match, and there are figures for two batsmen only.</summary>
    private void DressMates() => match.LoadCharacterAssetScript.DressMates(Stagings.Mates);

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
