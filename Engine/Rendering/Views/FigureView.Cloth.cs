using System.Numerics;

namespace Engine;

/// <summary>Clothes and tied hair swing after the body; how far is told by <see cref="LooseCloth"/>, and how loose each place is by the shader.</summary>
public sealed partial class FigureView
{
    /// <summary>How deep a shirt's folds are for each metre that it swings, and how many of them run past a place for each that it rises.</summary>
    private const float FoldsDepth = 40, DeepestFolds = .85f, FoldsRun = 6;

    /// <summary>What carries the shirt, each trouser leg, tied hair and each sleeve.</summary>
    private static readonly string[] carriers = ["hips", "leftFoot", "rightFoot", "head", "leftForearm", "rightForearm"];

    /// <summary>Hair hangs from behind its joint.</summary>
    private static readonly Vector3 backOfHead = new(0, .08f, -.12f);

    private readonly int[] carrierBones = new int[carriers.Length];
    private readonly LooseCloth[] cloth = new LooseCloth[carriers.Length];
    private readonly Vector4[] sway = new Vector4[carriers.Length];

    private void FindCarriers()
    {
        for (var part = 0; part < carriers.Length; part++)
        {
            carrierBones[part] = Math.Max(0, motion.Player.FindBone(carriers[part]));
        }
    }

    /// <param name="isCut">Another picture begins. In a replay it may show another moment: then nobody has gone from there to here.</param>
    private void SwingCloth(bool isCut)
    {
        // At its end a replay stands still until another picture covers it.
        var stays = isCut || now.AsSpan().SequenceEqual(before);
        for (var part = 0; part < cloth.Length; part++)
        {
            if (stays)
            {
                cloth[part].Stay(isCut);
                continue;
            }
            var bone = carrierBones[part];
            cloth[part].Follow(Place(now[bone]) - Place(before[bone]));

            Vector3 Place(Stance stance) => bone != head ? stance.Place : stance.Place + Vector3.Transform(backOfHead, stance.Turn);
        }
    }

    private void SetSway(IGfx gfx)
    {
        for (var part = 0; part < cloth.Length; part++)
        {
            sway[part] = new Vector4(cloth[part].Between(between), Model!.HasPads ? 0 : 1);
        }
        gfx.Set("uSway", sway);
        gfx.Set("uSwing", new Vector2(Math.Clamp(cloth[0].Liveliness * FoldsDepth - .4f, -.4f, DeepestFolds), sway[0].Y * FoldsRun));
    }
}
