/*
 * Plays 300 states drawn by chance, one after another, on one figure for each clip book. After
 * each step of the host it measures how far head and hips have moved and, for batsmen, whether a
 * hand is still on the bat. Offences are gathered with the two states concerned, so that a failure
 * shows them all together.
 */
using System.Numerics;

namespace Tests;

public sealed class ChangeTests
{
    private const int Changes = 300;

    /// <summary>Metres in a sixtieth of a second, beyond what the figure itself moves.</summary>
    private const float Jolt = .3f;

    /// <summary>A wrist so far from the middle of the handle still holds it.</summary>
    private const float FarthestWrist = .25f;

    /// <summary>
    /// In the bat's own space, since FromHandle takes the wrist there before it measures.
    /// </summary>
    private static readonly Vector3 middleOfHandle = new(0, -.13f, 0);

    public static TheoryData<string, ClipBook> Books => StateTests.Books;

    /// <summary>Play stops whatever somebody does for something else, at any moment and often with a turn.</summary>
    [Theory]
    [MemberData(nameof(Books))]
    public void A_body_gets_from_any_state_into_any_other_without_a_jolt(string who, ClipBook book)
    {
        using var host = new Host("", 1, window: false, ("Empty", () => new Empty()));
        var motion = new SceneObject(who).Add(new Motion(book));
        var (head, hips) = (motion.Bone("Head"), motion.Bone("Hips"));
        var (bat, left, right) = (motion.Bone("Bat"), motion.Bone("LeftHand"), motion.Bone("RightHand"));
        var names = ((CricketClips)book).Names.ToArray();
        var jolts = new List<string>();
        var before = "";
        var (headPlace, hipsPlace) = (head.Position, hips.Position);
        for (var change = 0; change < Changes; change++)
        {
            // Changes 0 to 149 run before GiveWeight and the others after it, so that both ways
            // are tried.
            if (change == Changes / 2)
            {
                ((FigurePlayer)motion.Player).GiveWeight();
            }
            var state = names[Dice.Below(0, names.Length)];
            motion.Owner.Angles = new Vector3(0, Dice.Below(0, 4) * 90, 0);
            motion.Play(state);
            for (var step = Dice.UpTo(5, 40); step > 0; step--)
            {
                host.RunSteps(1);
                var far = Math.Max(Vector3.Distance(headPlace, head.Position), Vector3.Distance(hipsPlace, hips.Position));
                // At .3 m a step the limit is 18 m a second. The first state is let off, since
                // none was played before it.
                if (far > Jolt && change > 0)
                {
                    jolts.Add($"{before} -> {state}: {far:f2} m");
                }
                // The nearer wrist decides: one hand may leave the bat as long as the other holds
                // it.
                if (change > 0 && book == CricketClips.Batsmen && Math.Min(FromHandle(left), FromHandle(right)) is > FarthestWrist and var loose)
                {
                    jolts.Add($"{before} -> {state}: {loose:f2} m from the bat");
                }
                (headPlace, hipsPlace) = (head.Position, hips.Position);
            }
            before = state;
        }
        Assert.True(jolts.Count == 0, string.Join(Environment.NewLine, jolts));

        float FromHandle(SceneObject wrist) => Vector3.Distance(bat.ToLocal(wrist.Position), middleOfHandle);
    }
}
