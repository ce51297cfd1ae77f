using People;
using People.Faces;
using People.Output;

namespace Game;

/// <summary>
/// Makes fine heads on other threads, and keeps those of the last few that were seen: some for faces that fill the picture,
/// and more on textures of half the size for people who stand some metres away.
/// </summary>
public static class FineHeads
{
    /// <summary>Small heads have textures of not quite 2 MB: one for everybody on the ground, and for who comes next.</summary>
    public const int MostSmall = 16;

    /// <summary>Large heads have textures of 7 MB.</summary>
    public static int MostLarge => Quality.Current.LargeFaces;

    /// <summary>What the first three large ones need.</summary>
    public static IEnumerable<int> FirstTextures => [1024, 512, 1024, 512, 1024, 512];

    private static readonly Dictionary<FigureLook, Entry> large = [], small = [];

    /// <summary>Painted with the first head, not when hair first shows.</summary>
    private static readonly Lazy<Texture> strands = new(static () =>
    {
        var sheet = new Texture(HairSheet.Size, HairSheet.Size, HairSheet.Paint);
        sheet.Prepare();
        return sheet;
    });

    /// <summary>Whether pictures wait for heads; for those that must not differ.</summary>
    public static bool AreAwaited { get; set; }

    /// <summary>Nothing is being made.</summary>
    public static bool IsAtRest => large.Values.Concat(small.Values).All(static entry => entry.Head.IsCompleted);

    /// <summary>The other one while it is being made; nothing without either, or while all others are in use.</summary>
    public static FigureHead? Fetch(FigureLook look, bool isLarge = true)
    {
        look = Calm(look);
        if (isLarge && Find(large, look, MostLarge, true) is { } head)
        {
            return head;
        }
        return isLarge && large.ContainsKey(look) ? Made(small, look) : Made(large, look) ?? Find(small, look, MostSmall, false);
    }

    /// <summary>The renderer moves the face: all expressions share a head.</summary>
    public static FigureLook Calm(FigureLook look) =>
        look.Face.Expression == Expression.Calm ? look : look with { Face = look.Face with { Expression = Expression.Calm } };

    /// <summary>Lets all go: another scene shows other faces.</summary>
    public static void LetGo()
    {
        foreach (var heads in new[] { large, small })
        {
            foreach (var entry in heads.Values)
            {
                entry.Leave();
            }
            heads.Clear();
        }
    }

    private static FigureHead? Find(Dictionary<FigureLook, Entry> heads, FigureLook look, int most, bool isLarge)
    {
        if (!heads.TryGetValue(look, out var entry))
        {
            if (heads.Count >= most && !DropOldest(heads))
            {
                return null;
            }
            heads[look] = entry = new Entry(Workshop.Begin(() => Make(look, isLarge)));
        }
        entry.Asked = Clock.Now;
        return entry.Head.IsCompleted || AreAwaited ? entry.Head.GetAwaiter().GetResult() : null;
    }

    private static FigureHead? Made(Dictionary<FigureLook, Entry> heads, FigureLook look)
    {
        if (!heads.TryGetValue(look, out var entry) || !entry.Head.IsCompleted)
        {
            return null;
        }
        entry.Asked = Clock.Now;
        return entry.Head.GetAwaiter().GetResult();
    }

    /// <summary>In a crowd of players the first keep their heads, or all would be made again and again.</summary>
    private static bool DropOldest(Dictionary<FigureLook, Entry> heads)
    {
        var (look, entry) = heads.MinBy(static each => each.Value.Asked);
        if (MathF.Abs(Clock.Now - entry.Asked) < 1)
        {
            return false;
        }
        entry.Leave();
        return heads.Remove(look);
    }

    private static FigureHead Make(FigureLook look, bool isLarge)
    {
        using var made = FineHead.Create(look, !isLarge, Quality.Current.HairDensity);
        return new FigureHead(
            [.. made.Meshes.Select(static mesh => (Body.Shape(mesh.Skin), Body.Shape(mesh.Eyes)))],
            Shape(made.Locks), Shape(made.LongHair), strands.Value, made.HairColour,
            Texels(made.Size, made.Colour, static head => head.Colour), Texels(made.ReliefSize, made.Relief, static head => head.Relief),
            made.Eye, made.Lids, made.Iris, made.Brim, made.Mouth, made.Smile, FineHead.Rows);

        static FigureShape? Shape(FigureMesh? hair) => hair is null ? null : Body.Shape(hair);

        // Another window has the head made again.
        Texture Texels(int size, byte[]? first, Func<FineHead, byte[]> part)
        {
            var texture = new Texture(size, size, () => Interlocked.Exchange(ref first, null) ?? part(FineHead.Create(look, !isLarge)));
            texture.Prepare();
            return texture;
        }
    }

    private sealed class Entry(Task<FigureHead> head)
    {
        public Task<FigureHead> Head => head;

        public float Asked { get; set; }

        /// <summary>Waiting for the collector would leave all this with the card for long.</summary>
        public void Leave()
        {
            if (head.IsCompletedSuccessfully)
            {
                var made = head.GetAwaiter().GetResult();
                made.Colour.Leave();
                made.Relief.Leave();
                foreach (var (skin, eyes) in made.Levels)
                {
                    skin.Leave();
                    eyes.Leave();
                }
                made.Locks?.Leave();
                made.LongHair?.Leave();
            }
        }
    }
}
