namespace Game;

/// <summary>
/// A scene as its director writes it down: who stands where and does what, how it is filmed, and whose hands meet. Places
/// count from the middle of the stage.
/// </summary>
/// <param name="Cast">The first of them leads: with his clip the scene is over.</param>
public sealed record Staging(string Name, params Staging.Actor[] Cast)
{
    /// <summary>The middle of the stage on the ground.</summary>
    public Vector3 Place { get; init; }

    /// <summary>Degrees by which the whole stage is turned.</summary>
    public float Yaw { get; init; }

    /// <summary>Nobody else is seen who stands nearer to the middle, in metres.</summary>
    public float Room { get; init; } = 13;

    /// <summary>The share of all clips that is over when it begins.</summary>
    public float From { get; init; }

    /// <summary>The share of the leader's clip after which it is over.</summary>
    public float Until { get; init; } = .99f;

    /// <summary>Ways to film it, of which one is drawn.</summary>
    public required Take[] Takes { get; init; }

    /// <summary>Whose hands find each other, where their clips call for it.</summary>
    public string[][] Together { get; init; } = [];

    /// <summary>Which two hold each other.</summary>
    public string[][] Embracing { get; init; } = [];

    /// <summary>Who stand in rows before the cameras, arms round each other's shoulders, from one end to the other.</summary>
    public string[][] Rows { get; init; } = [];

    /// <summary>All look into the lens.</summary>
    public bool IsPosed { get; init; }

    /// <summary>Who looks at each other because they talk; the first of each group speaks.</summary>
    public string[][] Talking { get; init; } = [];

    /// <summary>Seconds that it takes, where the leader does not come to an end.</summary>
    public float? Seconds { get; init; }

    /// <summary>The camera goes along with a leader whose clip leads him away; it always does with one whom the scene moves.</summary>
    public bool IsFollowed { get; init; }

    /// <summary>The bowler has the ball; elsewhere nobody sees it.</summary>
    public bool HasBall { get; init; }

    /// <summary>What is shown after it, unless a click ends both.</summary>
    public Staging? Next { get; init; }

    /// <summary>The striker waits for the ball: a left-hander is filmed from the other side, or he would look at his own stumps.</summary>
    public bool IsAtTheStumps { get; init; }

    /// <summary>The scene shows those who have lost: nobody is honoured over their heads.</summary>
    public bool IsSad { get; init; }

    public Quaternion Turn => Quaternion.CreateFromAxisAngle(Vector3.UnitY, Yaw * GroundPlay.DEG2RAD);

    public Vector3 OnGround(Vector3 place) => Place + Vector3.Transform(place, Turn);

    /// <summary>Metres between two who have each other in their arms, and by which each is aside of the other.</summary>
    private const float Closeness = .35f, HeadsApart = .16f;

    /// <summary>Two chest to chest, each with the other's head on his left.</summary>
    public static Actor[] Hugging(string one, string other, float x, float z, float yaw)
    {
        var (ahead, right) = (GroundPlan.Direction(90 - yaw), GroundPlan.Direction(-yaw));
        var mate = new Vector3(x, 0, z) + ahead * Closeness - right * HeadsApart;
        return [new(one, x, z, yaw, TriumphStates.Hug), new(other, mate.X, mate.Z, yaw + 180, TriumphStates.Hug)];
    }

    /// <param name="Who">See <see cref="Game.Who"/>.</param>
    /// <param name="Yaw">The way that he looks, in degrees.</param>
    public sealed record Actor(string Who, float X, float Z, float Yaw, string Clip)
    {
        public float Speed { get; init; } = 1;

        /// <summary>The share of his clip by which he is ahead of the others: two who walk beside each other are not in step.</summary>
        public float Ahead { get; init; }

        /// <summary>Left-handers too do it like everybody else, so that the right hands meet.</summary>
        public bool IsRightHanded { get; init; }

        /// <summary>The other side, as <see cref="Ceremony.wonBy"/> names it: if it has won, he does not smile.</summary>
        public string? LosesTo { get; init; }

        /// <summary>Metres a second that the scene moves him ahead.</summary>
        public float Pace { get; init; }
    }

    /// <summary>The camera goes from one spot to another while the scene lasts, and along with a leader who walks.</summary>
    /// <param name="View">Height of the picture in degrees.</param>
    /// <param name="Share">How often this take is drawn, compared with the others.</param>
    public sealed record Take(string Name, float View, Spot From, Spot To, int Share = 1)
    {
        /// <summary>What it looks at, from the middle of the stage.</summary>
        public Vector3 At { get; init; } = new(0, 1.2f, 0);

        public Take Mirrored => this with { From = From.Mirrored, To = To.Mirrored };
    }

    /// <param name="Bearing">Degrees round what the camera looks at: 0 from the stage's right, 90 from ahead.</param>
    public readonly record struct Spot(float Bearing, float Height, float Distance)
    {
        public Spot Mirrored => this with { Bearing = 180 - Bearing };
    }
}
