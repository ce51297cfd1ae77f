using People;

namespace Game;

/// <summary>Makes fine heads on other threads, and keeps those of the last few that were seen.</summary>
public static class FineHeads
{
    /// <summary>Each has textures of 7 MB.</summary>
    private const int Most = 8;

    private static readonly Dictionary<FigureLook, Entry> heads = [];

    /// <summary>Whether pictures wait for heads; for those that must not differ.</summary>
    public static bool AreAwaited { get; set; }

    /// <summary>Nothing while a head is being made, or all others are in use.</summary>
    public static FigureHead? Fetch(FigureLook look)
    {
        if (!heads.TryGetValue(look, out var entry))
        {
            if (heads.Count == Most && !DropOldest())
            {
                return null;
            }
            heads[look] = entry = new Entry(Workshop.Begin(() => Make(look)));
        }
        entry.Asked = Clock.Now;
        return entry.Head.IsCompleted || AreAwaited ? entry.Head.GetAwaiter().GetResult() : null;
    }

    /// <summary>One that is there already; none is made.</summary>
    public static FigureHead? Made(FigureLook look) =>
        heads.TryGetValue(look, out var entry) && entry.Head.IsCompleted ? entry.Head.GetAwaiter().GetResult() : null;

    /// <summary>Lets all go: another scene shows other faces.</summary>
    public static void LetGo()
    {
        foreach (var entry in heads.Values)
        {
            entry.Leave();
        }
        heads.Clear();
    }

    /// <summary>In a crowd of players the first keep their heads, or all would be made again and again.</summary>
    private static bool DropOldest()
    {
        var (look, entry) = heads.MinBy(static each => each.Value.Asked);
        if (MathF.Abs(Clock.Now - entry.Asked) < 1)
        {
            return false;
        }
        entry.Leave();
        return heads.Remove(look);
    }

    private static FigureHead Make(FigureLook look)
    {
        using var made = FineHead.Create(look);
        return new FigureHead(
            [.. made.Meshes.Select(static mesh => (Body.Shape(mesh.Skin), Body.Shape(mesh.Eyes)))], made.LongHairMesh is { } hair ? Body.Shape(hair) : null,
            Texels(FineHead.Size, made.Colour, static head => head.Colour), Texels(FineHead.ReliefSize, made.Relief, static head => head.Relief),
            made.Eye, made.Lids, made.Iris, made.Skin, made.Brim);

        // Another window has the head made again.
        Texture Texels(int size, byte[]? first, Func<FineHead, byte[]> part)
        {
            var texture = new Texture(size, size, () => Interlocked.Exchange(ref first, null) ?? part(FineHead.Create(look)));
            texture.Prepare();
            return texture;
        }
    }

    private sealed class Entry(Task<FigureHead> head)
    {
        public Task<FigureHead> Head => head;

        public float Asked { get; set; }

        /// <summary>Waiting for the collector would leave its textures with the card for long.</summary>
        public void Leave()
        {
            if (head.IsCompletedSuccessfully)
            {
                var made = head.GetAwaiter().GetResult();
                made.Colour.Leave();
                made.Relief.Leave();
            }
        }
    }
}
