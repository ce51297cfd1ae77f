/*
 * Plays a match twice to show that a ground which is told each decision reports the same balls. In
 * the first match a Tape records what the overridden Choose methods of ground, match, wickets and
 * director decide; after Rewind the same tape answers them in the second match, whose seed
 * differs. The tape is shared by all the Taped classes of both scenes and files its rows by ball,
 * so OnNextBall has to advance it before anything of that ball is decided.
 */
using System.Runtime.CompilerServices;

namespace Tests;

/// <summary>A second kind of ground and director, as a match between two machines would have them.</summary>
public sealed class SecondMatchTests
{
    /// <summary>
    /// On the second ground nobody swipes or runs, and chance falls otherwise. One ball may be so close that a single step
    /// decides it.
    /// </summary>
    [Theory]
    [InlineData(1, 11)]
    [InlineData(2, 4)]
    [InlineData(21, 1021)]
    public void A_ground_that_is_told_every_decision_reports_the_same_balls(int seed, int other)
    {
        var tape = new Tape();
        var first = SoakMatch.Play(seed, overs: 1, replays: false, new SteadyPlayer(), scene: () => new TapedScene(tape));
        tape.Rewind();
        var second = SoakMatch.Play(seed: other, overs: 1, replays: false, new SteadyPlayer { OnlyBowls = true }, scene: () => new TapedScene(tape));

        Faults.AssertNone(first.Fault);
        // Balls are compared in pairs, so a ball that only one match has is left out here and
        // caught by the count below.
        Assert.InRange(first.Balls.Zip(second.Balls).Count(pair => pair.First != pair.Second), 0, 1);
        Assert.InRange(second.Balls.Count, first.Balls.Count - 1, first.Balls.Count + 1);
    }

    /// <summary>Each machine calls its own side the player's: the second sees the first innings from the other side.</summary>
    [Theory]
    [InlineData(23)]
    [InlineData(24)]
    public void The_other_side_sees_the_same_balls(int seed)
    {
        var tape = new Tape();
        var first = SoakMatch.Play(seed, overs: 0, replays: false, new SteadyPlayer(), scene: () => new TapedScene(tape)).Balls;
        tape.Rewind();
        Defaults.Restore();
        var second = SoakMatch.Play(seed + 1000, overs: 0, replays: false,
            new SteadyPlayer { OnlyBowls = true }, scene: () => new TapedScene(tape, isOther: true)).Balls;

        // Finds the length of the first innings: the fewest balls that hold 12 legal ones or 10
        // wickets. Balls that are not legal add to it, so 12 legal balls and one other make 13.
        // Only this part is compared.
        var innings = Enumerable.Range(1, first.Count)
            .First(balls => first.Take(balls).Count(ball => ball.IsLegal) == 12 || first.Take(balls).Sum(ball => ball.IsOut) == 10);
        Assert.Equal(first.Take(innings), second.Take(innings));
    }

    /// <summary>Keeps what a first match decided, a row for each kind of decision and each ball.</summary>
    private sealed class Tape
    {
        /// <summary>
        /// Values are boxed so that one table can hold all kinds, and a queue returns several
        /// decisions of one kind in the order in which they were made.
        /// </summary>
        private readonly Dictionary<(int Ball, string Kind), Queue<object?>> rows = [];
        private bool repeats;
        private int ball;

        public void NextBall() => ball++;

        /// <summary>
        /// The count goes back to 0 as well, so that decisions made before the first ball find
        /// their rows again.
        /// </summary>
        public void Rewind() => (repeats, ball) = (true, 0);

        /// <summary>
        /// The compiler fills in kind with the calling method's name, so a second ChoosePace on
        /// ball 3 joins the row (3, "ChoosePace"). On the repeat the row is emptied from the front,
        /// and a kept null comes back as null. Once it is empty, decide is asked afresh, so a match
        /// that strays still goes on.
        /// </summary>
        public T Keep<T>(Func<T> decide, [CallerMemberName] string kind = "")
        {
            if (!rows.TryGetValue((ball, kind), out var row))
            {
                rows[(ball, kind)] = row = [];
            }
            if (repeats)
            {
                return row.Count > 0 ? (T)row.Dequeue()! : decide();
            }
            var decided = decide();
            row.Enqueue(decided);
            return decided;
        }
    }

    private sealed class TapedScene(Tape tape, bool isOther = false) : GroundScene
    {
        /// <summary>Without a toss both matches begin alike.</summary>
        public override void Build()
        {
            (CONTROLLER.skipToss, CONTROLLER.meFirstBatting) = (true, isOther ? 0 : 1);
            // Swaps the indexes and the list together, so each index still points to the same
            // club, while the player's side is now the other one. This has to be done before
            // base.Build uses them.
            if (isOther)
            {
                (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex) = (CONTROLLER.opponentTeamIndex, CONTROLLER.myTeamIndex);
                Array.Reverse(CONTROLLER.PlayingTeamList);
            }
            base.Build();
        }

        protected override MatchPlay MakeMatch() => new TapedMatch(tape);

        protected override GroundPlay MakeGround() => new TapedGround(tape, isOther);

        protected override ScenePlay MakeDirector() => new TapedDirector(tape);
    }

    private sealed class TapedMatch(Tape tape) : GameModel
    {
        protected override int ChooseBowler() => tape.Keep(base.ChooseBowler);

        protected override Wickets MakeWickets() => new TapedWickets(this, tape);

        protected override OverChart ChooseChart() => tape.Keep(base.ChooseChart);

        /// <summary>The second match is nobody's progress.</summary>
        protected override void KeepMatch()
        {
        }
    }

    private sealed class TapedWickets(TapedMatch match, Tape tape) : Wickets(match, match.MatchCues, match.MatchRewards)
    {
        protected override int ChooseBatsman() => tape.Keep(base.ChooseBatsman);
    }

    private sealed class TapedDirector(Tape tape) : ScenePlay
    {
        /// <summary>
        /// The kept number may come from a moment with more ways to choose from; the remainder
        /// keeps it in range, as 5 of 3 ways becomes 2.
        /// </summary>
        public override int ChooseWay(int count) => tape.Keep(() => base.ChooseWay(count)) % count;
    }

    private sealed class TapedGround(Tape tape, bool isOther) : GroundPlay
    {
        /// <summary>
        /// On the other side these three answers are fixed: a person bats, no machine does, and no
        /// person fields. Otherwise the base decides.
        /// </summary>
        public override bool MachineBats => !isOther && base.MachineBats;

        public override bool PersonBats => isOther || base.PersonBats;

        public override bool PersonFields => !isOther && base.PersonFields;

        /// <summary>Who bowls to whom is the match's to say.</summary>
        protected override void OnNextBall()
        {
            // Advances the tape first, so that the line-up is filed under the new ball. While
            // recording, the values are written back unchanged; on the repeat they replace what
            // the second match has set up.
            tape.NextBall();
            var bowler = CONTROLLER.PlayingTeamList[CONTROLLER.BowlTeamIndex].PlayerList[CONTROLLER.CurrentBowlerIndex].BowlerList;
            (CONTROLLER.BowlerType, CONTROLLER.BowlerHand, CONTROLLER.StrikerHand, bowlerSide, bowler.bowlAction, bowler.posInfo) = tape.Keep(
                () => (CONTROLLER.BowlerType, CONTROLLER.BowlerHand, CONTROLLER.StrikerHand, bowlerSide, bowler.bowlAction, bowler.posInfo));
        }

        public override float ChoosePace() => tape.Keep(base.ChoosePace);

        public override int ChooseField() => tape.Keep(base.ChooseField);

        public override System.Numerics.Vector3 ChooseSpot() => tape.Keep(base.ChooseSpot);

        public override ChosenDelivery ChooseDelivery() => tape.Keep(base.ChooseDelivery);

        public override ChosenStroke? ChooseStroke() => tape.Keep(base.ChooseStroke);

        /// <summary>
        /// An object of the first scene is of no use in the second, so its path is kept and looked
        /// up in the current scene.
        /// </summary>
        public override SceneObject? ChooseContact() => Scene.Current.Find(tape.Keep(() => PathOf(base.ChooseContact())) ?? "");

        /// <summary>
        /// Climbs to the root, which itself gives null: a Bat below a Player below the root becomes
        /// "Player/Bat", with the leading slash trimmed at each level.
        /// </summary>
        private static string? PathOf(SceneObject? target) =>
            target is null || target == Scene.Current.Root ? null : $"{PathOf(target.Parent)}/{target.Name}".TrimStart('/');

        public override BatHit ChooseHit(System.Numerics.Vector3 place) => tape.Keep(() => base.ChooseHit(place));

        public override BallFlight ChooseDeflection() => tape.Keep(base.ChooseDeflection);

        public override BallFlight? ChooseGlance() => tape.Keep(base.ChooseGlance);

        public override bool ChooseLegBefore(float height, float across) => tape.Keep(() => base.ChooseLegBefore(height, across));

        public override bool ChooseWide(System.Numerics.Vector3 ball) => tape.Keep(() => base.ChooseWide(ball));

        /// <summary>
        /// The slot is not part of the key, so all fielders share one row for a ball and get the
        /// right answers only if they ask in the same order. Arguments are likewise ignored on the
        /// repeat in the other methods that take them.
        /// </summary>
        public override Take ChooseTake(int slot, Take suits) => tape.Keep(() => base.ChooseTake(slot, suits));

        public override bool ChooseVainDives() => tape.Keep(base.ChooseVainDives);

        public override bool ChooseBowlersEnd(int slot) => tape.Keep(() => base.ChooseBowlersEnd(slot));

        public override ThrowClip ChooseThrowClip(int slot, float distance) => tape.Keep(() => base.ChooseThrowClip(slot, distance));

        public override ChosenThrow ChooseThrow(int slot, bool toBowlersEnd) => tape.Keep(() => base.ChooseThrow(slot, toBowlersEnd));

        public override KeeperStance ChooseStance() => tape.Keep(base.ChooseStance);

        public override bool ChooseHold(KeeperReach reach) => tape.Keep(() => base.ChooseHold(reach));

        public override string ChooseKeepersTake(KeeperReach reach) => tape.Keep(() => base.ChooseKeepersTake(reach));

        public override bool ChooseRun() => tape.Keep(base.ChooseRun);

        public override int? ChooseRunOut() => tape.Keep(base.ChooseRunOut);

        public override bool ChooseStumped() => tape.Keep(base.ChooseStumped);
    }
}
