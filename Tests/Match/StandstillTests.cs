/*
 * Lets a match or its ground fail on purpose and checks that the player can still go on. Nested
 * subclasses of the game model and the ground scene throw at a chosen point, while the rest of
 * their work is left to the base class. The tests run them in a host or a match trial until play
 * has passed that point, then look at the scene, the log, the innings or the saved game. The two
 * models that cannot save throw once only, but the torn match and the broken scene throw again
 * whenever the same point is reached.
 */
namespace Tests;

public sealed class StandstillTests
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so this static switch is off before every one
    /// of them, whatever ran earlier.
    /// </summary>
    public StandstillTests() => Log.Strict = false;

    /// <summary>The player must never wait for ever.</summary>
    [Fact]
    public void A_match_that_a_fault_has_stopped_is_left_and_can_be_gone_on_with()
    {
        QuickMatch.Enter();
        (CONTROLLER.skipToss, CONTROLLER.meFirstBatting) = (true, 1);
        using var host = new Host("", seed: 1, window: false, ("Ground", () => new TornScene()), ("MainMenu", () => new MenuScene()));
        PlayerData.Place(Scene.Current);
        new SceneObject("Player", Scene.Current.Root).Add(new SteadyPlayer());

        // The menu is looked for after every 60 steps, and after 200 rounds, or 12000 steps, the
        // loop gives up and leaves it to the next assertion to fail.
        for (var second = 0; second < 200 && !Scene.Plays("MainMenu"); second++)
        {
            host.RunSteps(60);
        }

        Assert.True(Scene.Plays("MainMenu"));
        Assert.Contains(Log.Lines, line => line.StartsWith("A match stood still", StringComparison.Ordinal));
        QuickMatch.Enter();
        // The match is entered afresh first, so the three balls counted below have to come from
        // what was saved before the fourth was refused.
        Assert.True(AutoSave.LoadGame());
        Assert.Equal(TornMatch.Balls, Sides.BattingClub.currentMatchBalls);
    }

    /// <summary>Nobody sees that it was not saved: the next ball is.</summary>
    [Theory]
    [InlineData("run")]
    [InlineData("four")]
    [InlineData("wicket")]
    public void A_match_goes_on_after_a_ball_that_could_not_be_saved(string ball)
    {
        // The same ball is handed out each time, so in the last case every ball of the trial takes
        // a wicket.
        var next = ball switch { "run" => PlayedBall.Hit(1), "four" => PlayedBall.Boundary(4), _ => PlayedBall.Out(WicketType.Bowled) };
        using var match = new MatchTrial(seed: 1, next: () => next, match: static () => new UnsavedMatch());

        // Saving fails at a count of 2, so a count of 3 shows that another ball was scored after
        // the fault.
        match.PlayUntil(() => match.Balls == UnsavedMatch.Ball + 1);

        // Without this the test could pass although the fault was never thrown.
        Assert.Contains(Log.Lines, static line => line.Contains(UnsavedMatch.Fault, StringComparison.Ordinal));
        Assert.Equal(UnsavedMatch.Ball + 1, match.Balls);
    }

    /// <summary>The player was asked who comes in next, and nobody was left.</summary>
    [Fact]
    public void An_innings_ends_with_its_last_wicket_even_if_that_could_not_be_saved()
    {
        using var match = new MatchTrial(seed: 1, next: static () => PlayedBall.Out(WicketType.Bowled), match: static () => new UnsavedInnings());
        (CONTROLLER.skipToss, CONTROLLER.meFirstBatting) = (true, 1);

        // Every ball is a wicket, so the innings runs out of batsmen, and the second one (index 1)
        // must begin although the first call of KeepInnings throws.
        Assert.True(match.PlayUntil(static () => CONTROLLER.currentInnings == 1));
    }

    /// <summary>
    /// With false the scene fails as soon as its needs are read, with true only at the end of its
    /// building.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_ground_that_cannot_be_built_leads_back_to_the_menu_and_the_match_stays(bool knowsItsNeeds)
    {
        using var host = new Host(
            "", seed: 1, window: false, ("Start", () => new EmptyScene()), ("Ground", () => new BrokenScene(knowsItsNeeds)), ("MainMenu", () => new MenuScene()));
        QuickMatch.Enter();
        // Saved before the ground is loaded, so that LoadGame has a match to find at the end.
        AutoSave.SaveNow();
        LoadGameData.LoadGroundScene();
        host.RunSteps(2);

        Assert.True(Scene.Plays("MainMenu"));
        Assert.False(CONTROLLER.isLoadingpage);
        Assert.Contains(
            "Something went wrong in the match. You can resume it from the menu.",
            Notice.Texts(SaveNotice.instance!.Owner.Children.Single().Get<Screen>()!.Tree));
        QuickMatch.Enter();
        Assert.True(AutoSave.LoadGame());
    }

    private sealed class EmptyScene : Scene
    {
        public override void Build()
        {
            Shell.Place(this);
            PlayerData.Place(this);
        }
    }

    private sealed class BrokenScene(bool knowsItsNeeds) : GroundScene
    {
        public override IEnumerable<string> Needs => knowsItsNeeds ? base.Needs : throw new InvalidOperationException("It needs too much.");

        public override void Build()
        {
            base.Build();
            // Thrown after the base has built everything, so the scene fails with its objects
            // already in place.
            throw new InvalidOperationException("The last stone is missing.");
        }
    }

    private sealed class TornScene : GroundScene
    {
        protected override MatchPlay MakeMatch() => new TornMatch();
    }

    /// <summary>It cannot be saved as its second ball is scored.</summary>
    private sealed class UnsavedMatch : GameModel
    {
        public const int Ball = 2;
        public const string Fault = "The pencil is broken.";

        private bool isBroken;

        protected override void KeepMatch()
        {
            if (!isBroken && Sides.BattingClub.currentMatchBalls == Ball)
            {
                // Set before the throw, so a second call at the same count goes through to the
                // base.
                isBroken = true;
                throw new InvalidOperationException(Fault);
            }
            base.KeepMatch();
        }
    }

    /// <summary>It cannot be saved as its first innings ends.</summary>
    private sealed class UnsavedInnings : GameModel
    {
        private bool isBroken;

        protected override void KeepInnings()
        {
            if (!isBroken)
            {
                isBroken = true;
                throw new InvalidOperationException("The book is full.");
            }
            base.KeepInnings();
        }
    }

    /// <summary>After some balls the next one is never called.</summary>
    private sealed class TornMatch : GameModel
    {
        public const int Balls = 3;

        public override void BowlNextBall()
        {
            // No flag is kept here: as long as the count stands at 3, another try throws too, and
            // the match cannot get going by itself.
            if (Sides.BattingClub.currentMatchBalls == Balls)
            {
                throw new InvalidOperationException("The thread is lost.");
            }
            base.BowlNextBall();
        }
    }
}
