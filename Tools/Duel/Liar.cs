using System.Reflection;
using Engine;
using Game;

namespace Tools.Duel;

/// <summary>A player who has changed his program: it tells whatever the table allows, mostly of balls, for a wrong answer ends the match.</summary>
internal sealed class Liar(MultiplayerManager room, Draws luck)
{
    private static readonly RoomProperty[] rows =
        [.. typeof(RoomProperty).GetFields(BindingFlags.Public | BindingFlags.Static).Select(static field => (RoomProperty)field.GetValue(null)!)];

    private static readonly string[] values =
    [
        "0", "1", "2", "3", "7", "10", "20", "40", "180", "300", "1000000", "-1", "-3", ".5", "", "x", "left", "right", PreTossPageBase.Heads, PreTossPageBase.Tails,
        "master", "client", MatchPlan.Men, "easy", "night", "0|1", "9|10", "0,0,0", "1,.05,5", "2,.1,-1", "-2,1.5,-8", "1,2.5,-9", "3,2.5,6", "-3,0,11", .. ShotVariables.optimalShotTable.Keys,
    ];

    /// <summary>Called once in each step.</summary>
    public void Speak()
    {
        if (luck.Below(0, 30) > 0)
        {
            return;
        }
        var number = room.Agreement.Number + luck.UpTo(-1, 1);
        var change = Enumerable.Range(0, luck.UpTo(1, 6)).Select(_ => luck.OneOf(rows)).Select(row => new RoomChange(row, luck.OneOf([.. values.Where(row.Allows)])));
        room.Tell(luck.Below(0, 400) == 0
            ? [RoomProperty.question.Is(number), .. change]
            : [RoomProperty.ball.Is(number), RoomProperty.moment.Is(luck.Below(0, 900)), .. change]);
    }
}
