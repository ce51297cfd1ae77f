using People.Animation;

namespace Game;

/// <summary>A state as play counts on it, and the motion that shows it.</summary>
/// <param name="Motion">The name of a clip in Content/Clips. The marks that both know fall together.</param>
/// <param name="Seconds">How long it takes; the motion goes faster or slower for it.</param>
/// <param name="Travel">Metres to his right, up and ahead. Mostly play itself moves people.</param>
public sealed record StateClip(string Name, string Motion, float Seconds, bool Loops = false, Vector3 Travel = default, string? Pace = null)
    : ClipFacts(Name, Seconds, Loops, Travel, Pace)
{
    private Movement? movement;
    private Movement?[]? guises;

    /// <summary>Shows the motion with left and right exchanged.</summary>
    public bool Mirrored { get; init; }

    /// <summary>Share of the motion that is left out at its start.</summary>
    public float From { get; init; }

    /// <summary>A loop that begins with an answer to what has just happened. Others begin anywhere, so that no two men move as one.</summary>
    public bool Answers { get; init; }

    /// <summary>He stands side-on: the bowler, whom the motion has in front, is on his left.</summary>
    public bool SideOn { get; init; }

    /// <summary>He swings the bat through the ball.</summary>
    public bool Swings { get; init; }

    /// <summary>He comes to a stand out of whatever pace he has.</summary>
    public bool Halts { get; init; }

    /// <summary>He runs to where the ball comes down to his hands, and does not stretch for it.</summary>
    public bool GoesUnderBall { get; init; }

    /// <summary>What somebody does at rest whose steps have the pace that play wants.</summary>
    public string Standing { get; init; } = "alert";

    /// <summary>Motions with the same moments of which each man has his own: it is seen, while play counts on the hands of the state's.</summary>
    public IReadOnlyList<string> Seen { get; init; } = [];

    /// <summary>Motions of which he is seen in one once the ball has left his hand, on into the next state if that lets him.</summary>
    public IReadOnlyList<string> Recoveries { get; init; } = [];

    /// <summary>He is seen to come to rest from his throw before it.</summary>
    public bool LetsRecover { get; init; }

    /// <summary>What he goes over into at the end, if not what everybody does who has nothing to do.</summary>
    public StateClip? Afterwards { get; init; }

    /// <summary>When he goes over into it already, if not at the end; play goes on counting on the whole state.</summary>
    public float? Recovers { get; init; }

    /// <summary>The same state in other motions: a man who comes to it again does something else.</summary>
    public IReadOnlyList<StateClip> Others { get; private init; } = [];

    /// <summary>Metres a second that its steps cover, also where a scene moves him.</summary>
    public float OwnPace => Motions.Of(Motion) is var steps ? steps.Travel.Length() / (steps.Loops ? steps.Length : Seconds) : 0;

    /// <summary>What a figure plays in this state.</summary>
    internal Movement Movement => movement ??= Motions.Retimed(this);

    /// <summary>What is seen of it; nothing where that is the state's own motion.</summary>
    internal IReadOnlyList<Movement?> Guises =>
        guises ??= [.. Seen.Select(motion => motion == Motion ? null : Motions.Retimed(this with { Motion = motion }))];

    /// <summary>States that go on until another begins. Those that share a motion begin at different moments of it.</summary>
    public static IEnumerable<StateClip> Loop(string motion, params string[] names) => names.Select((name, index) =>
        new StateClip(name, motion, Motions.Of(motion).Length, Loops: true) { From = index / (float)names.Length });

    /// <summary>What people go on doing once something has happened, each from its first moment; every other one is the mirror image.</summary>
    public static IEnumerable<StateClip> Answering(string motion, params string[] names) =>
        Loop(motion, names).Select((state, index) => state with { From = 0, Answers = true, Mirrored = index % 2 == 1 });

    /// <summary>States that end. Every other one is the mirror image, so that a group does not move as one.</summary>
    public static IEnumerable<StateClip> Once(string motion, params string[] names) => Once(motion, Motions.Of(motion).Length, names);

    /// <summary>States that must take so long.</summary>
    public static IEnumerable<StateClip> Once(string motion, float seconds, params string[] names) => names.Select((name, index) =>
        new StateClip(name, motion, seconds) { Mirrored = index % 2 == 1 });

    /// <summary>States that share some motions in turn, at the motions' own pace and on their way. The second round mirrors the first.</summary>
    public static IEnumerable<StateClip> InTurn(string[] motions, params string[] names) => names.Select((name, index) =>
    {
        var clip = Motions.Of(motions[index % motions.Length]);
        var isMirrored = index / motions.Length % 2 == 1;
        return new StateClip(name, clip.Name, clip.Length, clip.Loops, WayOf(clip.Name, isMirrored)) { Mirrored = isMirrored };
    });

    /// <summary>Where a motion leads of itself: to the right, up and ahead.</summary>
    public static Vector3 WayOf(string motion, bool isMirrored = false)
    {
        var way = Motions.Of(motion).Travel;
        return way with { X = isMirrored ? way.X : -way.X };
    }

    /// <summary>The state's motions take turns among everybody, not man by man: so big a movement is remembered from the last ball.</summary>
    public bool Alternates { get; init; }

    /// <summary>Adds motions that show the same, with the same moments and on the same way.</summary>
    public StateClip Or(params string[] motions) => this with { Others = [.. motions.Select(other => this with { Motion = other })] };

    /// <summary>Adds other ways to stand at rest.</summary>
    public StateClip OrStanding(params string[] motions) => this with { Others = [.. motions.Select(other => this with { Standing = other })] };

    /// <summary>What is seen of it with a man of this number.</summary>
    internal Movement? GuiseOf(int man) => Guises is [] ? null : Guises[man % Guises.Count];

    /// <summary>What is shown of the state the so-many-th time.</summary>
    public StateClip Shown(int time) => time % (Others.Count + 1) is > 0 and var other ? Others[other - 1] : this;

    /// <summary>Adds a moment that play waits for.</summary>
    public StateClip At(float seconds, string mark)
    {
        Marks.Add(mark, seconds);
        return this;
    }
}
