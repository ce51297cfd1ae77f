/*
 * Leaves matches at awkward moments and checks that they go on as if nobody had left. A first
 * MatchTrial or Host plays and is disposed; a second one on the same temporary folder takes up the
 * record that the first has left there. The balls come from a list or a function of the test, so
 * both parts can be given the same play. Some tests resume through MatchTrial, others set
 * CONTROLLER.GameStartsFromSave and run the ground scene in a bare host to see its pages. The
 * folder is deleted after each test.
 */
using System.Text.RegularExpressions;

namespace Tests;

public sealed class ResumeTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tarvo").FullName;

    /// <summary>Two overs that end level and go to a super over, and five that do not.</summary>
    [Theory]
    [InlineData(192)]
    [InlineData(7)]
    public void A_match_left_after_any_ball_ends_with_the_same_card(int dice)
    {
        PlayedBall[] balls;
        using (new Host("", seed: dice, window: false))
        {
            // Drawn once and beforehand, inside a host of the given seed, so that every replay
            // below meets the same balls.
            balls = [.. Enumerable.Range(0, 200).Select(_ => PlayedBall.Random())];
        }
        string card;
        int count;
        using (var match = Play(start: 0))
        {
            Assert.True(match.PlayUntil(), string.Join('\n', match.Faults));
            (card, count) = (MatchCard.Write(), match.Balls);
        }

        // Each round plays the match afresh up to one ball further, leaves it there and compares
        // the card at the end with that of the unbroken match.
        for (var left = 1; left < count; left++)
        {
            int played;
            using (var match = Play(start: 0))
            {
                match.PlayUntil(() => match.Balls == left);
                // Zero to eight steps more, so that the match is left at different moments after a
                // ball and not just at one.
                match.Wait(left % 9);
                // Read again after waiting, because another ball may have been bowled meanwhile;
                // the rest must go on with the one after it.
                played = match.Balls;
                // If the match ended while waiting, there is nothing to resume and no record may
                // be left.
                if (MatchTrial.IsOver)
                {
                    Assert.False(AutoSave.HasMatch);
                    continue;
                }
            }
            using var rest = Play(played, resumes: true);
            Assert.True(rest.PlayUntil(), $"left after ball {played}: {string.Join('\n', rest.Faults)}");
            // Both texts begin with the same words, so that a failure tells at which ball and step
            // it happened.
            Assert.Equal($"left after {left} and {left % 9} steps\n{card}", $"left after {left} and {left % 9} steps\n{MatchCard.Write()}");
            Assert.All(CONTROLLER.PlayingTeamList, side => Assert.Equal("yes", side.inningsPlayed));
        }

        // Every call has its own start, which the lambda counts up, so a resumed match goes on at
        // the ball it is given. The seeds also choose the length: 192 % 2 = 0 stands for two overs
        // and 7 % 2 = 1 for five.
        MatchTrial Play(int start, bool resumes = false) => new(seed: 5, overs: dice % 2, () => balls[start++], folder, resumes) { HasFixedBowlers = true };
    }

    /// <summary>His fifty is celebrated some seconds after the boundary; whoever leaves before that has bowled the over all the same.</summary>
    [Fact]
    public void An_over_that_ends_with_a_boundary_to_fifty_has_no_seventh_ball()
    {
        // The first batsman makes 5 * 6 + 3 = 33 and keeps the strike, as the three runs and the
        // end of the over both change ends. Then 6 + 6 + 2 bring him to 47, and the four off the
        // twelfth ball to 51.
        int[] runs = [6, 6, 6, 6, 6, 3, 6, 6, 2, 0, 0, 4];
        PlayedBall[] balls = [.. runs.Select(each => each < 4 ? PlayedBall.Hit(each) : PlayedBall.Boundary(each)), .. Enumerable.Repeat(PlayedBall.Hit(1), 60)];
        string Play(int start, bool resumes, int until)
        {
            using var match = new MatchTrial(seed: 5, overs: 1, () => balls[start++], folder, resumes) { HasFixedBowlers = true };
            match.PlayUntil(() => match.Balls == until || MatchTrial.IsOver);
            return MatchCard.Write();
        }

        var card = Play(start: 0, resumes: false, until: -1);
        // Only the record that this leaves on the disk matters, not its card.
        Play(start: 0, resumes: false, until: runs.Length);

        Assert.Equal(card, Play(runs.Length, resumes: true, until: -1));
    }

    /// <summary>The last man is run out off a no-ball, and the player leaves before the next ball.</summary>
    [Fact]
    public void No_free_hit_is_left_for_the_other_side()
    {
        // Nine bowled and one run out make ten wickets, so the innings ends on the very no-ball
        // that would earn a free hit.
        var balls = new Queue<PlayedBall>([.. Enumerable.Repeat(PlayedBall.Out(WicketType.Bowled), 9), PlayedBall.NoBall() with { Wicket = WicketType.RunOut }]);
        using (var match = new MatchTrial(seed: 1, next: balls.Dequeue, dataFolder: folder))
        {
            match.PlayUntil(() => balls.Count == 0);
        }
        // Begins as true, so that the test also fails if no ball is ever asked for.
        var isFree = true;
        using var rest = new MatchTrial(seed: 1, dataFolder: folder, resumes: true, next: () =>
        {
            isFree = CONTROLLER.isFreeHitBall;
            return PlayedBall.Hit(0);
        });

        rest.PlayUntil(() => rest.Balls == 1);

        Assert.False(isFree);
    }

    /// <summary>No scene passes the time behind the loading page, and no ball is bowled before he looks.</summary>
    [Fact]
    public void Who_left_between_two_overs_is_counted_down_to_play()
    {
        using (var match = new MatchTrial(seed: 5, overs: 1, static () => PlayedBall.Hit(1), folder))
        {
            // Six balls are bowled and the next over has not begun, at a moment when the game can
            // be paused.
            match.PlayUntil(static () => Sides.BattingClub.currentMatchBalls == 6 && CONTROLLER.CurrentBall < 0 && MatchTrial.Match.Pause.CanPauseGame);
        }
        CONTROLLER.GameStartsFromSave = true;
        using var host = new Host(folder, seed: 1, window: false, ("Ground", static () => new EventfulGround()));
        // One step is run before the first look, because the loading page is put up only by the
        // scene.
        do
        {
            host.RunSteps(1);
        }
        while (CONTROLLER.isLoadingpage);
        host.RunSteps(2);

        Assert.True(MatchTrial.Match.ResumeGameScript.Owner.On);
    }

    /// <summary>The next in the order stood there, and the bowler ran in.</summary>
    [Fact]
    public void Who_left_after_a_wicket_of_his_side_is_asked_who_comes_in()
    {
        using (var match = new MatchTrial(seed: 5, overs: 1, static () => PlayedBall.Out(WicketType.Bowled), folder))
        {
            match.PlayUntil(static () => Sides.UserBats && Sides.BattingClub.currentMatchWickets == 2);
        }
        CONTROLLER.GameStartsFromSave = true;
        using var host = new Host(folder, seed: 1, window: false, ("Ground", static () => new GroundScene()));
        host.RunSteps(200);
        var page = MatchTrial.Match.BatsmanSelectionScript;
        Assert.True(page.Owner.On);

        // The man is kept and not his row, so the check holds whatever index he has when he comes
        // in.
        var chosen = Sides.Batting.PlayerList[7];
        page.rows[7].Press();
        page.NavigateToNextPage();
        host.RunSteps(1500);
        Assert.Equal((chosen, MatchAction.Batting), (Sides.Batting.PlayerList[CONTROLLER.StrikerIndex], MatchTrial.Match.action));
    }

    /// <summary>He is seen warming up, and after a kill somebody else would bowl.</summary>
    [Fact]
    public void The_bowler_of_a_new_over_is_kept_before_his_first_ball()
    {
        using (var match = new MatchTrial(seed: 5, overs: 1, static () => PlayedBall.Hit(1), folder))
        {
            match.PlayUntil(static () => Sides.BattingClub.currentMatchBalls == 6);
        }
        // The static index outlives the match and tells who bowled the over before.
        var last = CONTROLLER.CurrentBowlerIndex;
        CONTROLLER.GameStartsFromSave = true;
        using var host = new Host(folder, seed: 1, window: false, ("Ground", static () => new EventfulGround()));
        // The questions of the match are answered on the way until a scene has been shown between
        // the overs. After 2000 steps the loop gives up, and the checks below decide.
        for (var step = 0; step < 2000 && Scene.Current.Find("CutScenes")?.Get<ScenePlay>() is not { HadInterlude: true }; step++)
        {
            host.RunSteps(1);
            if (!CONTROLLER.isLoadingpage)
            {
                Choosing.Answer(MatchTrial.Match);
            }
        }

        Assert.NotEqual(last, CONTROLLER.CurrentBowlerIndex);
        // Leaving now must find the new bowler in the record, although he has not bowled a ball.
        Assert.Contains($"<cbi>{CONTROLLER.CurrentBowlerIndex}</cbi>", AutoSave.ReadFile());
    }

    /// <summary>
    /// Puts the eager director into the ground, so that the scene the test waits for does not hang
    /// on chance.
    /// </summary>
    private sealed class EventfulGround : GroundScene
    {
        protected override ScenePlay MakeDirector() => new EagerDirector();
    }

    /// <summary>Whatever may be shown now and then is.</summary>
    private sealed class EagerDirector : ScenePlay
    {
        public override int ChooseWay(int count) => 0;
    }

    /// <summary>Every number of the record in turn becomes one that no match can have.</summary>
    [Theory]
    [InlineData("-7")]
    [InlineData("20")]
    [InlineData("99999")]
    public void An_impossible_number_is_refused_or_does_no_harm(string number)
    {
        string text;
        using (var match = new MatchTrial(seed: 4, dataFolder: folder))
        {
            match.PlayUntil(() => match.Balls == 15);
            AutoSave.SaveNow();
            text = AutoSave.ReadFile();
        }
        // Finds each whole number that fills an element, before the list of players; the
        // look-behind keeps the element's name for the message. Numbers in attributes are not
        // touched.
        foreach (Match value in Regex.Matches(text[..text.IndexOf("<players>", StringComparison.Ordinal)], @"(?<=<(\w+)>)-?\d+(?=</\1>)"))
        {
            using (new Host(folder, seed: 1, window: false))
            {
                // Replaced by position, so that equal numbers elsewhere in the record stay as they
                // are.
                AutoSave.WriteFile($"{text[..value.Index]}{number}{text[(value.Index + value.Length)..]}");
                // Refusing the record is a good answer. If it is taken, the match must play on
                // without faults for seven balls or to its end.
                if (!AutoSave.LoadGame())
                {
                    continue;
                }
            }
            using var match = new MatchTrial(seed: 4, dataFolder: folder, resumes: true);
            Assert.True(match.PlayUntil(() => match.Balls == 7 || MatchTrial.IsOver), $"{value.Groups[1].Value} {number}: {string.Join('\n', match.Faults)}");
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
