using System.Numerics;

namespace Engine;

/// <summary>What is done to the picture that was drawn last, up to the last step, which brings it to the window.</summary>
internal sealed class Finish(Painter painter, Optics optics)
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

    private readonly IGfx gfx = painter.Gfx;
    private readonly FullScreen screen = new();
    private readonly ContactShade contacts = new(painter);
    private readonly EdgeMap edges = new();
    private readonly EdgeMap.Fields fields = new();
    private Target? smoothed, small, halved, softened;

    private static Shader Behind => Optics.HasGlow ? glow : behind;

    /// <summary>For what has no edges, or none that are left out of focus.</summary>
    private static Shader Far => Optics.HasGlow ? farGlow : far;

    private static Shader Fine => Optics.HasGlow ? fineGlow : fine;

    /// <summary>Stretches a picture over the window as it is.</summary>
    public void DrawPlain(Target picture, Camera eye) => Draw(picture, eye.Heat > 0 ? plainHeat : plain, eye);

    /// <summary>Takes the stair-steps off a picture of the window's size, and shows what lies behind the play out of focus.</summary>
    public void DrawSmooth(Target picture, Camera eye, Pane pane)
    {
        if (eye.Heat > 0)
        {
            Draw(picture, smoothHeat, eye);
            return;
        }
        // Without a card it costs time to look for edges and for what is out of focus: below the play nothing is.
        edges.Fill(painter.Lens, painter.Shown, World.Scene!.Clearing);
        foreach (var (low, high) in pane.Hidden)
        {
            edges.Hide(low, high);
        }
        Show(Shown.Lawn, copy, Far);
        Show(Shown.Far, smooth, optics.Focus.HidesEdges(edges.FarFrom) ? Far : Behind, MostStepsFar);
        Show(Shown.Play, smooth, Behind, MostSteps);

        void Show(Shown kind, Shader below, Shader above, int steps = 1)
        {
            Fill(below, -1, optics.Focus.From);
            Fill(above, optics.Focus.From, 1);

            void Fill(Shader shader, float low, float high)
            {
                if (edges.Find(kind, low, high) is { Length: > 0 } corners)
                {
                    Use(picture, shader, eye, steps);
                    fields.Draw(gfx, corners);
                }
            }
        }
    }

    /// <summary>Does so at the picture's own size, which costs the less the smaller it is.</summary>
    public Target SmoothSmall(Target picture, Camera eye, Pane pane)
    {
        picture.FitBeside(ref small).Begin(gfx);
        DrawSmooth(picture, eye, pane);
        return small!;
    }

    /// <summary>Stretches a finished picture over the window.</summary>
    public void Raise(Target picture) => Draw(picture, raise);

    /// <summary>Smooths all of a small picture that lies over another one.</summary>
    public void DrawInset(Target picture) => Draw(picture, smooth);

    /// <summary>
    /// Finishes a picture at its own size, with everything out of focus: to look round each of the window's many pixels for that
    /// would take as long as to draw the picture.
    /// </summary>
    public Target Soften(Target picture)
    {
        picture.FitBeside(ref halved, 2).Begin(gfx);
        Raise(picture);
        picture.FitBeside(ref softened).Begin(gfx);
        Draw(halved!, soft);
        return softened!;
    }

    /// <summary>Shades a picture that is to be brought down where things meet, and takes off its stair-steps: level lines keep some even then.</summary>
    public Target SmoothAhead(Target picture)
    {
        var shade = contacts.Find(picture);
        picture.FitBeside(ref smoothed).Begin(gfx);
        Use(picture, ahead, steps: MostStepsAhead);
        gfx.Bind("uShade", 1, shade.On(gfx));
        gfx.Draw(screen.On(gfx));
        return smoothed!;
    }

    /// <summary>Brings a picture down to the window that was drawn larger, and shows what lies behind the play out of focus.</summary>
    public void DrawFine(Target picture, Camera eye) => Draw(picture, eye.Heat > 0 ? fineHeat : Fine, eye);

    /// <summary>Draws nothing with every program that later pictures of this level may need: drivers finish them only then.</summary>
    public void Rehearse(Target picture)
    {
        optics.Blur(picture, isRehearsal: true);
        Shader[] later = painter.Quality.Kind switch
        {
            PictureKind.Plain => [plain, plainHeat, smooth, raise, soft],
            PictureKind.Smooth => [copy, smooth, Behind, Far, smoothHeat, raise, soft],
            _ => [Fine, fineHeat, copy, smooth, Behind, Far, smoothHeat, raise, soft], // with those of the next level
        };
        foreach (var target in (int?[])[picture.FitBeside(ref halved, 2).On(gfx), null])
        {
            gfx.Begin(target, 0, 0);
            Array.ForEach(later, shader => Draw(picture, shader));
        }
    }

    private void Draw(Target picture, Shader shader, Camera? eye = null)
    {
        Use(picture, shader, eye);
        gfx.Draw(screen.On(gfx));
    }

    private void Use(Target picture, Shader shader, Camera? eye = null, int steps = 1)
    {
        gfx.SetState(Blending.None, testsDepth: false, writesDepth: false);
        gfx.Use(shader.On(gfx));
        gfx.Bind("uPicture", 0, picture.On(gfx));
        gfx.Set("uSize", new Vector2(picture.Width, picture.Height));
        gfx.Set("uPart", picture.Part);
        gfx.Set("uHeat", eye?.Heat ?? 0);
        gfx.Set("uSteps", steps);
        gfx.Set("uTexels", painter.Quality.Scale);
        if (shader == Behind || shader == Far || shader == Fine)
        {
            optics.Bind(1);
        }
    }

    private static Shader Program(string part) => new("screen.vert", "finish.frag", part: part);
}
