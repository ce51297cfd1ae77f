using Engine;
using SkiaSharp;

namespace Tools.Views;

/// <summary>Small pictures of a running scene in rows and columns.</summary>
internal sealed class PictureSheet(int columns, int rows, int width, int height) : IDisposable
{
    private readonly SKBitmap sheet = new(columns * width, rows * height);
    private readonly string frame = Path.GetTempFileName();

    /// <param name="host">Shows the picture.</param>
    /// <param name="column">Where it goes.</param>
    /// <param name="row">How far down it goes.</param>
    /// <param name="far">How much its middle is enlarged, so that a viewer can count the pixels.</param>
    public void Add(Host host, int column, int row, int far = 1)
    {
        host.SavePicture(frame);
        using var picture = SKBitmap.Decode(frame);
        using var canvas = new SKCanvas(sheet);
        // Of a wider picture the middle.
        var shown = Math.Min(picture.Width, picture.Height * width / (float)height);
        var tall = picture.Height / (float)far;
        canvas.DrawBitmap(
            picture, SKRect.Create((picture.Width - shown / far) / 2, (picture.Height - tall) / 2, shown / far, tall),
            SKRect.Create(column * width, row * height, width, height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    /// <summary>For folders that get hundreds of pictures.</summary>
    public static void SaveSmall(SKSurface surface, string file)
    {
        using var image = surface.Snapshot();
        using var bytes = image.Encode(SKEncodedImageFormat.Jpeg, 88);
        using var output = File.Create(file);
        bytes.SaveTo(output);
    }

    public void Save(string file)
    {
        using var output = File.Create(file);
        sheet.Encode(output, SKEncodedImageFormat.Png, 90);
    }

    public void Dispose()
    {
        File.Delete(frame);
        sheet.Dispose();
    }
}
