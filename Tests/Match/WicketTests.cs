/*
 * Checks what follows a wicket: which batsman takes which end, what the card says, and which pages
 * and captions show until play goes on. The first two tests are plain calls on values. The others
 * play a slow trial in which every ball bowls somebody out, stop it at a certain moment, and look
 * at the static MatchTrial.Match.
 */
namespace Tests;

public sealed class WicketTests
{
    /// <summary>
    /// Three different numbers, so a mix-up of the batsmen cannot go unseen.
    /// </summary>
    private const int Striker = 3, Partner = 5, New = 6;

    /// <summary>
    /// In a run out the catcher's value settles the end: with 1 the man left in faces and the new
    /// one waits, with 0 it is the other way round, whoever of the two is out. For a catch it is
    /// strikerAt: 1 lets the new man face, 0 the partner. When bowled, the new man faces even at 0.
    /// </summary>
    [Theory]
    [InlineData(WicketType.RunOut, Striker, 1, 1, Partner, New)]
    [InlineData(WicketType.RunOut, Partner, 1, 1, Striker, New)]
    [InlineData(WicketType.RunOut, Striker, 0, 1, New, Partner)]
    [InlineData(WicketType.RunOut, Partner, 0, 1, New, Striker)]
    [InlineData(WicketType.Caught, Striker, 4, 1, New, Partner)]
    [InlineData(WicketType.Caught, Striker, 4, 0, Partner, New)]
    [InlineData(WicketType.Bowled, Striker, 4, 0, New, Partner)]
    public void The_new_batsman_takes_the_end_that_is_free(int type, int dismissed, int catcher, float strikerAt, int faces, int waits)
    {
        var ball = new ScoredBall(true, true, 0, 0, Striker, true, type, 7, catcher, dismissed, false);

        Assert.Equal(new Ends(faces, waits), new Ends(Striker, Partner).After(ball, New, strikerAt));
    }

    /// <summary>
    /// A part with nothing to tell is a single blank, not an empty text. A run out names no bowler.
    /// </summary>
    [Theory]
    [InlineData(WicketType.Bowled, null, " ", "b BO")]
    [InlineData(WicketType.Lbw, null, "lbw ", "b BO")]
    [InlineData(WicketType.Caught, null, "c FI", "b BO")]
    [InlineData(WicketType.RunOut, null, "run out (FI)", " ")]
    [InlineData(WicketType.RunOut, "KE", "run out (FI / KE)", " ")]
    [InlineData(WicketType.CaughtBehind, null, "c KE", "b BO")]
    [InlineData(WicketType.Stumped, null, "st KE", "b BO")]
    public void The_card_tells_how_he_was_out(int type, string? thrownTo, string first, string second) =>
        Assert.Equal(new Dismissal(first, second), Dismissal.Of(type, "BO", "KE", "FI", thrownTo));

    /// <summary>Where the wicket is not shown again, it must not flash up for one picture.</summary>
    [Fact]
    public void The_score_strip_stays_away_until_the_new_batsman_plays()
    {
        using var trial = new MatchTrial(seed: 1, next: () => PlayedBall.Out(WicketType.Bowled)) { IsSlow = true };
        CONTROLLER.ActionReplayToggle = 0;
        // Waits until the strip has gone first, or the next wait could end at once with the strip
        // still there from before the wicket.
        Assert.True(trial.PlayUntil(() => MatchTrial.Match is { Wickets.IsWicketBall: true, ScoreBoardScript.Owner.On: false }));

        Assert.True(trial.PlayUntil(() => MatchTrial.Match.ScoreBoardScript.Owner.On));

        Assert.False(MatchTrial.Match.Wickets.IsWicketBall);
    }

    /// <summary>A tap ends each of the two scenes; the word for it must not go out between them.</summary>
    [Fact]
    public void While_batsmen_change_the_player_is_told_all_along_that_he_may_go_on()
    {
        using var trial = new MatchTrial(seed: 1, next: () => PlayedBall.Out(WicketType.Bowled)) { IsSlow = true };
        Assert.True(trial.PlayUntil(() => MatchTrial.Match.action == MatchAction.BatsmanInfo));
        var told = "";
        Assert.True(trial.PlayUntil(() =>
        {
            var match = MatchTrial.Match;
            // One letter for each look: T for a card with the caption, a dot for a card without
            // it, a blank for no card. So ".TT TT" passes, while "TT.T" means that the caption
            // went out under a card.
            told += match.BatsmanInfoScript.Owner.Visible || match.BatsmanRecordScript.Owner.Visible ? match.Caption.SkipText.Value.Length > 0 ? 'T' : '.' : ' ';
            return match.action == MatchAction.NextBall;
        }));
        // It is there one step after the card.
        Assert.DoesNotContain("T.", told);
    }

    /// <summary>Between his walk and a chart, or another scene, the pitch must not flash up for one picture.</summary>
    [Fact]
    public void Play_goes_on_in_the_moment_in_which_the_new_batsman_is_in()
    {
        using var trial = new MatchTrial(seed: 1, next: () => PlayedBall.Out(WicketType.Bowled)) { IsSlow = true };
        Assert.True(trial.PlayUntil(() => MatchTrial.Match.action == MatchAction.BatsmanRecord));

        // Called directly, with no step before the assertion, so the action has to change within
        // the call itself.
        MatchTrial.Match.Wickets.BatsmanEntryView();

        Assert.Equal(MatchAction.NextBall, MatchTrial.Match.action);
    }
}
