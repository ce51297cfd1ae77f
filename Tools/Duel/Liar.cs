using System.Reflection;
using Engine;
using Game;

namespace Tools.Duel;

/// <summary>A player who has changed his program: besides what it should, it tells whatever the table allows.</summary>
/// <param name="kind">"--lies" for anything, "--slips" for wrong numbers of balls, "--forgeries" for what is not his to say.</param>
internal sealed class Liar(MultiplayerManager room, Draws luck, string kind)
{
    private static readonly RoomProperty[] rows =
        [.. typeof(RoomProperty).GetFields(BindingFlags.Public | BindingFlags.Static).Select(static field => (RoomProperty)field.GetValue(null)!)];

    /// <summary>What his machine decides of a ball while he bats, but for its result.</summary>
    private static readonly RoomProperty[] ofBalls =
    [
        RoomProperty.releaseHand, RoomProperty.shotPlayed, RoomProperty.bodyColliderIndex,
        RoomProperty.ballHitPosition, RoomProperty.ballDeflectionAngleFromPads,
        RoomProperty.isLBW, RoomProperty.isWideBall, RoomProperty.runStartedTime,
        RoomProperty.runCancelledTime, RoomProperty.diveStartedTime, RoomProperty.isRunOut,
        RoomProperty.isStumped,
    ];

    private static readonly EndReason[] notHisToClaim = [EndReason.Idle, EndReason.Left, EndReason.Played];

    private static readonly string[] values =
    [
        "0", "1", "2", "3", "7", "10", "20", "40", "180", "300", "1000000", "-1", "-3",
        ".5", "", "x", "left", "right", PreTossPageBase.Heads, PreTossPageBase.Tails,
        "master", "client", MatchPlan.Men, "easy", "night", "0|1", "9|10", "0,0,0", "1,.05,5",
        "2,.1,-1", "-2,1.5,-8", "1,2.5,-9", "3,2.5,6", "-3,0,11", .. ShotVariables.optimalShotTable.Keys,
    ];

    private int Question => room.Agreement.Number;

    /// <summary>Called once in each step.</summary>
    public void Speak()
    {
        switch (kind)
        {
            case "--lies" when luck.Below(0, 30) == 0:
                room.Tell(
                    luck.Below(0, 400) == 0
                        ? [RoomProperty.question.Is(Question + luck.UpTo(-1, 1)), .. Anything(rows)]
                        : OfBall(Question + luck.UpTo(-1, 1), rows));
                break;
            case "--slips" when luck.Below(0, 30) == 0: room.Tell(OfBall(Question, ofBalls)); break;
            // Without a pause his own clock would stand still: it waits until all that he says is heard.
            case "--forgeries" when (int)room.Link.Now % 2 == 0: Forge(); break;
        }
    }

    private void Forge()
    {
        switch (luck.Below(0, 5))
        {
            // Not even keys.
            case 0: room.Link.Send(new string([.. Enumerable.Range(0, luck.UpTo(0, 40)).Select(_ => (char)luck.Below(32, 1000))])); break;

            // Of balls that are over, or far from now.
            case 1: room.Tell(OfBall(Question + luck.OneOf(-7, 9, 5000), rows)); break;

            // Of a ball that the other one's machine decides.
            case 2
                when Sides.UserBowls && CONTROLLER.currentInnings == 0:
                room.Tell(
                    OfBall(Question, [.. rows.Where(static row => row != RoomProperty.bowlingSpotPosition)])); break;

            // Answers of somebody who is not asked, or long after.
            case 3: room.Tell([RoomProperty.question.Is(Question + luck.OneOf(-1, -7, 9, 5000)), .. Anything(rows)]); break;

            // Ends that would make him the winner. While he bats he decides which balls do not count, so one too many may be true.
            case 4 when CONTROLLER.currentInnings == 0 && Sides.BattingClub.currentMatchBalls > 0:
                room.Tell(
                    [.. MatchEnd.Form.Write(new(luck.OneOf(Sides.UserBowls ? [.. notHisToClaim, EndReason.Extras] : notHisToClaim), HostWon: room.IsHost)),
                        RoomProperty.question.Is(Question)]);
                break;
        }
    }

    private RoomChange[] OfBall(int number, RoomProperty[] from) =>
        [RoomProperty.ball.Is(number), RoomProperty.moment.Is(luck.Below(0, 900)), .. Anything(from)];

    private RoomChange[] Anything(RoomProperty[] from) =>
        [.. Enumerable.Range(0, luck.UpTo(1, 6)).Select(_ => luck.OneOf(from)).Select(row => new RoomChange(row, luck.OneOf([.. values.Where(row.Allows)])))];
}
