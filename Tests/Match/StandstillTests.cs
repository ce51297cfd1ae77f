namespace Tests;

public sealed class StandstillTests
{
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

        for (var second = 0; second < 200 && !Scene.Plays("MainMenu"); second++)
        {
            host.RunSteps(60);
        }

        Assert.True(Scene.Plays("MainMenu"));
        Assert.Contains(Log.Lines, line => line.StartsWith("A match stood still", StringComparison.Ordinal));
        QuickMatch.Enter();
        Assert.True(AutoSave.LoadGame());
        Assert.Equal(TornMatch.Balls, Sides.BattingClub.currentMatchBalls);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_ground_that_cannot_be_built_leads_back_to_the_menu_and_the_match_stays(bool knowsItsNeeds)
    {
        using var host = new Host(
            "", seed: 1, window: false, ("Start", () => new EmptyScene()), ("Ground", () => new BrokenScene(knowsItsNeeds)), ("MainMenu", () => new MenuScene()));
        QuickMatch.Enter();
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
            throw new InvalidOperationException("The last stone is missing.");
        }
    }

    private sealed class TornScene : GroundScene
    {
        protected override MatchPlay MakeMatch() => new TornMatch();
    }

    /// <summary>After some balls the next one is never called.</summary>
    private sealed class TornMatch : GameModel
    {
        public const int Balls = 3;

        public override void BowlNextBall()
        {
            if (Sides.BattingClub.currentMatchBalls == Balls)
            {
                throw new InvalidOperationException("The thread is lost.");
            }
            base.BowlNextBall();
        }
    }
}
