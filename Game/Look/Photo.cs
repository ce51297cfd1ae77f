using SkiaSharp;

namespace Game;

/// <summary>
/// Photographs of players and grounds, for all pages. Each is read beside play when it is first asked for, and goes when
/// others need the room.
/// </summary>
public sealed class Photo
{
    /// <summary>Pixels round a figure that hold its shadow, and those of one metre.</summary>
    public const int Margin = 48, PixelsPerMetre = 410;

    private const long MostBytes = 64 << 20;

    /// <summary>The same between balls: the next picture is a card with a face or two.</summary>
    private const long MostBytesInPlay = 8 << 20;

    /// <summary>Where those lie that are kept small.</summary>
    private const string OutOfFocus = "Photos/Backdrop/";

    private static readonly Dictionary<string, Photo> kept = [];

    /// <summary>For pages that are drawn beforehand: an empty photograph takes the way of all others to the card.</summary>
    private static readonly Lazy<SKImage> nobody = new(static () =>
    {
        const int side = 256;
        using var surface = SKSurface.Create(new SKImageInfo(side, side));
        return surface.Snapshot();
    });

    private readonly Task<SKImage?> reading;
    private float seen;

    private Photo(string path) => reading = Task.Run(() => Read(path));

    private long Size => reading is { IsCompletedSuccessfully: true, Result: { } image } ? image.Info.BytesSize64 : 0;

    /// <summary>
    /// The photograph at a path such as "Photos/Captain/Men/3"; null while it is read, or where there is none. Without a path it
    /// shows nobody.
    /// </summary>
    public static SKImage? Of(string path)
    {
        if (path.Length == 0)
        {
            return nobody.Value;
        }
        if (!kept.TryGetValue(path, out var photo))
        {
            MakeRoom(MostBytes);
            kept[path] = photo = new Photo(path);
        }
        photo.seen = Clock.Real;
        return photo.reading.IsCompletedSuccessfully ? photo.reading.Result : null;
    }

    /// <summary>The face of somebody who plays in the match; null while it is read.</summary>
    public static SKImage? Of(PlayerInfo player) => Of(Face(player.BatsmanList.mid, Sides.AreWomen));

    /// <summary>The captain of a club, in the league that is played.</summary>
    public static string Captain(int club) => Captain(club, Sides.AreWomen);

    public static string Captain(int club, bool isWoman) => $"Photos/Captain/{League(isWoman)}/{club}";

    /// <summary>The same with the cup.</summary>
    public static string Champion(int club) => $"Photos/Champion/{League(Sides.AreWomen)}/{club}";

    /// <summary>Somebody who bats for a club; of its women only the captain was photographed.</summary>
    public static string Batter(int club) => Sides.AreWomen ? Captain(club) : $"Photos/Batter/{club}";

    /// <summary>The face of a player of the league, in the shirt of his club.</summary>
    public static string Face(int mid, bool isWoman) => Face($"{mid}", isWoman);

    /// <summary>Some players in the shirt of an eleven from all clubs.</summary>
    public static string OwnEleven(bool isWoman) => Face("U11", isWoman);

    private static string Face(string name, bool isWoman) => $"ProfilePics/{League(isWoman)}/{name}";

    private static string League(bool isWoman) => isWoman ? "Women" : "Men";

    /// <summary>Unpacked here, or the page that draws it first would wait for it.</summary>
    private static SKImage? Read(string path)
    {
        using var packed = Assets.Load<SKImage>(path);
        return path.StartsWith(OutOfFocus, StringComparison.Ordinal) ? Enlarge(packed) : packed?.ToRasterImage(ensurePixelData: true);
    }

    /// <summary>Blurred anew, or the squares in which it was packed would show on a large page.</summary>
    private static SKImage? Enlarge(SKImage? small)
    {
        if (small is null)
        {
            return null;
        }
        const int times = 4, blur = 8;
        var (width, height) = (small.Width * times, small.Height * times);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        using var filter = SKImageFilter.CreateBlur(blur, blur);
        using var paint = new SKPaint { ImageFilter = filter };
        surface.Canvas.DrawImage(small, SKRect.Create(width, height), new SKSamplingOptions(SKFilterMode.Linear), paint);
        return surface.Snapshot();
    }

    /// <summary>Lets everything go that no page shows at this moment.</summary>
    public static void LetGo() => MakeRoom(0);

    /// <summary>Lets the large ones go that the pages before play have shown.</summary>
    public static void KeepFew() => MakeRoom(MostBytesInPlay);

    /// <summary>The longest unseen go first. Their memory is none that the program itself would notice.</summary>
    private static void MakeRoom(long most)
    {
        foreach (var (path, photo) in kept.OrderBy(each => each.Value.seen).ToArray())
        {
            if (kept.Values.Sum(each => each.Size) <= most || MathF.Abs(Clock.Real - photo.seen) < 1)
            {
                return;
            }
            kept.Remove(path);
            photo.reading.ContinueWith(static read => read.Result?.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        }
    }
}
