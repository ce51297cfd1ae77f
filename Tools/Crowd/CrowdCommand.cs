using System.Numerics;
using Game;
using People.Animation;
using SkiaSharp;
using Tools.Clips.Baking;
using Tools.Clips.Text;

namespace Tools.Crowd;

/// <summary>Makes the pictures of spectators that fill the stands: pairs side by side, their poses from top to bottom.</summary>
internal sealed class CrowdCommand : Command
{
    private static readonly string folder = Path.Combine(AppContext.BaseDirectory, "Crowd", "Poses");

    public override string Usage => "crowd CONTENT                  draws the spectators who fill the stands";

    public override int? Run(string[] words)
    {
        if (words is not [var content])
        {
            return null;
        }
        var reader = new ClipReader(folder);
        var clips = reader.ClipNames.ToDictionary(static name => name, name => ClipBaker.Bake(reader.Read(name)).Clip);
        Directory.CreateDirectory(Path.Combine(content, "Crowd"));
        for (var strip = 0; strip < CrowdPictures.Strips; strip++)
        {
            Save(Draw(strip, clips), Path.Combine(content, "Crowd", $"{strip}.webp"));
        }
        return 0;
    }

    private static byte[] Draw(int strip, Dictionary<string, Clip> clips)
    {
        const int pairs = CrowdPictures.Pairs, poses = CrowdPictures.Poses, width = CrowdPictures.CellWidth, height = CrowdPictures.CellHeight;
        var whole = new byte[pairs * width * poses * height * 4];
        Parallel.For(0, pairs, column =>
        {
            var pair = Enumerable.Range((strip * pairs + column) * 2, 2).Select(static number => new Spectator(number)).ToArray();
            for (var pose = 0; pose < poses; pose++)
            {
                var canvas = new CrowdCanvas(width, height, new Vector2(CrowdPictures.Width, CrowdPictures.Height));
                foreach (var each in pair)
                {
                    each.Draw(canvas, clips, pose, sitsOnGrass: strip == CrowdPictures.Lawn);
                }
                var cell = canvas.Develop();
                for (var y = 0; y < height; y++)
                {
                    cell.AsSpan(y * width * 4, width * 4).CopyTo(whole.AsSpan((((pose * height) + y) * pairs + column) * width * 4));
                }
            }
        });
        return whole;
    }

    private static void Save(byte[] texels, string file)
    {
        var info = new SKImageInfo(CrowdPictures.Pairs * CrowdPictures.CellWidth, CrowdPictures.Poses * CrowdPictures.CellHeight, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var picture = SKImage.FromPixelCopy(info, texels);
        using var pixels = picture.PeekPixels();
        using var data = pixels!.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 100));
        using var output = File.Create(file);
        data!.SaveTo(output);
    }
}
