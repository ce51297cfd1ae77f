using System.Numerics;
using Engine;
using Game;

namespace Tools.Watching;

/// <summary>What a viewer sees of the ground, also from one picture to the next.</summary>
internal sealed class Sight
{
    /// <summary>Who is nearer to the edge of the picture than this share of its size may come and go there.</summary>
    private const float Edge = .02f;

    private Picture before = new(default, []), now = new(default, []);

    /// <summary>Seconds of play for which this picture has stood, whether or not its camera moves.</summary>
    public float Seconds { get; private set; }

    /// <summary>One step; to be asked after the pages were laid out.</summary>
    public void Look()
    {
        var isCovered = CONTROLLER.isLoadingpage || Overlay.Softens || Camera.Current is { IsSoft: true } || Scene.Current.Find("PictureWipe")?.Get<PictureWipe>() is { IsClosed: true };
        (before, now) = (now, new(isCovered ? default : Viewpoint.Now, Overlay.FindHidden()));
        Seconds = now.Eye.HasCutSince(before.Eye) ? 0 : Seconds + Clock.Delta;
    }

    public bool Shows(Vector3 place) => now.Shows(place);

    /// <summary>The viewer had a place before his eyes a step ago and has it now: he sees what changes there.</summary>
    public bool Keeps(Vector3 place) => !now.Eye.HasCutSince(before.Eye) && before.Shows(place) && now.Shows(place);

    /// <summary>How far two places are apart in the picture, as a share of its height.</summary>
    public float Apart(Vector3 one, Vector3 other) => Vector2.Distance(now.At(one), now.At(other)) / 2;

    /// <param name="Hidden">Where pages hide the world, as in <see cref="Overlay.FindHidden"/>.</param>
    private sealed record Picture(Viewpoint Eye, List<(Vector2 Low, Vector2 High)> Hidden)
    {
        public bool Shows(Vector3 place)
        {
            if (Eye.Lens is not { } lens || lens.Owner.ToLocal(place).Z < lens.Near)
            {
                return false;
            }
            var at = At(place) / new Vector2(App.Size.X / App.Size.Y, 1);
            return MathF.Max(MathF.Abs(at.X), MathF.Abs(at.Y)) < 1 - Edge
                && !Hidden.Exists(box => at.X > box.Low.X && at.Y > box.Low.Y && at.X < box.High.X && at.Y < box.High.Y);
        }

        /// <summary>From the middle of the picture, in halves of its height.</summary>
        public Vector2 At(Vector3 place)
        {
            var at = Eye.Lens!.OnScreen(place);
            return (new Vector2(at.X, at.Y) * 2 - App.Size) / App.Size.Y;
        }
    }
}
