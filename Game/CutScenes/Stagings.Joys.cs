/*
 * Builds the fielding side's scenes of joy after a wicket. Each scene goes through Rejoice, which
 * gives it a common place, length and camera aim, and a with expression then adds or replaces what
 * is special to it. JoyCrowd and Joys are properties, so each read builds new stagings, and two
 * reads don't give the same objects. Triumph takes such a scene and reads its first take, so a joy
 * must have at least one.
 */
using static Game.Staging;

namespace Game;

/// <summary>The side in the field has got a batsman out, and is glad about it for two seconds before one sees him leave.</summary>
public static partial class Stagings
{
    /// <summary>
    /// The order counts: Zip gives the first name the first of HeroCrowd.Places, and so on. Zip
    /// stops at the shorter of the two, so a name without a place would get no actor and yet be
    /// listed in Together.
    /// </summary>
    private static string[] Crowd => [Who.Bowler, Who.Captain, Who.Fielder(2), Who.Fielder(3)];

    /// <summary>One after the other they come to him.</summary>
    public static Staging JoyCrowd => Rejoice(
        "JoyCrowd", new Staging.Take("JoyCrowd", 9.2f, new(251, 1.3f, 17), new(257, 1.5f, 15.6f)),
        [
            .. HeroCrowd.Places.Zip(Crowd, static (place, who) => new Actor(who, place.X, place.Z, place.Yaw, place.Does)),
            new(Who.Fielder(5), -3.4f, 2.3f, 112, "WalkClap") { Pace = .7f }, new(Who.Keeper, 2.6f, 3, 221, "Cheer3"),
            new(Who.Fielder(6), 7.4f, 7.5f, 212, TriumphStates.Runs[1]) { Pace = 2.6f },
        ]) with
    {
        Together = [Crowd],
    };

    /// <summary>In the first one they run to each other.</summary>
    public static Staging[] Joys =>
    [
        Rejoice(
            "JoyHighFive", new Staging.Take("JoyHighFive", 9.5f, new(277, 1, 14.7f), new(271, 1.2f, 12.9f)),
            [
                new(Who.Bowler, -HeroCrowd.SetsOff, 0, 90, TriumphStates.Meets), new(Who.Captain, HeroCrowd.SetsOff, 0, 270, TriumphStates.Turns),
                new(Who.Fielder(4), -3.4f, 2.6f, 128, "WalkClap") { Pace = 1.3f }, new(Who.Fielder(5), -1.9f, 13, 172, TriumphStates.Runs[2]) { Pace = 3.6f },
                new(Who.Fielder(3), 2.9f, 3.1f, 215, "Clapping12"), new(Who.Keeper, 5, 15, 195, TriumphStates.Runs[1]) { Pace = 4.6f },
                new(Who.Fielder(6), -8, 14, 165, TriumphStates.Runs[0]) { Pace = 4.8f },
            ]) with { Together = [[Who.Bowler, Who.Captain]] },
        Rejoice(
            "JoyWalk", new Staging.Take("JoyWalk", 9.6f, new(228, 1.2f, 17), new(234, 1.4f, 14.8f)),
            new(Who.Bowler, -.28f, 0, 180, TriumphStates.Walks) { Pace = 1.45f }, new(Who.Captain, .28f, .05f, 180, "WalkListen") { Pace = 1.45f },
            new(Who.Fielder(2), -1.5f, 1.4f, 170, "WalkClap") { Pace = 1.5f }, new(Who.Fielder(4), 7.5f, 4.2f, 262, TriumphStates.Runs[2]) { Pace = 5 },
            new(Who.Fielder(3), 1.9f, 3.4f, 194, "WalkClap") { Pace = 1.9f }, new(Who.Keeper, -6.8f, 13, 174, TriumphStates.Runs[1]) { Pace = 4.6f },
            new(Who.Fielder(5), 1.1f, 15, 184, TriumphStates.Runs[0]) { Pace = 4.8f }) with { Rows = [[Who.Bowler, Who.Captain]] },
        // The bowler runs towards the people, with the sun in his face, and his mates after him.
        Rejoice(
            "JoyToTheStands", new Staging.Take("JoyToTheStands", 8.4f, new(82, .9f, 16.8f), new(90, 1.1f, 15)),
            new(Who.Bowler, 0, 0, 2, TriumphStates.Runs[0]) { Pace = 5.2f }, new(Who.Captain, 1.7f, -1.6f, 1, TriumphStates.Runs[2]) { Pace = 5.7f },
            new(Who.Fielder(2), -2.2f, -2.6f, 5, TriumphStates.Runs[1]) { Pace = 5.9f }) with { Place = new Vector3(-26, 0, -14), Yaw = 242 },
    ];

    /// <summary>
    /// Any At on the take is replaced by an aim 1.4 metres up. The starting gaps suit 2.6 seconds:
    /// in JoyToTheStands the captain starts 1.6 metres behind the bowler and gains .5 metres a
    /// second, so 1.3 in all, and doesn't pass him.
    /// </summary>
    private static Staging Rejoice(string name, Staging.Take take, params Actor[] cast) => new(name, cast)
    {
        Place = new Vector3(-5, 0, -4.4f),
        Seconds = 2.6f,
        Takes = [take with { At = new Vector3(0, 1.4f, 0) }],
    };
}
