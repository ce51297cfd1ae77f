using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>Encrypts the player's record and notes its bytes beside it, so that a changed one is noticed.</summary>
internal static class ProgressSeal
{
    private const int Block = 16;

    private static byte[] Key
    {
        get
        {
            var settings = BuildSettings.Current;
            return Encoding.UTF8.GetBytes((settings.RecordProduct + settings.RecordCompany).PadRight(Block, settings.RecordFiller))[..Block];
        }
    }

    public static string Seal(TotalUserData record)
    {
        var vector = RandomNumberGenerator.GetBytes(Block);
        using var aes = Aes.Create();
        aes.Key = Key;
        var bytes = aes.EncryptCbc(RecordWriter.Write(record), vector);
        return JSONWriter.Write(new JunkData { AEBO15 = Numbers(bytes), DFA128 = Numbers(vector), FBC890 = CreateHash(bytes) });
    }

    /// <summary>The record, or null where it was not sealed here or has been changed.</summary>
    public static TotalUserData? Open(string text)
    {
        try
        {
            var stored = JSONReader.Read<JunkData>(text, "the player's record") ?? new();
            var (bytes, vector) = (Bytes(stored.AEBO15), Bytes(stored.DFA128));
            if (vector.Length != Block || CreateHash(bytes) != stored.FBC890)
            {
                return null;
            }
            using var aes = Aes.Create();
            aes.Key = Key;
            return RecordReader.Read<TotalUserData>(aes.DecryptCbc(bytes, vector));
        }
        catch (Exception damage) when (damage is CryptographicException or OverflowException)
        {
            return null;
        }
    }

    private static string CreateHash(byte[] bytes) => string.Concat(bytes.Select(each => PlainNumber.Write(each)));

    private static int[] Numbers(byte[] bytes) => Array.ConvertAll(bytes, each => (int)each);

    private static byte[] Bytes(int[] numbers) => Array.ConvertAll(numbers, number => checked((byte)number));

    /// <summary>How a sealed record is stored: its bytes, the vector under which they were encrypted, and the note of them.</summary>
    private sealed class JunkData
    {
        public int[] AEBO15 = [], DFA128 = [];
        public string FBC890 = "";
    }
}
