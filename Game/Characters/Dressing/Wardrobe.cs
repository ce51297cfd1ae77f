using People;

namespace Game;

/// <summary>Makes bodies on other threads and keeps the last that were asked for, and always those on the field.</summary>
public static class Wardrobe
{
    /// <summary>Both sides, their captains as they toss, and the umpires.</summary>
    private const int MostBodies = 26;

    private static readonly Dictionary<FigureLook, Task<FigureModel>> bodies = [];

    /// <summary>The longest ago first.</summary>
    private static readonly List<FigureLook> asked = [];

    /// <summary>The looks of all who stand on the ground now or are about to.</summary>
    public static IReadOnlyCollection<FigureLook> Worn { get; set; } = [];

    /// <summary>Nothing is being made.</summary>
    public static bool IsAtRest => bodies.Values.All(static body => body.IsCompleted);

    /// <summary>All that are made, whoever wears them.</summary>
    public static IEnumerable<FigureModel> Made => bodies.Values.Where(static body => body.IsCompletedSuccessfully).Select(static body => body.Result);

    public static Task<FigureModel> Fetch(FigureLook look)
    {
        asked.Remove(look);
        asked.Add(look);
        if (!bodies.TryGetValue(look, out var body))
        {
            MakeRoom();
            bodies[look] = body = Workshop.Begin(() => Make(look));
        }
        return body;
    }

    private static FigureModel Make(FigureLook look)
    {
        using var figure = Figure.Create(look);
        return Body.Of(figure, hasFineHead: true);
    }

    private static void MakeRoom()
    {
        while (bodies.Count >= MostBodies && asked.Find(static look => !Worn.Contains(look) && bodies.ContainsKey(look)) is { } oldest)
        {
            bodies.Remove(oldest, out var body);
            if (body is { IsCompletedSuccessfully: true })
            {
                body.Result.Leave();
            }
            asked.Remove(oldest);
        }
    }
}
