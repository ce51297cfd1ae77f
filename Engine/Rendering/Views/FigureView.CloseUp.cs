using System.Numerics;

namespace Engine;

/// <summary>The fine head that takes the place of the plain one near a camera.</summary>
public sealed partial class FigureView
{
    private static readonly Shader nearSkin = new("figure.vert", "figure.frag", part: "CLOSE");
    private static readonly HeadShaders plain = new(""), fine = new("\n#define FINE");

    private static readonly Shader headShade = new("figure.vert", "shade.frag", part: "SHADE 1\n#define HEAD");
    private static readonly Shader hairShade = new("figure.vert", "shade.frag", part: "SHADE 1\n#define HEAD\n#define HAIR");

    /// <summary>How far the upper and the lower lid of laughing or peering eyes shut.</summary>
    private const float UpperLid = .17f, LowerLid = .50f;

    /// <summary>How far the upper lid always hangs: more looks tired, or hostile.</summary>
    private const float RestingLid = .08f;

    /// <summary>What shows in the face now; it takes a moment to change.</summary>
    internal Vector4? Mood { get; private set; }

    private Vector4 nextMood;

    /// <summary>The fine head of the last picture, if it showed.</summary>
    private NearFigure? shownNear;

    /// <summary>Nose, brows, hair and hat throw real shadows on the face where those are fine enough.</summary>
    private bool ShadesItself(Painter painter) => isNear && shownNear is not null && painter.Quality.ShadesFaces;

    private void DrawHeadsShadow(Painter painter, FigureHead head)
    {
        var (face, features) = head.Levels[0];
        Draw(painter, headShade, head, face);
        Draw(painter, headShade, head, features);
        if (head.LongHair is { } longHair)
        {
            Draw(painter, hairShade, head, longHair);
        }
        if (head.Locks is { } locks)
        {
            Draw(painter, hairShade, head, locks);
        }
    }

    /// <summary>The software driver runs through every branch of a program for each pixel: what few pixels need has its own.</summary>
    private void DrawHead(Painter painter, FigureHead head)
    {
        var (face, features) = head.Levels[Math.Max(0, head.Levels.Count - headShape)];
        var (skin, eyes, hair) = painter.Quality.FineSkin ? fine : plain;
        Draw(painter, skin, head, face);
        Draw(painter, eyes, head, features);
        if (head.LongHair is null && (head.Locks is null || !isNear))
        {
            return;
        }
        painter.Gfx.SetState(Blending.Covered, hidesBacks: true);
        if (head.LongHair is { } longHair)
        {
            Draw(painter, hair, head, longHair);
        }
        if (isNear && head.Locks is { } locks)
        {
            Draw(painter, hair, head, locks);
        }
        painter.Gfx.SetState(Blending.None, hidesBacks: true);
    }

    private void Draw(Painter painter, Shader shader, FigureHead face, FigureShape shape)
    {
        var (gfx, feeling) = (painter.Gfx, Mood ?? default);
        feeling.Y = MathF.Pow(MathF.Max(0, feeling.Y), face.Smile.Z);
        feeling.Y = MathF.Min(feeling.Y * laughter, MathF.Max(feeling.Y, WidestMouth));
        painter.Use(shader);
        painter.ShineOn(now[hips].Place);
        gfx.Bind("uSkin", 0, (shader == plain.Hair || shader == fine.Hair || shader == hairShade ? face.Strands : face.Colour).On(gfx));
        gfx.Bind("uRelief", 1, face.Relief.On(gfx));
        gfx.Set("uShadesItself", ShadesItself(painter) && painter.Shadow is not null ? 1f : 0);
        gfx.Set("uBrim", face.Brim);
        gfx.Set("uSunAtRest", Vector3.Transform(painter.Lights[0].Towards, Quaternion.Inverse(now[head].Turn)) * new Vector3(-1, 1, 1));
        gfx.Set("uMood", feeling);
        gfx.Set("uMouth", face.Mouth);
        gfx.Set("uSmile", new Vector2(face.Smile.X, face.Smile.Y));
        gfx.Set("uDye", face.HairColour);
        if (shader == plain.Eyes || shader == fine.Eyes)
        {
            gfx.Set("uRows", face.Rows);
            gfx.Set("uShut", MathF.Max(Shut, RestingLid + UpperLid * feeling.W));
            gfx.Set("uLeftEye", face.Eye);
            gfx.Set("uLids", face.Lids * new Vector3(openness, openness * (1 - LowerLid * feeling.W), 1));
            gfx.Set("uIris", face.Iris);
            gfx.Set("uGaze", Gaze(face, painter.Between));
        }
        Draw(gfx, shape);
    }

    /// <summary>
    /// Eyes never rest: they dart about a little round what they look at, and turn at most 22 degrees, for from afar nothing but
    /// white would be left.
    /// </summary>
    private Vector3 Gaze(FigureHead face, float between)
    {
        const float steepest = .40f;
        var stance = Stance.Between(before[head], now[head], between);
        var way = Vector3.UnitZ;
        if (LookAt is { } target)
        {
            var eyes = stance.Place + Vector3.Transform((new Vector3(0, face.Eye.Y, face.Eye.Z) - Model!.Joints[head]) * stance.Size, stance.Turn);
            way = Vector3.Transform(target - eyes, Quaternion.Inverse(stance.Turn));
            // Nobody squints at what is beside or behind him.
            way = way.Z > .35f * way.Length() ? new Vector3(-way.X, way.Y, way.Z) : Vector3.UnitZ;
        }
        way /= way.Z;
        var moment = (int)(Clock.Steps * Clock.Step * 1.3f) * 2.4f + Owner.Position.X;
        var aside = new Vector2(way.X + .035f * MathF.Sin(moment * 7), way.Y + .02f * MathF.Sin(moment * 11));
        aside *= MathF.Min(1, steepest / MathF.Max(aside.Length(), .001f));
        return new Vector3(aside, 1);
    }

    private sealed record HeadShaders(Shader Skin, Shader Eyes, Shader Hair)
    {
        /// <param name="more">What else the texts ask for.</param>
        public HeadShaders(string more)
            : this(new("figure.vert", "head.frag", part: "HEAD 1" + more), new("figure.vert", "head.frag", part: "HEAD 1\n#define EYES" + more),
                new("figure.vert", "hair.frag", part: "HEAD 1\n#define HAIR" + more))
        {
        }
    }
}
