/*
 * Plays one match twice, once from each player's end, and checks that both ends agree. The two
 * machines share a script for the coin and the balls. The game model tells its machine what was
 * decided on this side, and asks it for what the other side decides. Such a question is kept as a
 * callback, which the Answers component sets off in a later step with a decision worked out from
 * the script and the static match state. In the second test the first machine must have finished
 * before the other starts, because its results are handed on.
 */
namespace Tests;

/// <summary>A match between two machines. They play one after the other here, and each hears what the other one decides.</summary>
public sealed class TwoMachineTests
{
    /// <summary>
    /// Also the slots of the two clubs, so 1 - player is always the other one.
    /// </summary>
    private const int Ours = 0, Theirs = 1;

    /// <summary>While its player bowls, a machine's own ground sees only dot balls; the other one's results count.</summary>
    [Theory]
    [InlineData(1, PreTossPageBase.Heads)]
    [InlineData(2, PreTossPageBase.Tails)]
    [InlineData(3, PreTossPageBase.Tails)]
    public void Both_keep_the_same_score(int seed, string coin)
    {
        var script = new Script(seed, coin);
        var (first, second) = (new Machine(script, Ours), new Machine(script, Theirs));
        foreach (var machine in new[] { first, second })
        {
            // The match state is static, so what the first machine left behind must go before the
            // second one plays.
            Defaults.Restore();
            // The seeds differ, 7 and 8, so the equal cards cannot come from equal chance.
            using var trial = new MatchTrial(seed: 7 + machine.Player, next: machine.NextBall, match: () => new MP_GameModel(machine));
            machine.Enter();
            new SceneObject("Player").Add(new Answers(machine));
            Assert.True(trial.PlayUntil(), trial.Faults.LastOrDefault());
            // Taken before the loop goes round, as the next Restore would wipe the figures.
            machine.LookAtCard();
        }

        Assert.Equal(first.Card, second.Card);
        // What one side told, the other must have waited for, equally often. Both lists are
        // sorted, so the order in time does not matter.
        Assert.Equal(first.Told.Order(), second.Awaited.Order());
        Assert.Equal(second.Told.Order(), first.Awaited.Order());
        // Makes sure that a choice of batsman took place at all, since the comparisons would hold
        // without one.
        Assert.Contains(MatchTopic.Batsman, first.Told.Concat(second.Told));
    }

    /// <summary>One bats first on a real ground. On that of the other, who hears of everything late, the same balls go elsewhere, which counts for nothing.</summary>
    [Fact]
    public void On_real_grounds_the_batting_machine_is_right()
    {
        var script = new Script(1, PreTossPageBase.Heads);
        var first = new Machine(script, Ours);
        Play(first);
        // This is the first machine's own queue, not a copy, and it is emptied as the second one
        // plays.
        var second = new Machine(script, Theirs) { Results = first.ToldResults, StepsToAnswer = 180 };
        Play(second);

        // A club's line holds the balls in brackets before its extras, so this asks for an innings
        // of 12 balls. Only the first innings is compared: in the second, one machine hears
        // scripted results while the other bats on its own ground.
        Assert.Contains("(12, ", first.FirstInnings);
        Assert.Equal(first.FirstInnings, second.FirstInnings);
        // Between them, the topics told and awaited must cover the whole enum, so a new topic that
        // never comes up fails here.
        Assert.Equal([.. Enum.GetValues<MatchTopic>()], first.Told.Concat(first.Awaited).Distinct().Order());

        static void Play(Machine machine)
        {
            Defaults.Restore();
            Assert.Null(SoakMatch.Play(seed: 3 + machine.Player, overs: 0, replays: false, new SteadyPlayer(), scene: () => new TwinScene(machine)).Fault);
        }
    }

    private sealed class TwinScene(Machine machine) : GroundScene
    {
        public override void Build()
        {
            // The sides are swapped before the ground is built, so that the building already finds
            // them in their places.
            machine.Enter();
            base.Build();
            new SceneObject("Answers", Root).Add(new Answers(machine));
        }

        protected override MatchPlay MakeMatch() => new MP_GameModel(machine);
    }

    /// <summary>How the coin falls, and what comes of each ball.</summary>
    private sealed record Script(int Seed, string Coin)
    {
        private static readonly PlayedBall[] balls =
        [
            PlayedBall.Hit(0), PlayedBall.Hit(1), PlayedBall.Boundary(4), PlayedBall.Wide(), PlayedBall.Out(WicketType.Bowled), PlayedBall.Hit(3),
            PlayedBall.Out(WicketType.Caught) with { Crossed = true }, PlayedBall.Byes(1), PlayedBall.NoBall(1), PlayedBall.Hit(2), PlayedBall.Boundary(6),
            PlayedBall.Out(WicketType.RunOut) with { Runs = 1, IsNonStrikerOut = true }, PlayedBall.Wide(more: 1),
        ];

        /// <summary>
        /// Depends on nothing but seed, innings and number, so both machines get the same ball
        /// whenever they ask. With seed 1 in the first innings, balls 0, 1 and 2 take entries 1, 5
        /// and 11: a single, a three and a run out.
        /// </summary>
        public PlayedBall Ball(int ball) => balls[(Seed + CONTROLLER.currentInnings * 5 + ball * (ball + 3)) % balls.Length];
    }

    /// <summary>Answers before anybody else does, and hands over what the other player has decided.</summary>
    private sealed class Answers(Machine machine) : Component
    {
        protected override void LateStep() => machine.Answer(Scene.Current.Find("GameModelScript")!.Get<MatchPlay>()!);
    }

    /// <summary>One player's end of the connection.</summary>
    private sealed class Machine(Script script, int player) : IMatchLink
    {
        /// <summary>
        /// The question still open, or null. There is room for one: a new Await replaces it.
        /// </summary>
        private Action? arrived;
        private int innings, ball, steps;

        public int Player => player;

        public string Coin => script.Coin;

        public bool Calls => player == Ours;

        /// <summary>Both clubs with all their players' figures, the first machine's club above.</summary>
        public string Card { get; private set; } = "";

        /// <summary>The card at the break.</summary>
        public string FirstInnings { get; private set; } = "";

        public List<MatchTopic> Told { get; } = [];

        public List<MatchTopic> Awaited { get; } = [];

        public Queue<ScoredBall> ToldResults { get; } = [];

        /// <summary>The other player takes so long for everything.</summary>
        public int StepsToAnswer { get; init; }

        /// <summary>Of the other machine; the script goes on where they end.</summary>
        public Queue<ScoredBall> Results { get; init; } = [];

        /// <summary>
        /// Changes with every sixth ball: 13 balls give 2, and 30 give 0 again. Both the choice
        /// made here and the one reported for the other side come from this, so they agree.
        /// </summary>
        private static int Bowler => Sides.BattingClub.currentMatchBalls / 6 % 5;

        public void Tell<T>(MatchTopic topic, T decided)
        {
            Told.Add(topic);
            if (decided is ScoredBall result)
            {
                ToldResults.Enqueue(result);
            }
        }

        public void Await<T>(MatchTopic topic, Action<T> take)
        {
            // The decision is worked out when the answer is given, not now, so it sees the score
            // of that moment. Its boxed type must be exactly T, or the cast throws.
            Awaited.Add(topic);
            (arrived, steps) = (() => take((T)TheirDecision(topic)), StepsToAnswer);
        }

        public void Close()
        {
        }

        /// <summary>Each player's own side is his first one.</summary>
        public void Enter()
        {
            CONTROLLER.gameMode = CONTROLLER.GameMode.LocalMultiplayer;
            // Indices and team list are turned round together, so slot 0 stays the player's own
            // club. A second call in the same match would undo it.
            if (player == Theirs)
            {
                (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex) = (CONTROLLER.opponentTeamIndex, CONTROLLER.myTeamIndex);
                Array.Reverse(CONTROLLER.PlayingTeamList);
            }
        }

        /// <summary>The ground's report: a dot where the other machine knows better.</summary>
        public PlayedBall NextBall() => Sides.UserBats ? Scripted() : PlayedBall.Hit(0);

        public void Answer(MatchPlay match)
        {
            // Looked at before an answer is passed on, so that no ball of the second innings gets
            // into the card. The empty string marks that it has not been taken yet.
            if (CONTROLLER.currentInnings == 1 && FirstInnings.Length == 0)
            {
                LookAtCard();
                FirstInnings = Card;
            }
            // Counts down only while a question is open: 0 answers at the next call, 180 at the
            // 181st.
            if (arrived is { } next && steps-- <= 0)
            {
                // Cleared first, because the callback may ask the next question, which would be
                // lost if this came after it.
                arrived = null;
                next();
            }
            if (match.PreTossScript.Owner.On)
            {
                // Must be the same call that TheirDecision gives for the other machine.
                match.PreTossScript.userTossSelection(PreTossPageBase.Heads);
            }
            if (match.PostTossScript.Owner.On)
            {
                match.PostTossScript.resultSelection(1);
            }
            if (match.BowlerSelectionScript.Owner.On)
            {
                match.BowlingTurns.currentBowler = Bowler;
            }
        }

        /// <summary>
        /// Slot 0 is one's own club, so the second machine starts with slot 1. That puts the first
        /// machine's club on top in both cards, and they can be compared as text.
        /// </summary>
        public void LookAtCard() => Card = string.Join('\n', new[] { player, 1 - player }.Select(slot =>
        {
            var club = slot == 0 ? Sides.UserClub : Sides.OpponentClub;
            var players = CONTROLLER.PlayingTeamList[slot].PlayerList.Select(each => (each.PlayerName, Bat: each.BatsmanList, Ball: each.BowlerList));
            return $"{club.currentMatchScores}-{club.currentMatchWickets} ({club.currentMatchBalls}, {club.currentMatchExtras})\n" + string.Join('\n', players.Select(
                each => $"{each.PlayerName} {each.Bat.Status} {each.Bat.Status1} {each.Bat.RunsScored} ({each.Bat.BallsPlayed}), {each.Ball.BallsBowled}-{each.Ball.RunsGiven}-{each.Ball.Wicket}"));
        }));

        /// <summary>
        /// Batsmen come in by number: the openers are 0 and 1, so one wicket down gives 2. Results
        /// handed over by the other machine go first, and the script steps in when the queue is
        /// empty.
        /// </summary>
        private object TheirDecision(MatchTopic topic) => topic switch
        {
            MatchTopic.Call => PreTossPageBase.Heads,
            MatchTopic.Openers => (0, 1),
            MatchTopic.Batsman => Sides.BattingClub.currentMatchWickets + 1,
            MatchTopic.Bowler => Bowler,
            MatchTopic.Delivery => new DeliveryChoice(Pace: 6, Arrow: 2, Angle: 4, IsNoBall: false),
            MatchTopic.Result => Results.TryDequeue(out var result) ? result : Result(Scripted()),
            _ => true,
        };

        /// <summary>
        /// Every call uses up a ball, so it may be asked only once for each. The count starts again
        /// at 0 when the innings changes.
        /// </summary>
        private PlayedBall Scripted()
        {
            if (innings != CONTROLLER.currentInnings)
            {
                (innings, ball) = (CONTROLLER.currentInnings, 0);
            }
            return script.Ball(ball++);
        }

        private static ScoredBall Result(PlayedBall ball)
        {
            // Read before the ball is scored, while the indices still name the two who were in
            // when it was bowled.
            var (striker, partner) = (CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex);
            return new ScoredBall(
                ball.IsLegal, ball.IsFaced, ball.Runs, ball.Extras, striker, ball.IsWicket, Math.Max(0, ball.Wicket), CONTROLLER.CurrentBowlerIndex,
                ball.Wicket == WicketType.RunOut ? (ball.Crossed ? 1 : 0) : 3, ball.IsNonStrikerOut ? partner : striker, ball.IsBoundary)
            {
                IsOverStepped = ball.IsNoBall,
                IsMissedByKeeper = ball.IsMissedByKeeper,
                HasDirectHit = ball.HasDirectHit,
                StrikerWhenCaught = ball.Crossed ? -1 : 1,
                Facts = new BallFacts
                {
                    IsMissedByKeeper = ball.IsMissedByKeeper,
                    HasByes = ball is { IsLegal: true, Extras: > 0 },
                    HasDirectHit = ball.HasDirectHit,
                    IsThrownToKeeper = ball.Crossed,
                    Fielder = "FIELDER",
                    Timing = "",
                },
            };
        }
    }
}
