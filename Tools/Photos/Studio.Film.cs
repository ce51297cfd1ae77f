using System.Numerics;
using Engine;
using Game;
using SkiaSharp;

namespace Tools.Photos;

/// <summary>Films captains for the page before a match.</summary>
internal sealed partial class Studio
{
    /// <summary>Steps from one picture to the next, in which head and face get where they should.</summary>
    private const int StepsOfPicture = 24;

    /// <summary>How large each picture is.</summary>
    private const int Frame = 512;

    /// <summary>The body hardly moves meanwhile.</summary>
    private const float Pace = .2f;

    /// <summary>Metres by which the camera stands higher than for a face alone.</summary>
    private const float RoomForHair = .014f;

    /// <summary>Degrees from the camera to what he looks at: his rival, then the viewer.</summary>
    private const float Rival = -32, Viewer = 0;

    private static readonly Vector4 calm = new(.30f, 0, .10f, .10f), sure = new(.55f, 0, .02f, .24f), smile = new(.85f, .10f, .12f, .30f);

    private SKImage Film(Host host, Motion motion, FigureView view)
    {
        motion.Speed = Pace;
        var aside = (close.Owner.Position.X - motion.Bone("Chest").Position.X) / 3;
        var height = close.Owner.Position.Y + RoomForHair;
        using var surface = SKSurface.Create(new SKImageInfo(FaceFilm.Columns * Frame, FaceFilm.Rows * Frame));
        for (var number = 0; number < FaceFilm.Columns * FaceFilm.Rows; number++)
        {
            var turned = Math.Min(1, number / (FaceFilm.Turning - 1f));
            var smiles = Math.Max(0, (number + 1f - FaceFilm.Turning) / (FaceFilm.Columns * FaceFilm.Rows - FaceFilm.Turning));
            view.Model!.Mood = Vector4.Lerp(Vector4.Lerp(calm, sure, turned), smile, smiles);
            view.Shut = number is 3 or 4 ? 1 : 0;
            var head = motion.Bone("Head").Position;
            var angle = float.Lerp(Rival, Viewer, turned) * MathF.PI / 180;
            view.LookAt = head + new Vector3(-MathF.Sin(angle), .02f, -MathF.Cos(angle)) * 3.6f;
            ((FigurePlayer)motion.Player).Watch(view.Owner.ToLocal(view.LookAt.Value), 1);
            using (close.Photograph(view.Owner, 16, 16))
            {
                // The face begins to change as it is drawn.
                host.RunSteps(number == 0 ? 4 * StepsOfPicture : StepsOfPicture);
            }
            close.Owner.Position = close.Owner.Position with { X = motion.Bone("Chest").Position.X + aside, Y = height };
            using var picture = Expose(close, view.Owner, Frame);
            var box = SKRect.Create(number % FaceFilm.Columns * Frame, number / FaceFilm.Columns * Frame, Frame, Frame);
            surface.Canvas.DrawImage(picture, box, SKSamplingOptions.Default);
        }
        return surface.Snapshot();
    }
}
