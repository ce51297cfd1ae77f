namespace Engine;

/// <summary>How much work a picture may take. The interface is always drawn at the window's own size.</summary>
/// <param name="Scale">Size of the picture of the world for that of the window.</param>
/// <param name="ShadowSize">Texels on each side of the shadow map; 0 for no shadows.</param>
/// <param name="SmoothEdges">Takes the stair-steps off edges.</param>
/// <param name="FineCloth">Lets light creep round the folds of clothes and shine on them.</param>
/// <param name="Detail">Factor on the size from which figures are drawn finer.</param>
public sealed record Quality(float Scale, int ShadowSize, bool SmoothEdges, bool FineCloth, float Detail)
{
    /// <summary>Figures further away than this, in metres, throw no shadows on each other.</summary>
    public float ShadowDistance { get; init; } = 120;

    public static Quality Low { get; } = new(.67f, 0, false, false, .15f);

    public static Quality Medium { get; } = new(1, 0, true, true, .7f);

    public static Quality High { get; } = new(1, 1024, true, true, 1);

    /// <summary>Counts from the next picture.</summary>
    public static Quality Current { get; set; } = High;
}
