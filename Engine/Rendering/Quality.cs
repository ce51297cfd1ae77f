using System.Numerics;

namespace Engine;

/// <summary>How much work a picture may take. The interface is always drawn at the window's own size.</summary>
/// <param name="Scale">
/// Size of the picture of the world for that of the window, which decides what kind of picture it is. Above 1 it is as large as the card can
/// draw in time; 2 makes each pixel of four, and more of those around it.
/// </param>
/// <param name="ShadowSize">Texels on each side of the shadow map; 0 for no shadows.</param>
/// <param name="FineCloth">Draws the folds that a pose makes in clothes, and fine heads.</param>
/// <param name="Detail">Factor on the size from which figures are drawn finer.</param>
public sealed record Quality(float Scale, int ShadowSize, bool FineCloth, float Detail)
{
    /// <summary>Figures further away than this, in metres, throw no shadows on each other.</summary>
    public float ShadowDistance { get; init; } = 160;

    /// <summary>At how many places round the one it is looked up whether it lies in shadow: the more, the rounder are the edges.</summary>
    public int ShadowLooks { get; init; } = 4;

    /// <summary>How the way to each of them becomes that to the next: cosine and sine of a turn, longer than 1 to go farther out.</summary>
    public Vector2 ShadowTurn { get; init; } = Vector2.UnitY;

    /// <summary>Which of a body's levels throws its shadow, if it has so many.</summary>
    public int ShadowShape { get; init; } = int.MaxValue;

    /// <summary>Only figures that fill more of the picture's height have their finest shape.</summary>
    public float FinestShapes { get; init; } = 1.2f;

    /// <summary>
    /// From these shares of the picture's height on a figure's head has the finest of three shapes, and the next one: without a
    /// card the corners of a single face can take longer than all else in a picture.
    /// </summary>
    public (float Finest, float Fine) HeadShapes { get; init; } = (float.PositiveInfinity, 1.2f);

    /// <summary>Shadows are fine enough for those of a nose and of hair on a face.</summary>
    public bool ShadesFaces { get; init; }

    /// <summary>Near faces have the oil and the small forms of skin.</summary>
    public bool FineSkin { get; init; }

    /// <summary>Factor on the locks and tufts of near hair.</summary>
    public float HairDensity { get; init; } = 1;

    /// <summary>Factor on the texels across the shadows that lie on the ground.</summary>
    public int GroundShadows { get; init; } = 1;

    /// <summary>The ground shows single blades where half the picture's height shows so many metres of what stands there, or less.</summary>
    public float NearGround { get; init; } = 1.35f;

    /// <summary>Blades stand round what a camera sees from near, instead of being painted on the ground.</summary>
    public bool HasStandingGrass { get; init; }

    /// <summary>The finest level of bodies' textures in use. Level 0 is four times as large as the next, and seldom seen without a card.</summary>
    public int BodyTexture { get; init; } = 1;

    /// <summary>Clothes show the small folds in which they are worn.</summary>
    public bool WornCloth { get; init; }

    /// <summary>So many faces have the largest textures at once.</summary>
    public int LargeFaces { get; init; } = 3;

    /// <summary>Largest disc that a point becomes out of focus, as a share of the picture's height: as large as can be drawn smoothly.</summary>
    public float LargestDisc { get; init; } = .0050f;

    /// <summary>How much wider the lens is open for a single man. In a fine picture he would look cut out of another one before stands that melt.</summary>
    public float PortraitOpening { get; init; } = 2.5f;

    /// <summary>Spectators look where the ball is, and cheer.</summary>
    public bool HasLivelyCrowd { get; init; } = true;

    /// <summary>Spectators and the land round the ground are painted finer.</summary>
    public bool HasFineSurroundings { get; init; }

    /// <summary>What becomes of its pictures on their way to the window. Two levels with the same kind draw with the same programs.</summary>
    internal PictureKind Kind => Scale < 1 ? PictureKind.Plain : Scale > 1 ? PictureKind.Fine : PictureKind.Smooth;

    public static Quality Low { get; } = new(.67f, 0, false, .15f) { HasLivelyCrowd = false };

    public static Quality Medium { get; } = new(1, 0, true, .7f);

    public static Quality High { get; } = new(1, 1024, true, 1);

    /// <summary>For machines with a graphics card.</summary>
    public static Quality Ultra { get; } = new(CardPace.Largest, 4096, true, 4)
    {
        ShadowLooks = 16,
        ShadowTurn = new(-.80f, .73f), // seeds in a sunflower lie so
        ShadowShape = 0,
        FinestShapes = .55f,
        HeadShapes = (.55f, .37f),
        ShadesFaces = true,
        FineSkin = true,
        HairDensity = 2.8f,
        GroundShadows = 2,
        NearGround = 6,
        HasStandingGrass = true,
        BodyTexture = 0,
        WornCloth = true,
        LargeFaces = 24,
        LargestDisc = .0057f,
        PortraitOpening = .6f,
        HasFineSurroundings = true,
    };

    /// <summary>Counts from the next picture. What is made beforehand asks it; what is drawn asks <see cref="Painter.Quality"/>.</summary>
    public static Quality Current { get; set; } = High;

    /// <summary>The <see cref="Scale"/> that pictures of play really have: a smaller one than the level asks for while they are late.</summary>
    public static float ScaleInUse { get; internal set; } = 1;
}
