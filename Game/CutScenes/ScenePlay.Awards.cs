namespace Game;

/// <summary>The best of a match gets a cup of his own, and the best of a series where it ends with this match.</summary>
public abstract partial class ScenePlay
{
    private const int FineScore = 11;

    private const string SeriesTitle = "Man of the series";

    /// <summary>What he did, as his card tells it.</summary>
    public static string MatchFigures(int runs, int balls, int wickets) => (runs >= FineScore, wickets > 0) switch
    {
        (true, false) => $"- HAS SCORED {runs} RUNS IN {balls} BALLS.",
        (true, true) => $"- HAS SCORED {runs} RUNS & TAKEN {wickets} WICKET{(wickets == 1 ? "" : "S")}.",
        (false, true) => $"- HAS TAKEN {wickets} WICKET{(wickets == 1 ? "" : "S")}.",
        _ => "",
    };

    /// <summary>What the commentators say of him, by what he does best.</summary>
    public static Cue Remark(float batting, float bowling, bool isSeries)
    {
        var remark = (batting > 64, bowling) switch
        {
            (true, > 59) => CueEvent.BestAllRounder,
            (true, < 50) => CueEvent.BestBatter,
            (false, >= 61) when batting <= 49 => CueEvent.BestBowler,
            _ => CueEvent.BestPlayer,
        };
        return new Cue(isSeries ? remark + 4 : remark);
    }

    /// <summary>Both sides shake hands, in one of two ways like the celebration before it, and then the best of them gets his cup.</summary>
    public void showTeamHandShake()
    {
        var way = CONTROLLER.CelebrationId;
        var scene = Stagings.Of(way < 5 ? "TS_01" : "TS_02");
        Play(scene with { Takes = [scene.Takes[way is < 2 or 5 or 6 ? 0 : 1]] }, ShowManOfTheMatch);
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
        Run(
            GiveAward(side, player, figures, Sides.AreWomen ? "Player of the match" : "Man of the match",
                SeriesAward.CheckManofTheSeries() ? ShowManOfTheSeries : GoOnFromAwards));
    }

    public void ShowManOfTheSeries()
    {
        var (side, place) = SeriesAward.ChoosingFinalManOfTheSeries();
        Run(GiveAward(side, CONTROLLER.TotalSquadList[side].PlayerList[place], "", SeriesTitle, GoOnFromAwards));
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
        yield return Run(PrepareCup(Stagings.Award, Who.Guest, club, dress => dress.loadPlayerOfTheSeriesApperance(side, player)));
        GameModelScript.ChampionsInfoScript.setInfo(player.PlayerName, club, $"{title} {figures}".TrimEnd());
        Play(Stagings.Award, () =>
        {
            GameModelScript.ChampionsInfoScript.HideMe();
            tournamentTrophy?.Remove();
            goOn();
        });
    }
}
