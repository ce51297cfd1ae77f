using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>Texts that nobody reads or changes by hand: a random vector and the text encrypted under it, in Base64.</summary>
public static class SealedText
{
    private const int Block = 16;

    private static readonly UTF8Encoding strict = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    private static byte[] Key => Encoding.UTF8.GetBytes(BuildSettings.Current.SavedTextKey.PadRight(Block, '0'))[..Block];

    public static string Seal(string text) => Seal(Encoding.UTF8.GetBytes(text));

    public static string Seal(ReadOnlySpan<byte> bytes)
    {
        var vector = RandomNumberGenerator.GetBytes(Block);
        using var aes = Aes.Create();
        aes.Key = Key;
        return Convert.ToBase64String([.. vector, .. aes.EncryptCbc(bytes, vector)]);
    }

    /// <summary>The text again, or null where it was not sealed here or has been changed.</summary>
    public static string? Open(string sealedText)
    {
        try
        {
            return OpenBytes(sealedText) is { } bytes ? strict.GetString(bytes) : null;
        }
        catch (DecoderFallbackException)
        {
            return null;
        }
    }

    public static byte[]? OpenBytes(string sealedText)
    {
        try
        {
            var bytes = Convert.FromBase64String(sealedText);
            if (bytes.Length < 2 * Block)
            {
                return null;
            }
            using var aes = Aes.Create();
            aes.Key = Key;
            return aes.DecryptCbc(bytes.AsSpan(Block), bytes.AsSpan(0, Block));
        }
        catch (Exception damage) when (damage is FormatException or CryptographicException)
        {
            return null;
        }
    }

    /// <summary>The text of a sealed file; null where there is none or it is damaged, and then a copy is set aside.</summary>
    public static string? Read(string file)
    {
        if (Files.Read(file) is not { } sealedText)
        {
            return null;
        }
        var text = Open(sealedText.ReplaceLineEndings(""));
        if (text is null)
        {
            Files.SetAside(file, "it cannot be decrypted");
        }
        return text;
    }

    public static bool Write(string file, string text) => Files.Write(file, Seal(text));
}
