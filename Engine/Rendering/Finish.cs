using System.Numerics;

namespace Engine;

/// <summary>Brings the finished picture of the world to the part of the window that is in use.</summary>
internal sealed class Finish(IGfx gfx)
{
    private static readonly Shader
        plain = Program("PLAIN"), raise = Program("RAISE"), copy = Program("COPY"), smooth = Program("SMOOTH"),
        soft = Program("SOFT"), plainHeat = Program("HEAT"), smoothHeat = Program("HEAT\n#define SMOOTH"),
        behind = Program("SMOOTH\n#define BEHIND"), glow = Program("SMOOTH\n#define BEHIND\n#define GLOW"),
        far = Program("BEHIND"), farGlow = Program("BEHIND\n#define GLOW"),
        fine = Program("FINE\n#define BEHIND"), fineGlow = Program("FINE\n#define BEHIND\n#define GLOW"),
        fineHeat = Program("HEAT\n#define FINE"), ahead = Program("AHEAD\n#define SMOOTH");

    /// <summary>So many texels to either side the end of an edge is looked for.</summary>
    private const int MostSteps = 3, MostStepsFar = 8, MostStepsAhead = 8;

    private readonly FullScreen screen = new();
    private readonly ContactShade contacts = new(gfx);
    private Target? smoothed, small, halved, softened;

    private readonly EdgeMap.Fields fields = new();

    public Optics Optics { get; } = new(gfx);

    public EdgeMap Edges { get; } = new();

    private static Shader Behind => Optics.HasGlow ? glow : behind;

    /// <summary>For what has no edges, or none that are left out of focus.</summary>
    private static Shader Far => Optics.HasGlow ? farGlow : far;

    private static Shader Fine => Optics.HasGlow ? fineGlow : fine;

    /// <param name="isLarger">It was drawn larger than the window.</param>
    /// <param name="heat">How much warmth shows in place of colour, 0 to 1.</param>
    public void Draw(Target picture, bool smoothsEdges, bool isLarger, float heat)
    {
        if (isLarger)
        {
            Draw(picture, heat, heat > 0 ? fineHeat : Fine);
            return;
        }
        if (!smoothsEdges || heat > 0)
        {
            Draw(picture, heat, (smoothsEdges, heat > 0) switch
            {
                (true, _) => smoothHeat,
                (false, true) => plainHeat,
                _ => plain,
            });
            return;
        }
        // Without a card it costs time to look for what is out of focus: below the play nothing is.
        Show(Shown.Lawn, copy, Far);
        Show(Shown.Far, smooth, Optics.Blurs(Edges.FarFrom) ? Far : Behind, MostStepsFar);
        Show(Shown.Play, smooth, Behind, MostSteps);

        void Show(Shown kind, Shader below, Shader above, int steps = 1)
        {
            Fill(below, -1, Optics.From);
            Fill(above, Optics.From, 1);

            void Fill(Shader shader, float low, float high)
            {
                if (Edges.Find(kind, low, high) is { Length: > 0 } corners)
                {
                    Use(picture, heat, shader, steps);
                    fields.Draw(gfx, corners);
                }
            }
        }
    }

    /// <summary>Shades a picture that is to be brought down where things meet, and takes off its stair-steps: level lines keep some even then.</summary>
    public Target SmoothAhead(Target picture, Lens lens)
    {
        var shade = contacts.Find(picture, lens);
        gfx.Begin(picture.FitBeside(ref smoothed).On(gfx), picture.Width, picture.Height, usesDepths: false);
        Use(picture, heat: 0, ahead, MostStepsAhead);
        gfx.Bind(1, shade.On(gfx));
        gfx.Set("uShade", 1);
        gfx.Draw(screen.On(gfx));
        return smoothed!;
    }

    /// <summary>
    /// Finishes a picture at its own size, with everything out of focus: to look round each of the window's many pixels for that
    /// would take as long as to draw the picture.
    /// </summary>
    public Target Soften(Target picture)
    {
        var half = picture.FitBeside(ref halved, 2);
        gfx.Begin(half.On(gfx), half.Width, half.Height, usesDepths: false);
        Raise(picture);
        gfx.Begin(picture.FitBeside(ref softened).On(gfx), picture.Width, picture.Height, usesDepths: false);
        Draw(half, heat: 0, soft);
        return softened!;
    }

    /// <summary>Takes the finished picture at the size of the one that was drawn, until <see cref="Raise()"/> brings it to the window.</summary>
    public void BeginSmall(Target picture) =>
        gfx.Begin(picture.FitBeside(ref small).On(gfx), picture.Width, picture.Height, usesDepths: false);

    public void Raise() => Raise(small!);

    public void Raise(Target picture) => Draw(picture, heat: 0, raise);

    /// <summary>All of it is sharp.</summary>
    public void DrawInset(Target picture) => Draw(picture, heat: 0, smooth);

    /// <summary>Uses every program once: drivers finish them only then.</summary>
    public void Rehearse(Target picture)
    {
        Soften(picture);
        gfx.Begin(null, (int)App.Size.X, (int)App.Size.Y);
        Shader[] later = Quality.Current switch
        {
            { Scale: > 1 } => [Fine, fineHeat, copy, smooth, Behind, Far, raise, smoothHeat], // with those of the next level
            { SmoothEdges: true } => [copy, smooth, Behind, Far, raise, smoothHeat],
            _ => [plain, smooth, raise, plainHeat],
        };
        if (!App.HasCard && Quality.Current is { SmoothEdges: true, Scale: 1 })
        {
            BeginSmall(picture);
            DrawAll();
            gfx.Begin(null, (int)App.Size.X, (int)App.Size.Y);
            Raise();
        }
        DrawAll();

        void DrawAll() => Array.ForEach(later, shader => Draw(picture, heat: 1, shader));
    }

    private void Draw(Target picture, float heat, Shader shader)
    {
        Use(picture, heat, shader);
        gfx.Draw(screen.On(gfx));
    }

    private void Use(Target picture, float heat, Shader shader, int steps = 1)
    {
        gfx.SetState(Blending.None, testsDepth: false, writesDepth: false);
        gfx.Use(shader.On(gfx));
        gfx.Bind(0, picture.On(gfx));
        gfx.Set("uPicture", 0);
        gfx.Set("uSize", new Vector2(picture.Width, picture.Height));
        gfx.Set("uPart", picture.Part);
        gfx.Set("uHeat", heat);
        gfx.Set("uSteps", steps);
        gfx.Set("uTexels", Quality.Current.Scale);
        if (shader == Behind || shader == Far || shader == Fine)
        {
            Optics.Bind(1);
        }
    }

    private static Shader Program(string part) => new("screen.vert", "smooth.frag", part: part);
}
