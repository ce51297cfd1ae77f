/*
 * Follows the end of a match: the text on the winner's card, the commentators' remark, the
 * celebration, the handshake and the award of a series. The first two are plain calls of Ceremony.
 * The staged tests step a HeadlessMatch once, park the ground, set the result on the director's
 * Ceremony and start a scene. They then let the match run until the director's stage shows what
 * they wait for. SeriesAward is fed through the shared squads and series counters.
 */
namespace Tests;

/// <summary>Who gets a cup after a match, and what his card says.</summary>
public sealed class AwardTests : IDisposable
{
    private readonly HeadlessMatch match = new();

    public void Dispose() => match.Dispose();

    /// <summary>
    /// Ten runs earn no mention and eleven do. The balls are named only where there is no wicket to
    /// tell of, and a single wicket is written without the S.
    /// </summary>
    [Theory]
    [InlineData(10, 0, "")]
    [InlineData(11, 0, "- HAS SCORED 11 RUNS IN 9 BALLS.")]
    [InlineData(11, 1, "- HAS SCORED 11 RUNS & TAKEN 1 WICKET.")]
    [InlineData(10, 2, "- HAS TAKEN 2 WICKETS.")]
    public void A_card_tells_what_he_did(int runs, int wickets, string text) => Assert.Equal(text, Ceremony.MatchFigures(runs, 9, wickets));

    /// <summary>
    /// A bowling value of 60 is enough beside good batting for an all-rounder, but not for a best
    /// bowler, where 61 is. Batter and bowler also need the other value to be below 50: 65 with
    /// 59.9 is neither, so the general remark is made.
    /// </summary>
    [Theory]
    [InlineData(65, 60, false, CueEvent.BestAllRounder)]
    [InlineData(65, 49, false, CueEvent.BestBatter)]
    [InlineData(65, 59.9f, false, CueEvent.BestPlayer)]
    [InlineData(50, 90, false, CueEvent.BestPlayer)]
    [InlineData(49.9f, 61, true, CueEvent.BestBowlerOfSeries)]
    [InlineData(49, 60, true, CueEvent.BestPlayerOfSeries)]
    public void The_commentators_say_what_he_does_best(float batting, float bowling, bool isSeries, CueEvent told) =>
        Assert.Equal(new Cue(told), Ceremony.Remark(batting, bowling, isSeries));

    /// <summary>The card goes when the match goes on, however the scene ends.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_winners_celebrate_under_their_result(bool clicks)
    {
        match.Step();
        match.Ground.Park();
        var director = Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!;
        var (card, ends) = (match.Ground.GameModelScript.ChampionsInfoScript, 0);
        (director.Ceremony.wonBy, director.Ceremony._status) = (clicks ? "battingTeam" : "bowlingTeam", "WON BY 2 RUNS");
        director.Ceremony.ShowWinners(() => ends++);
        match.Wait(1);
        Assert.True(card.Owner.On);
        if (clicks)
        {
            // Cuts the scene short as a click would; in the other case it runs to its own end.
            director.Stage.EndStaging();
        }
        // The callback has to come in both cases, since the match goes on from there.
        match.PlayUntil(() => ends > 0);
        Assert.Equal((false, null), (card.Owner.On, director.Stage.Running));
    }

    [Theory]
    [InlineData("battingTeam", false, true)]
    [InlineData("bowlingTeam", true, false)]
    [InlineData("Tie", true, true)]
    public void Who_has_won_smiles_as_hands_are_shaken(string wonBy, bool fielderSmiles, bool batsmanSmiles)
    {
        match.Step();
        match.Ground.Park();
        var director = Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!;
        director.Ceremony.wonBy = wonBy;
        director.Ceremony.showTeamHandShake();
        match.Wait(1);
        // The captain stands for the fielding side and the striker for the batting side. After a
        // tie both smile.
        Assert.Equal((fielderSmiles, batsmanSmiles), (Smiles(Who.Captain), Smiles(Who.Striker)));

        // A mood that is set at all counts as a smile; null is the plain face.
        static bool Smiles(string who) => Scene.Current.Find(who)!.Get<Motion>()!.Player.Mood is not null;
    }

    /// <summary>Points are kept from match to match; the opponents count in a series of two sides.</summary>
    [Fact]
    public void A_series_is_won_over_all_its_matches()
    {
        (CONTROLLER.tournamentType, CONTROLLER.CurrentODIMatch, CONTROLLER.TotalODIMatch) = ("odiseries", 1, 3);
        // A new list with the same two sides, so changes to a player are seen through both lists.
        CONTROLLER.TotalSquadList = [.. CONTROLLER.PlayingTeamList];
        SeriesAward.CalculateManOfTheSeries();
        // Nobody has done anything yet, so the choice falls back to side 0, player 0. Match 1 of 3
        // does not close the series.
        Assert.Equal(((0, 0), false), (SeriesAward.ChoosingFinalManOfTheSeries(), SeriesAward.CheckManofTheSeries()));

        CONTROLLER.TotalSquadList[0].PlayerList[4].BatsmanList.RunsScored = 40;
        CONTROLLER.TotalSquadList[1].PlayerList[7].BowlerList.Wicket = 2;
        SeriesAward.CalculateManOfTheSeries();
        // The pair is side and player: 40 runs outweigh the two wickets of player 7 on the other
        // side.
        Assert.Equal((0, 4), SeriesAward.ChoosingFinalManOfTheSeries());

        CONTROLLER.TotalSquadList[0].PlayerList[4].BatsmanList.RunsScored = 0;
        (CONTROLLER.ManOfTheSeriesArray, CONTROLLER.CurrentODIMatch) = ([], 2);
        // The kept points were emptied and the runs taken back, so the wickets alone count now.
        // Matches are counted from zero, which makes 2 the last of three.
        SeriesAward.CalculateManOfTheSeries();
        Assert.Equal(((1, 7), true), (SeriesAward.ChoosingFinalManOfTheSeries(), SeriesAward.CheckManofTheSeries()));
    }

    /// <summary>One ceremony follows the other, and the match ends on its last page.</summary>
    [Fact]
    public void A_match_that_closes_a_series_has_two_ceremonies()
    {
        match.Step();
        match.Ground.Park();
        (CONTROLLER.tournamentType, CONTROLLER.T20TournamentStage) = ("twenty20", 3);
        CONTROLLER.TotalSquadList = [.. CONTROLLER.PlayingTeamList];
        var director = Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!;
        CONTROLLER.CelebrationId = 7;
        director.Ceremony.showTeamHandShake();
        Assert.Equal(("TS_02", "TS_02_Cam02"), (director.Stage.Running!.Name, director.Stage.Running.Takes.Single().Name));
        for (var ceremony = 0; ceremony < 2; ceremony++)
        {
            // Waiting for the award and then for an empty stage, twice over, keeps one ceremony
            // from being counted as two.
            match.PlayUntil(() => director.Stage.Running == Stagings.Award);
            match.PlayUntil(() => director.Stage.Running is null);
        }
        Assert.True(match.Ground.GameModelScript.GameOverScreenScript.Owner.On);
    }
}
