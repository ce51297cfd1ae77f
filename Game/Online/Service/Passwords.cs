/*
 * Seals a password as salt and hash in Base64 with a dot between, and checks one by hashing it
 * again with the stored salt.
 */
using System.Security.Cryptography;

namespace Game;

/// <summary>Passwords are kept as salted hashes that take long to try.</summary>
internal static class Passwords
{
    /// <summary>
    /// Rounds and HashBytes are not stored in the seal: changing either makes all existing
    /// passwords fail.
    /// </summary>
    private const int Rounds = 210_000, SaltBytes = 16, HashBytes = 32;
    private const string Letters = "abcdefghijkmnpqrstuvwxyz23456789";

    public static string Seal(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(SaltBytes);
        return $"{Convert.ToBase64String(salt)}.{Convert.ToBase64String(Hash(password, salt))}";
    }

    /// <summary>
    /// A text without exactly one dot fits nothing.
    /// </summary>
    public static bool Fits(string password, string sealedPassword) =>
        sealedPassword.Split('.') is [var salt, var hash]
        && CryptographicOperations.FixedTimeEquals(Hash(password, Convert.FromBase64String(salt)), Convert.FromBase64String(hash));

    public static string MakeOne() => RandomNumberGenerator.GetString(Letters, 12);

    private static byte[] Hash(string password, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA512, HashBytes);
}
