namespace Game;

/// <summary>How a wicket breaks: its five pieces fly, land and lie still.</summary>
public sealed class WicketClips : ClipBook
{
    public const string Upright = "Idle";

    public override ClipFacts For(string state) => new(state, state == Upright ? 1 : 2.5f);

    public override IClipPlayer NewPlayer() => new WicketFall();
}

/// <summary>Moves the stumps and bails of one wicket; a ball comes along its +z, or mirrored from behind.</summary>
public sealed class WicketFall : IClipPlayer
{
    public const float StumpHeight = .711f;
    public const float StumpGap = .0953f;

    private const float Gravity = 9.81f;

    /// <summary>Off stump, middle stump, leg stump and two bails, by the middle of each.</summary>
    private static readonly (string Name, Vector3 Place)[] pieces =
    [
        ("OffStump", new(-StumpGap, StumpHeight / 2, 0)), ("MiddleStump", new(0, StumpHeight / 2, 0)), ("LegStump", new(StumpGap, StumpHeight / 2, 0)),
        ("Bail1", new(-StumpGap / 2, StumpHeight + .011f, 0)), ("Bail2", new(StumpGap / 2, StumpHeight + .011f, 0)),
    ];

    private string state = WicketClips.Upright;
    private float seconds;
    private bool isFromBehind;

    public bool Travels { get; set; }

    public int Bones => pieces.Length;

    public void Start(ClipFacts clip, float from, float fade, bool mirrored, float? turned) => (state, seconds, isFromBehind) = (clip.Name, from, mirrored);

    public Vector3 Advance(float seconds, float pace)
    {
        this.seconds += seconds;
        return default;
    }

    public int FindBone(string name) => Array.FindIndex(pieces, piece => piece.Name == name);

    public BonePose PoseOf(int bone)
    {
        var start = pieces[bone].Place;
        var throwOff = ThrowOf(bone) * new Vector3(1, 1, isFromBehind ? -1 : 1);
        if (throwOff == default)
        {
            return new BonePose(start, Quaternion.Identity);
        }
        // Up and down again; on the ground it lies flat after whole or half turns.
        var floor = .02f;
        var lands = (throwOff.Y + MathF.Sqrt(throwOff.Y * throwOff.Y + 2 * Gravity * (start.Y - floor))) / Gravity;
        var time = MathF.Min(seconds, lands);
        var slide = MathF.Max(0, MathF.Min(seconds - lands, .5f));
        var place = start + throwOff * time + throwOff * (slide * (1 - slide)) * .35f;
        place.Y = MathF.Max(floor, start.Y + throwOff.Y * time - Gravity / 2 * time * time);
        var turns = bone < 3 ? MathF.PI / 2 + MathF.PI * MathF.Round(lands * 1.6f) : MathF.Tau * 2;
        var axis = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, throwOff with { Y = 0 }));
        return new BonePose(place, Quaternion.CreateFromAxisAngle(axis, turns * time / lands));
    }

    /// <summary>Speed with which a piece leaves its place, in metres per second; none for a stump that stays.</summary>
    private Vector3 ThrowOf(int piece)
    {
        if (state == WicketClips.Upright)
        {
            return default;
        }
        var force = state.StartsWith("fast", StringComparison.Ordinal) ? 1 : state.StartsWith("spin", StringComparison.Ordinal) ? .62f : .45f;
        var isBail = piece >= 3;
        if (isBail)
        {
            return new Vector3(piece == 3 ? -.7f : .9f, 2.6f + piece * .3f, 2.2f - piece * .3f) * (.55f + .45f * force);
        }
        var hit = state switch
        {
            _ when state.EndsWith("OffStump", StringComparison.Ordinal) => piece == 0,
            _ when state.EndsWith("MidStump", StringComparison.Ordinal) => piece == 1,
            _ when state.EndsWith("LegStump", StringComparison.Ordinal) => piece == 2,
            "allThreeStumps" => true,
            _ => false,
        };
        return hit ? new Vector3((piece - 1) * .6f + .15f, 1.9f * force, 4.2f * force) : default;
    }
}
