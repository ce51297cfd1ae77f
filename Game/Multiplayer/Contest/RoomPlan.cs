/*
 * Turns a told room into a checked plan, or into null as soon as one piece is missing, malformed
 * or out of range. Read checks the room and its members, ReadOver each over, and ReadSpot each
 * place where a ball pitches. RoomInfo copies only a finished plan into Multiplayer, so a refused
 * one leaves the state as it was.
 */
namespace Game;

/// <summary>What the server tells of a room: who is in it, and what they will face. It is read whole or not at all.</summary>
public sealed record RoomPlan(string Id, int Overs, string Difficulty, IReadOnlyList<PlayerList> Members, IReadOnlyList<MultiplayerOver> Bowling)
{
    private const int MostOvers = 5, LongestId = 40;

    private static readonly string[] difficulties = ["easy", "medium", "hard"], bowlers = ["fast", "offspin", "legspin", "medium"];

    public static RoomPlan? Read(Told told)
    {
        // Ids and names alternate in one text: "7|Ann|9|Bob" makes two members. A last part
        // without a partner is dropped, so an empty text gives no members and not a refusal.
        var members = told["playerList"].Text.Split('|').Chunk(2).Where(static pair => pair.Length == 2)
            .Select(static pair => PlayerList.Read(pair[0], pair[1])).ToArray();
        // No difficulty counts as 2, which is "medium"; one that is given but lies outside 1 to 3
        // stays null and refuses the plan.
        var difficulty = told["difficulty"].Text.Length > 0 ? told["difficulty"].Number(1, difficulties.Length) : 2;
        // The search for null has to come before DistinctBy, which reads the id of every member.
        // Two members with the same id refuse the plan.
        return told["roomID"].Text is { Length: <= LongestId } id && told["overs"].Number(1, MostOvers) is { } overs
            && difficulty is { } level && members.Length <= Multiplayer.Seats && !members.Contains(null)
            && members.DistinctBy(static member => member!.playerIdwithCountryCode).Count() == members.Length
            && told["ballParameters"].Read(overs, ReadOver) is { } bowling
            ? new(id, overs, difficulties[level - 1], members!, bowling)
            : null;
    }

    private static MultiplayerOver? ReadOver(Told over) =>
        over["bowlerHand"].Number() is { } hand && over["bowlerSide"].Number() is { } side && over["bowlerType"].Number(0, bowlers.Length - 1) is { } type
            && over["bowlingSpot"]["LHB"].Read(RunRate.BallsOfAnOver, ReadSpot) is { } left
            && over["bowlingSpot"]["RHB"].Read(RunRate.BallsOfAnOver, ReadSpot) is { } right
            ? new()
            {
                bowlerType = bowlers[type],
                bowlerHand = SideOf(hand),
                bowlerSide = SideOf(side),
                bowlingSpotL = Places(left),
                bowlingSpotR = Places(right)
            }
            : null;

    /// <summary>
    /// Only 0 is left; any other number counts as right and is not refused.
    /// </summary>
    private static string SideOf(int number) => number == 0 ? "left" : "right";

    /// <summary>A place on the pitch before the batsman.</summary>
    private static Vector3? ReadSpot(Told spot) =>
        spot.Read(3, static part => PlainNumber.ReadFloat(part.Text)) is [{ } x, { } y, { } z]
            && Math.Abs(x) <= 1.5f && Math.Abs(y) <= .2f && z is >= 0 and <= 8.5f ? new Vector3(x, y, z) : null;

    private static Vector3[] Places(Vector3?[] spots) => Array.ConvertAll(spots, static spot => spot!.Value);
}
