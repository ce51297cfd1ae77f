/*
 * Renders pictures of players and grounds and saves them as WebP under the content folder,
 * optionally just those whose names begin with given words. Run first lets TakePlayers do the
 * people: it loads the squads, poses figures in a Studio scene and has Portraitist draw them in
 * groups. Then it opens a view for each wanted ground, lets it run and takes its picture. Both
 * halves work through global state of the game (CONTROLLER, Scene.Current), so they run one after
 * the other.
 */
using Engine;
using Game;
using People;
using SkiaSharp;
using Tools.Photos.Portraits;
using Tools.Views;

namespace Tools.Photos;

/// <summary>Makes the pictures of players and grounds that pages show.</summary>
internal sealed class PhotosCommand : Command
{
    private const int Quality = 84;

    /// <summary>Widths of pictures by their folders: one fills a window out of focus, the others stand on cards.</summary>
    private static readonly Dictionary<string, (int Width, float Blur)> sizes = new() { ["Backdrop"] = (320, 1.2f), ["Mode"] = (480, 0) };

    /// <summary>The grounds, each from the air and in its usual weather, and what stands on the cards of the modes.</summary>
    private static readonly (string Name, string View)[] grounds =
    [
        .. Enumerable.Range(0, Sides.Clubs).Select(ground => ($"Ground/{ground}", $"{ground}-{(ground is 2 ? "night" : ground is 5 ? "cloudy" : "sunny")}-bird")),
        ("Mode/QuickPlay", "3-sunny:3.4,1.8,-17:0,1.2,10:40"),
        ("Mode/Tournament", "0-sunny-bird"),
        ("Mode/Zezodadu11", "4-sunny:6,1.5,12:-2,1.4,17:34"),
        ("Mode/SuperOver", "2-night:5,1.6,4.5:0,1.1,8.8:26"),
        ("Mode/CrispBucketChallenge", "7-sunny:1.6,1.7,13:-1,2.4,-20:46"),
        ("Mode/BattingMultiplayer", "6-sunny:-8,1.6,14:-2.5,1,19:34"),
        ("Mode/LocalMultiplayer", "5-cloudy:2.6,1.6,-8.5:-.8,1.2,-14:34"),
        ("Backdrop/Night", "2-night:24,1.7,-60:-10,9,40:52"),
    ];

    public override string Usage =>
        "photos CONTENT [START...]       photographs players and grounds for the pages of the menu; all, or those whose names begin so";

    /// <summary>
    /// Gives null when no content folder is named, and 0 once the pictures are written.
    /// </summary>
    public override int? Run(string[] words)
    {
        if (words is not [var content, .. var starts])
        {
            return null;
        }
        App.HideWindow();
        FineHeads.AreAwaited = true;
        // Names are compared without their leading folder: "Ground/3" or "Captain/Men" are right
        // starts, "Photos/Ground/3" is not.
        bool IsWanted(string name) => starts.Length == 0 || starts.Any(start => name.StartsWith(start, StringComparison.Ordinal));
        TakePlayers(content, IsWanted);
        foreach (var (name, text) in grounds.Where(ground => IsWanted(ground.Name)))
        {
            var view = View.Find(text)!;
            using var host = view.Open();
            View.RunSlowly(host, view.Steps);
            host.RunSteps(1);
            using var picture = host.TakePicture()!;
            // The first folder of the name chooses the size: "Mode/SuperOver" is shrunk to 480
            // wide, while "Ground/3" has no entry and keeps the size it was taken in.
            Save(sizes.TryGetValue(name.Split('/')[0], out var size) ? Shrink(picture, size.Width, size.Blur) : picture, content, $"Photos/{name}");
        }
        return 0;
    }

    /// <summary>
    /// The host must be open on the Studio before any group is taken, since Take casts the current
    /// scene to it.
    /// </summary>
    private static void TakePlayers(string content, Func<string, bool> isWanted)
    {
        QuickMatch.FillSides();
        (CONTROLLER.graphicsSetting, CONTROLLER.weatherCondition) = (3, "sunny");
        using var host = new Host("", seed: 1, window: true, ("Studio", () => new Studio()));
        JSONReader.LoadAllBios();
        JSONReader.GetTarvoTeams();
        host.RunSteps(3);
        var squads = new Dictionary<(bool IsWoman, int Club), PlayerInfo[]>();
        foreach (var squad in from isWoman in PhotoPose.Leagues from club in Enumerable.Range(0, Sides.Clubs) select (IsWoman: isWoman, Club: club))
        {
            CONTROLLER.genderState = squad.IsWoman ? CONTROLLER.GenderState.Women : CONTROLLER.GenderState.Men;
            // Each side is loaded into the same slot 0, so its players are picked up at once,
            // before the next round loads another.
            JSONReader.GetShippedSide(slot: 0, squad.Club);
            squads[squad] = CONTROLLER.TotalSquadList[0].PlayerList;
        }
        // The filter cuts the first folder off again: "Photos/Captain/Men/0" is matched as
        // "Captain/Men/0", and a face "ProfilePics/Men/12" as "Men/12".
        var poses = PhotoPose.Usual.Select(pose => pose with { Name = $"Photos/{pose.Name}" })
            .Where(pose => isWanted(pose.Name[(pose.Name.IndexOf('/') + 1)..])).ToList();
        FigureLook Look(PhotoPose pose)
        {
            // A club number at or above Sides.Clubs has no squad here. Its players are borrowed
            // from clubs two apart: player 1 from club 0, player 2 from club 2, player 3 from club
            // 4.
            var squad = squads[(pose.IsWoman, pose.Club < Sides.Clubs ? pose.Club : 2 * (pose.Player - 1))];
            return Studio.LookOf(pose, pose.IsCaptain ? squad.First(static player => player.isCaptain) : squad[pose.Player]);
        }
        // The first pose decides for the whole group whether busts are drawn, so a group must not
        // mix busts and whole figures. The caller therefore cuts the usual poses and the faces
        // into groups separately.
        SKImage[] Take(PhotoPose[] group)
        {
            var looks = Array.ConvertAll(group, Look);
            // Bodies are built in parallel but kept in order, because they are paired with poses
            // and looks by position. Placing them in the one shared scene then happens one by one.
            var bodies = looks.AsParallel().AsOrdered().Select(look => Body.Of(Figure.Create(look))).ToList();
            return Portraitist.Of(looks, [.. group.Zip(bodies, (pose, body) => ((Studio)Scene.Current).Place(host, pose, body))], group[0].IsBust);
        }
        foreach (var group in poses.Chunk(Portraitist.MostAtOnce)
            .Concat(PhotoPose.Faces.Where(pose => isWanted(pose.Name[(pose.Name.IndexOf('/') + 1)..])).Chunk(Portraitist.MostAtOnce)))
        {
            foreach (var (pose, picture) in group.Zip(Take(group)))
            {
                using var finished = pose.IsBust ? picture : CutOut.WithShadow(picture);
                Save(finished, content, pose.Name);
            }
        }
        // The borrowed elevens answer to the single name "U11", so a start that fits it makes both
        // leagues' pictures.
        foreach (var isWoman in PhotoPose.Leagues.Where(_ => isWanted("U11")))
        {
            Save(Gather(Take(PhotoPose.OwnEleven(isWoman))), content, $"ProfilePics/{PhotoPose.Of(isWoman)}/U11");
        }
    }

    /// <summary>Two stand behind the last one, a little smaller.</summary>
    private static SKImage Gather(SKImage[] busts)
    {
        const float width = 1.35f, behind = .82f, front = .9f;
        var size = busts[0].Width;
        using var surface = SKSurface.Create(new SKImageInfo((int)(width * size), size));
        // Places and sizes are shares of one bust's width. The right one begins at 1.35 - .82 =
        // .53 and so ends at the edge, the front one at (1.35 - .9) / 2 = .225. All stand on the
        // lower edge, and the front one comes last to cover the others.
        foreach (var (bust, x, part) in new[] { (busts[0], 0, behind), (busts[1], width - behind, behind), (busts[2], (width - front) / 2, front) })
        {
            surface.Canvas.DrawImage(bust, SKRect.Create(x * size, (1 - part) * size, part * size, part * size),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        return surface.Snapshot();
    }

    /// <summary>
    /// The height follows from the picture's own proportions, rounded down: 1280 by 720 at width
    /// 320 becomes 320 by 180. A softness of 0 draws without a blur.
    /// </summary>
    private static SKImage Shrink(SKImage picture, int width, float softness)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, width * picture.Height / picture.Width));
        using var blur = new SKPaint { ImageFilter = softness > 0 ? SKImageFilter.CreateBlur(softness, softness) : null };
        surface.Canvas.DrawImage(picture, surface.Canvas.DeviceClipBounds, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), blur);
        return surface.Snapshot();
    }

    private static void Save(SKImage picture, string content, string name)
    {
        // The name may hold folders of its own, which are made when missing. A picture already
        // there is overwritten.
        var file = Path.Combine(content, name + ".webp");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var data = picture.Encode(SKEncodedImageFormat.Webp, Quality);
        using var output = File.Create(file);
        data.SaveTo(output);
    }
}
