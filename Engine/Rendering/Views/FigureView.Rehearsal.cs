/*
 * Runs the usual drawing methods on an empty body, so that shaders and textures are used before a
 * real figure appears. Both rehearsals go through Dress, which lends the view the mannequin and
 * blank stances, then gives back its own. They set the nearness flags themselves, since Prepare is
 * not called.
 */
using System.Numerics;

namespace Engine;

/// <summary>Bodies come later than the first picture of a scene, so a mannequin of no size rehearses for them.</summary>
public sealed partial class FigureView
{
    private static readonly FigureModel mannequin = MakeMannequin();

    internal override void Rehearse(Painter painter) => Dress(mannequin, () =>
    {
        var head = mannequin.CloseUp!(true)!.Head;
        _ = (head.Colour.On(painter.Gfx), head.Relief.On(painter.Gfx));
        foreach (var near in (ReadOnlySpan<bool>)[true, false])
        {
            isNear = near;
            showsFace = near;
            makesFace = near;
            Draw(painter);
        }
        if (painter.Quality.Kind == PictureKind.Fine)
        {
            DrawMovement(painter, painter.Lens);
        }
    });

    internal override void RehearseShadow(Painter painter) => Dress(mannequin, () =>
    {
        DrawShadow(painter);
        if (painter.Quality.ShadesFaces)
        {
            (isNear, shownNear) = (true, mannequin.CloseUp!(true));
            DrawShadow(painter);
            // Left set, the mannequin's head could still cast the real figure's shadow.
            shownNear = null;
        }
    });

    /// <summary>Wears another body while something is done.</summary>
    private void Dress(FigureModel other, Action action)
    {
        var (model, stances) = (Model, (before, now));
        Model = other;
        before = new Stance[FigureModel.MostBones];
        now = new Stance[FigureModel.MostBones];
        // A level left from the real body could lie past the mannequin's only shape.
        level = 0;
        action();
        Model = model;
        (before, now) = stances;
        // Draw keeps a mood once it is set; null lets the next one begin with the figure's own.
        Mood = null;
    }

    private static FigureModel MakeMannequin()
    {
        // All three indices name one corner, so the triangle covers no pixel.
        var shape = new FigureShape(new byte[28], new ushort[] { 0, 0, 0 });
        var texture = new Texture(2, 2, new byte[16]);
        var head = new FigureHead([(shape, shape)], shape, shape, texture, default, texture, texture, default, default, default, default, default, default, 1);
        return new FigureModel(new Vector3[FigureModel.MostBones], texture, shape) { CloseUp = _ => new([shape], head), Mood = Vector4.One };
    }
}
