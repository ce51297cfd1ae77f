/*
 * Bakes the clips that lie beside the program and draws each strip with them, at fineness 1 and at
 * Finest, into WebP files under the content folder. Run calls Draw, which joins the cells from
 * CrowdCanvas into one array of RGBA bytes, and then Save, which must reckon the same width and
 * height from CrowdPictures.
 */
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
    /// <summary>Samples for a texel of the usual size, each way.</summary>
    private const int SamplesAcross = 4;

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
            foreach (var fineness in new[] { 1, CrowdPictures.Finest })
            {
                Save(Draw(strip, fineness, clips), fineness, Path.Combine(content, "Crowd", $"{CrowdPictures.NameOf(strip, fineness)}.webp"));
            }
        }
        return 0;
    }

    private static byte[] Draw(int strip, int fineness, Dictionary<string, Clip> clips)
    {
        const int pairs = CrowdPictures.Pairs, poses = CrowdPictures.Poses;
        var (width, height) = (CrowdPictures.CellWidth * fineness, CrowdPictures.CellHeight * fineness);
        var whole = new byte[pairs * width * poses * height * 4];
        Parallel.For(0, pairs, column =>
        {
            // Numbers run on from strip to strip: were Pairs 8, strip 1 and column 3 would give (8
            // + 3) * 2, spectators 22 and 23. Fineness has no part in it, so both sizes show the
            // same two.
            var pair = Enumerable.Range((strip * pairs + column) * 2, 2).Select(static number => new Spectator(number)).ToArray();
            for (var pose = 0; pose < poses; pose++)
            {
                // Finer cells take fewer samples for a texel: 4 at fineness 1, 2 at fineness 2.
                // The division drops fractions, so a fineness above 4 would leave none.
                var canvas = new CrowdCanvas(width, height, new Vector2(CrowdPictures.Width, CrowdPictures.Height), SamplesAcross / fineness);
                foreach (var each in pair)
                {
                    each.Draw(canvas, clips, pose, sitsOnGrass: strip == CrowdPictures.Lawn);
                }
                var cell = canvas.Develop();
                for (var y = 0; y < height; y++)
                {
                    // A row of the whole picture is as wide as all pairs together, so cells cannot
                    // be copied in one piece. Each column writes only its own bytes, which lets
                    // the columns run in parallel.
                    cell.AsSpan(y * width * 4, width * 4).CopyTo(whole.AsSpan((((pose * height) + y) * pairs + column) * width * 4));
                }
            }
        });
        return whole;
    }

    private static void Save(byte[] texels, int fineness, string file)
    {
        // Develop divides colour by coverage and stores alpha apart, hence Unpremul.
        var info = new SKImageInfo(CrowdPictures.Pairs * CrowdPictures.CellWidth * fineness,
            CrowdPictures.Poses * CrowdPictures.CellHeight * fineness, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var picture = SKImage.FromPixelCopy(info, texels);
        using var pixels = picture.PeekPixels();
        using var data = pixels!.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 100));
        using var output = File.Create(file);
        data!.SaveTo(output);
    }
}
