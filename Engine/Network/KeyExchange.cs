using System.Security.Cryptography;

namespace Engine;

/// <summary>Two machines agree on a key that nobody learns who hears them.</summary>
public sealed class KeyExchange : IDisposable
{
    /// <summary>Bytes of what each of them tells.</summary>
    public const int Size = 91;

    private readonly ECDiffieHellman own = ECDiffieHellman.Create(ECCurve.NamedCurves.nistP256);

    public byte[] Told => own.PublicKey.ExportSubjectPublicKeyInfo();

    /// <returns>Nothing if what the other machine has told is no such key.</returns>
    public Seal? With(ReadOnlySpan<byte> told, bool isHost)
    {
        try
        {
            using var theirs = ECDiffieHellman.Create();
            theirs.ImportSubjectPublicKeyInfo(told, out _);
            return new(own.DeriveKeyFromHash(theirs.PublicKey, HashAlgorithmName.SHA256), isHost);
        }
        catch (Exception fault) when (fault is CryptographicException or ArgumentException or PlatformNotSupportedException)
        {
            return null;
        }
    }

    public void Dispose() => own.Dispose();
}
