namespace Game;

/// <summary>
/// The best of a match gets a cup of his own, and the best of a series where it ends with this match. After a final the winners get
/// theirs.
/// </summary>
public sealed partial class Ceremony
{
    private const int Final = 2;

    private const int FineScore = 11;

    private const string SeriesTitle = "Man of the series";

    /// <summary>The cup that is on show.</summary>
    private Trophy? tournamentTrophy;

    /// <summary>The presentation of a final's cup has begun.</summary>
    private bool hasCupCome;

    /// <summary>What he did, as his card tells it.</summary>
    public static string MatchFigures(int runs, int balls, int wickets) => (runs >= FineScore, wickets > 0) switch
    {
        (true, false) => $"- HAS SCORED {runs} RUNS IN {balls} BALLS.",
        (true, true) => $"- HAS SCORED {runs} RUNS & TAKEN {wickets} WICKET{(wickets == 1 ? "" : "S")}.",
        (false, true) => $"- HAS TAKEN {wickets} WICKET{(wickets == 1 ? "" : "S")}.",
        _ => "",
    };

    /// <summary>What the commentators say of him, by what he does best. Parts of a point, as a match brings them, do not count.</summary>
    public static Cue Remark(float batting, float bowling, bool isSeries)
    {
        var remark = ((int)batting, (int)bowling) switch
        {
            ( >= 65, >= 60) => CueEvent.BestAllRounder,
            ( >= 65, < 50) => CueEvent.BestBatter,
            ( < 50, >= 61) => CueEvent.BestBowler,
            _ => CueEvent.BestPlayer,
        };
        return new Cue(isSeries ? remark + 4 : remark);
    }

    /// <summary>Of the side that has won; when nobody has, of whichever was better. After it the match ends as ever.</summary>
    public void ShowManOfTheMatch()
    {
        SeriesAward.CalculateManOfTheSeries();
        var (side, place) =
            PlayerOfTheMatch.Choose(wonBy switch { "battingTeam" => CONTROLLER.BatTeamIndex, "bowlingTeam" => CONTROLLER.BowlTeamIndex, _ => -1 });
        var squad = CONTROLLER.PlayingTeamList[side].PlayerList;
        if (CONTROLLER.isSuperOver && AutoSave.ReadTiedSides() is { } sides)
        {
            // The match before counts, not the one over that has settled it.
            squad = sides[side].PlayerList;
            place = PlayerOfTheMatch.BestOf(squad);
        }
        var player = squad[Math.Max(0, place)];
        // The page after the match shows him large: his portrait is read until then.
        Photo.Of(player);
        var figures = MatchFigures(player.BatsmanList.RunsScored, player.BatsmanList.BallsPlayed, player.BowlerList.Wicket);
        scenes.Run(
            GiveAward(side, player, figures, Sides.AreWomen ? "Player of the match" : "Man of the match",
                SeriesAward.CheckManofTheSeries() ? ShowManOfTheSeries : GoOnFromAwards));
    }

    public void ShowManOfTheSeries()
    {
        var (side, place) = SeriesAward.ChoosingFinalManOfTheSeries();
        scenes.Run(GiveAward(side, CONTROLLER.TotalSquadList[side].PlayerList[place], "", SeriesTitle, GoOnFromAwards));
    }

    private void GoOnFromAwards()
    {
        if (canShowTrophyPresentation())
        {
            showTrophyPresentation();
        }
        else
        {
            showGameOverScreen();
        }
    }

    public static bool canShowTrophyPresentation() => MatchMode.Now.HasLeague && CONTROLLER.tournamentStage == Final;

    /// <summary>The winners stand round the cup, and their captain lifts it.</summary>
    public void showTrophyPresentation()
    {
        hasCupCome = true;
        if (scenes.Ground is null)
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
        match.UpdateAction(MatchAction.None);
        // The figures of the side in the field show the winners.
        match.LoadCharacterAssetScript.loadFieldersAppearance(HaveBatsmenWon ? CONTROLLER.BatTeamIndex : CONTROLLER.BowlTeamIndex);
        scenes.Run(PresentTrophy());
    }

    private IEnumerator<Wait> GiveAward(int side, PlayerInfo player, string figures, string title, Action goOn)
    {
        var club = side == CONTROLLER.BatTeamIndex ? CONTROLLER.BattingTeamIndex : CONTROLLER.BowlingTeamIndex;
        if (CONTROLLER.sndController is { } sound)
        {
            sound.delayBeforeProceeding = 0;
            sound.SwitchToCrowdAmbience(2, .03f);
            sound.PlayOneTimeCrowdAmbience(1);
        }
        Remark(player.BatsmanList.battingSkill, player.BowlerList.bowlingSkill, isSeries: title == SeriesTitle).Say();
        yield return scenes.Run(PrepareCup(Stagings.Award, Who.Guest, club, dress => dress.loadPlayerOfTheSeriesApperance(side, player)));
        match.ChampionsInfoScript.setInfo(player.PlayerName, club, $"{title} {figures}".TrimEnd());
        scenes.Stage.Play(Stagings.Award, () =>
        {
            match.ChampionsInfoScript.HideMe();
            tournamentTrophy?.Remove();
            goOn();
        });
    }

    private IEnumerator<Wait> PresentTrophy()
    {
        yield return scenes.Run(PrepareCup(Stagings.Cup, Who.Bowler, Champions, static dress => dress.DressForCup()));
        match.UpdateAction(MatchAction.Celebration);
        match.ChampionsInfoScript.ShowWinners(CONTROLLER.TeamList[Champions].teamName, Champions);
        scenes.Stage.Play(Stagings.Cup, () =>
        {
            match.ChampionsInfoScript.HideMe();
            showGameOverScreen();
        });
    }

    /// <summary>A cup in the club's colours stands there, and one more of them is dressed for it.</summary>
    private IEnumerator<Wait> PrepareCup(Staging scene, string lifter, int club, Action<LoadCharacterAssets> change)
    {
        var dress = Scene.Current.Find("LoadCharacterAssets")!.Get<LoadCharacterAssets>()!;
        change(dress);
        var isDressed = false;
        scenes.ChangingRoom.AwaitPeople(() => isDressed = true);
        yield return new Wait(Until: () => isDressed);
        var colour = ClubColours.Of(club).Main;
        tournamentTrophy?.Remove();
        tournamentTrophy = new Trophy(scene, Stagings.CupPlace, new Vector3(colour.Red, colour.Green, colour.Blue) / 255);
        var figure = Scene.Current.Find(lifter)!;
        figure.Add(new CupLift(figure.Get<Motion>()!, tournamentTrophy.Cup));
    }
}
