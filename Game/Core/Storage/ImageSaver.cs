/*
 * Turns pictures into Base64 text and back for two stores: the preferences, under a key, and text
 * files, under a name. Either way of saving also notes width and height as preferences beside the
 * picture. Either way of loading ends in Decode, so text that is empty or no Base64 gives null.
 */
using SkiaSharp;

namespace Game;

/// <summary>Keeps pictures from elsewhere as Base64 text: small ones among the preferences, larger ones in files.</summary>
public static class ImageSaver
{
    /// <summary>
    /// PNG loses nothing, so this matters for JPEG pictures alone.
    /// </summary>
    private const int JpegQuality = 75;

    public static void SaveTexture(SKImage picture, string key)
    {
        Preferences.Set(key, Encode(picture, SKEncodedImageFormat.Png));
        NoteSize(picture, key);
    }

    /// <summary>The picture under a key, or null.</summary>
    public static SKImage? RetriveTexture(string key) => Decode(Preferences.Get(key, ""));

    /// <param name="type">"PNG"; any other type keeps no transparency.</param>
    public static void SaveTextureForBanner(SKImage picture, string name, string type)
    {
        Files.Write(FileOf(name), Encode(picture, type == "PNG" ? SKEncodedImageFormat.Png : SKEncodedImageFormat.Jpeg));
        NoteSize(picture, name);
    }

    public static SKImage? RetriveTextureForBanner(string name) => Decode(Files.Read(FileOf(name)) ?? "");

    public static void DeleteSavedTexture(string name)
    {
        // Without a file nothing is deleted, so a picture that SaveTexture put among the
        // preferences stays.
        if (FileExists(name))
        {
            Preferences.Delete(name);
            Files.Delete(FileOf(name));
        }
    }

    public static bool FileExists(string name) => Files.Has(FileOf(name));

    private static string FileOf(string name) => name + ".txt";

    private static void NoteSize(SKImage picture, string key)
    {
        Preferences.Set(key + "_w", picture.Width);
        Preferences.Set(key + "_h", picture.Height);
    }

    private static string Encode(SKImage picture, SKEncodedImageFormat format)
    {
        using var data = picture.Encode(format, JpegQuality);
        return Convert.ToBase64String(data.AsSpan());
    }

    private static SKImage? Decode(string text)
    {
        // Four characters of Base64 give at most three bytes, so the buffer suffices: 8 characters
        // fill 6 bytes or fewer.
        var bytes = new byte[text.Length];
        return text.Length > 0 && Convert.TryFromBase64String(text, bytes, out var length) ? SKImage.FromEncodedData(bytes.AsSpan(0, length)) : null;
    }
}
