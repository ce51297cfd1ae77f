using System.Numerics;

namespace Engine;

/// <summary>
/// What a camera is focused on, and how far out of focus all that lies behind it is. It moves from one to another as if by hand; only a
/// cut changes it at once.
/// </summary>
internal sealed class Focus
{
    /// <summary>Metres to something that nothing lies behind.</summary>
    public const float EverythingSharp = 1e9f;

    /// <summary>How wide the lens is open, in metres: far things become discs as large as this looks in focus.</summary>
    private const float Opening = .016f;

    /// <summary>
    /// A long lens is as much wider as it draws people larger: metres for each half-height that a metre fills from a metre away.
    /// So what is a little behind a far man is out of focus too.
    /// </summary>
    private const float LongLens = .0015f;

    /// <summary>How many times the largest disc far things would become, if it could be drawn.</summary>
    private const float FarBeyond = 5.5f;

    /// <summary>
    /// Metres from top to bottom of a picture between which it becomes one of a single man, and metres behind him within which others
    /// are with him.
    /// </summary>
    private const float WithOthers = 4.2f, HisOwn = 3.2f, WithHim = 5;

    /// <summary>What becomes discs of one divided by this of the picture's height shows out of focus alone; the shader knows it too.</summary>
    private const float BlurredAlone = 500;

    /// <summary>Nobody sees that a smaller one is no point.</summary>
    private const float SmallestDisc = .0003f;

    /// <summary>So many times as far away as the focus things are still sharp; shaders count on it.</summary>
    private const float Sharp = 1.08f;

    /// <summary>How far below a light its glow reaches, in half-heights of the picture.</summary>
    private const float GlowReach = .2f;

    /// <summary>
    /// Seconds in which the focus comes two thirds of the way to somebody else, and the same for how far the lens is open: within
    /// a shot the stands look alike.
    /// </summary>
    private const float PullTime = .6f, OpeningTime = 6;

    /// <summary>
    /// So many times as far away as the nearest man somebody is no more looked at, and the share of the way there on which he is
    /// lost by and by.
    /// </summary>
    private const float TooFar = 2.8f, Fading = .33f;

    /// <summary>Metres from a man's hips to his chest: who is seen from there up is in the picture.</summary>
    private const float Chest = .5f;

    /// <summary>So long after a cut people may still be on their way to where the shot begins.</summary>
    private const float CutTime = .1f;

    /// <summary>One divided by the metres to what is in focus.</summary>
    private float nearness;

    /// <summary>What was shown last: by which camera, after how many cuts, since when and until when.</summary>
    private (Camera? Camera, int Cuts) shot;
    private float cutAt, shownAt;

    /// <summary>What far things become out of focus: the share of the picture's height that each point of them fills.</summary>
    public float Disc { get; private set; }

    /// <summary>Below this height of the picture, from -1 to 1, everything is in focus and nothing glows.</summary>
    public float From { get; private set; }

    /// <summary>Something in the picture is out of focus.</summary>
    public bool Blurs => From < 1 && Disc > SmallestDisc;

    /// <summary>So little shows sharp of what is so many metres away that its edges need no smoothing.</summary>
    public bool HidesEdges(float distance) => Disc * (1 - Sharp / (nearness * distance)) > .7f / BlurredAlone;

    /// <summary>Follows the play, and gives the metres to what is in focus.</summary>
    /// <param name="isLawn">Nothing but the lawn shows behind the play, which looks the same out of focus.</param>
    public float Pull(Camera camera, Painter painter, bool isLawn)
    {
        var (lens, quality) = (painter.Lens, painter.Quality);
        var (wanted, now) = (1 / (camera.Focus ?? Subject(lens, painter.Shown)), Clock.Real + Clock.Between * Clock.Step);
        if (shot != (camera, camera.Stances.Cuts))
        {
            (shot, cutAt) = ((camera, camera.Stances.Cuts), now);
        }
        var passed = now - cutAt < CutTime ? float.PositiveInfinity : now - shownAt;
        nearness = float.Lerp(wanted, nearness, MathF.Exp(-passed / PullTime));
        shownAt = now;
        var size = lens.Magnification * nearness / 2;
        var open = MathF.Max(Opening, LongLens * lens.Magnification) * float.Lerp(1, quality.PortraitOpening, Closeness(lens, 1 / nearness));
        Disc = float.Lerp(MathF.Min(open * size, quality.LargestDisc * FarBeyond), Disc, MathF.Exp(-passed / OpeningTime));
        From = isLawn || (Disc <= SmallestDisc && !Optics.HasGlow) ? 1 : MathF.Max(-1, lens.GroundUpTo(Sharp / nearness) - (Optics.HasGlow ? GlowReach : 0));
        return 1 / nearness;
    }

    /// <summary>
    /// Metres to the farthest of those who are not much farther away than the nearest one, so that a bowler and his batsman are
    /// both sharp, and a fielder far behind them changes nothing. Without anybody everything is.
    /// </summary>
    private static float Subject(Lens lens, List<Visual> shown)
    {
        var nearest = EverythingSharp;
        foreach (var visual in shown)
        {
            nearest = MathF.Min(nearest, Away(visual));
        }
        // All others count less by and by, or the focus would jump as somebody goes away.
        var (sum, weights, tooFar) = (0f, 0f, float.Lerp(TooFar, MathF.Min(TooFar, 1 + WithHim / nearest), Closeness(lens, nearest)));
        foreach (var visual in shown)
        {
            var away = Away(visual);
            var weight = Math.Clamp((tooFar - away / nearest) / (Fading * (tooFar - 1)), 0, 1) * MathF.Pow(away / nearest, 4);
            (sum, weights) = (sum + weight * away, weights + weight);
        }
        return nearest < EverythingSharp ? sum / weights : EverythingSharp;

        // Whoever leaves the picture counts as if he went away from it.
        float Away(Visual visual)
        {
            if (visual is not FigureView { ShadowFrom: { } place })
            {
                return EverythingSharp;
            }
            var seen = Vector4.Transform(new Vector4(place + Vector3.UnitY * Chest, 1), lens.View);
            var edge = MathF.Max(MathF.Abs(seen.X), MathF.Abs(seen.Y)) / MathF.Max(seen.W, .1f);
            return edge > 1.1f ? EverythingSharp : MathF.Max(1, seen.W) * (1 + 12 * MathF.Max(0, edge - .8f));
        }
    }

    /// <summary>How much the picture belongs to somebody who is so far away, from 0 to 1.</summary>
    private static float Closeness(Lens lens, float away) => Math.Clamp((WithOthers - 2 * away / lens.Magnification) / (WithOthers - HisOwn), 0, 1);
}
