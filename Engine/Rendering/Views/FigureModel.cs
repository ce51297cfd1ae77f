using System.Numerics;

namespace Engine;

/// <summary>
/// A body that bones move. It is modelled at rest, in metres, y up, facing +z, with its left at +x: drawing turns it to
/// the world's side. Triangles run anticlockwise seen from outside.
/// </summary>
/// <param name="joints">Where each bone starts at rest, by its number; at most <see cref="MostBones"/>.</param>
/// <param name="skin">Colour and, in place of opacity, gloss.</param>
/// <param name="levels">The same body from fine to coarse. Near figures take the first, shadows the last.</param>
public sealed class FigureModel(IReadOnlyList<Vector3> joints, Texture skin, params FigureShape[] levels)
{
    public const int MostBones = 38;

    public IReadOnlyList<Vector3> Joints { get; } = joints;

    public Texture Skin { get; } = skin;

    public IReadOnlyList<FigureShape> Levels { get; } = levels;

    /// <summary>How far each bone lies beside the place that clips give it, as its carrier turns; null where they agree.</summary>
    public (int Carrier, IReadOnlyList<Vector3> Ways)? Shifts { get; init; }

    /// <summary>
    /// The arms, each told by shoulder and elbow, with its bones in the order of <see cref="CrossingArm.Bones"/>, and how far
    /// bones move besides as it rises above the level; again as the carrier turns.
    /// </summary>
    public IReadOnlyList<(int From, int To, IReadOnlyList<Vector3> Ways)> Lifts { get; init; } = [];

    /// <summary>What is printed on the clothes; null for nothing.</summary>
    public ClothPrint? Print { get; init; }

    /// <summary>
    /// How its cloth hangs, and how much of it the second way; null for smooth cloth. The texture lies on the body as its skin does,
    /// and holds how steeply cloth rises round a limb and up it: one way in red and green, the other in blue and alpha, level at one half.
    /// </summary>
    public (Texture Slopes, float Share)? Drape { get; init; }

    /// <summary>
    /// How a shirt hangs from raised arms, and trousers from bent legs: their slopes, laid as those of <see cref="Drape"/>, and how far
    /// the shirt's points move and where they face.
    /// </summary>
    public (Texture Slopes, Texture Shifts)? RaisedDrape { get; init; }

    /// <summary>
    /// The smaller folds of worn clothes, which only a graphics card draws: their slopes, laid as those of <see cref="Drape"/>, and in blue
    /// how deep in a fold a place lies.
    /// </summary>
    public Lazy<Texture>? Folds { get; init; }

    /// <summary>Pads hold the cloth of the legs; without them it falls and swings.</summary>
    public bool HasPads { get; init; }

    /// <summary>Eyes that can shut; null without any.</summary>
    public Eyes? Eyes { get; init; }

    /// <summary>What takes the place of the finer levels near a camera, as soon as it is made; true asks for a face that fills the picture.</summary>
    public Func<bool, NearFigure?>? CloseUp { get; init; }

    /// <summary>
    /// What shows in the face: how far the corners of the mouth rise, how far it opens, how far the brows rise, how far the eyes
    /// narrow: 0 to 1, or below 0 the other way.
    /// </summary>
    public Vector4 Mood { get; set; }

    /// <summary>Takes its textures to the card before it shows.</summary>
    internal void Bring(Painter painter)
    {
        painter.Bring(Skin);
        if (Print is { } print)
        {
            painter.Bring(print.Depths);
        }
        if (Drape is { Slopes: var slopes })
        {
            painter.Bring(slopes);
        }
        if (RaisedDrape is { Slopes: var raised, Shifts: var shifts })
        {
            painter.Bring(raised);
            painter.Bring(shifts);
        }
        if (Quality.Current.WornCloth && Folds is { } folds)
        {
            painter.Bring(folds.Value);
        }
    }

    /// <summary>Frees what the card holds of it, unless somebody still wears it: the collector would come for it much later.</summary>
    public void Leave()
    {
        if (World.Visuals.Exists(visual => visual is FigureView view && view.Model == this))
        {
            return;
        }
        Skin.Leave();
        Print?.Depths.Leave();
        foreach (var level in Levels)
        {
            level.Leave();
        }
    }
}

/// <summary>The body alone, from fine to coarse, and its head.</summary>
public sealed record NearFigure(IReadOnlyList<FigureShape> Bodies, FigureHead Head);

/// <summary>A head of its own for close-ups.</summary>
/// <param name="Levels">From fine to coarse. Eyes, mouth and the skin round them are not part of the skin.</param>
/// <param name="Locks">Its uppermost hair, for close-ups.</param>
/// <param name="LongHair">What hangs free or is tied behind it.</param>
/// <param name="Strands">Hairs of both: how bright they are, how far up their shine lies and, as opacity, how much they cover.</param>
/// <param name="HairColour">What they are dyed with.</param>
/// <param name="Colour">With gloss in place of opacity: of skin above one half, of hair below.</param>
/// <param name="Relief">Where the surface looks at rest, and how much sky it sees.</param>
/// <param name="Eye">The middle of the left eye's ball at rest, and half the width of its opening.</param>
/// <param name="Lids">How far the eyes open up and down, and how much the outer corner is higher.</param>
/// <param name="Brim">
/// The oval that throws a hat's shadow on the face: half its width and length, how far ahead its middle lies, its height.
/// </param>
/// <param name="Mouth">Half its width and the height of its line at rest; how far the lips part at most, and how far the jaw falls then.</param>
/// <param name="Smile">How much more of it is on the left, how high it goes, and the power by which the lips part.</param>
/// <param name="Rows">How much of the textures' height a metre of the face takes.</param>
public sealed record FigureHead(
    IReadOnlyList<(FigureShape Skin, FigureShape Eyes)> Levels, FigureShape? Locks,
    FigureShape? LongHair, Texture Strands, Vector3 HairColour, Texture Colour, Texture Relief,
    Vector4 Eye, Vector3 Lids, Vector3 Iris, Vector4 Brim, Vector4 Mouth, Vector3 Smile, float Rows);

/// <summary>Letters on chest and back, and a badge.</summary>
/// <param name="Depths">How deep inside the letters a place is, with their edges at one half: the chest in red, the back in
/// green; and inside the badge's light shield and the field on it.</param>
/// <param name="Badge">The colour of the badge's field.</param>
/// <param name="Chest">Takes a place of the resting body to the texture: factors across and up, then what is added.</param>
/// <param name="Hat">The same for the front of cap, hat or helmet.</param>
public sealed record ClothPrint(Texture Depths, Vector3 Ink, Vector3 ChestInk, Vector3 Badge, Vector4 Chest, Vector4 Back, Vector4 Hat);

/// <summary>What shuts over a figure's eyes.</summary>
/// <param name="Place">The middle of the left eye at rest.</param>
/// <param name="Lids">The lids' colour, 0 to 1.</param>
public sealed record Eyes(Vector3 Place, float HalfWidth, Vector3 Lids);

/// <summary>One level of detail of a figure.</summary>
/// <param name="vertices">
/// 28 bytes each: place (3 floats), normal (3 signed bytes), how far the point moves straight between its bones instead of
/// round their joint (a signed byte), texture place (2 unsigned shorts), bones (4 bytes) and their weights (4 bytes, 255 in all).
/// </param>
public sealed class FigureShape(ReadOnlyMemory<byte> vertices, ReadOnlyMemory<ushort> indices) : Resource
{
    private static readonly VertexPart[] layout =
    [
        new(3, NumberKind.Float), new(4, NumberKind.SignedShare), new(2, NumberKind.ShortShare),
        new(4, NumberKind.Byte), new(4, NumberKind.Share),
    ];

    private const int VertexSize = 28;

    /// <summary>What its first points and corners show, without a copy of them.</summary>
    public FigureShape First(int points, int corners) => new(vertices[..(points * VertexSize)], indices[..corners]);

    private protected override int Upload(IGfx gfx) => gfx.MakeMesh(new MeshData(vertices, layout, indices));
}
