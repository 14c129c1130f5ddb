using System.Security.Cryptography;

namespace Segno.Game;

/// <summary>Checks what comes with a signature.</summary>
public static class PMSecurityUtils
{
    /// <summary>The game has no key of its own.</summary>
    public static string GetPubKey() => "";

    /// <summary>Also false when the key cannot be read.</summary>
    public static bool VerifyRSADataWithSHA256(byte[] data, byte[] signature, string pubKey)
    {
        using var key = GetPublicKey(pubKey);
        return key is not null && key.VerifyData(data, signature, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
    }

    /// <summary>The key from its Base64 text; null for any other text.</summary>
    public static RSA? GetPublicKey(string publicKeyString)
    {
        var key = RSA.Create();
        try
        {
            key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(publicKeyString), out _);
            return key;
        }
        catch (Exception exception) when (exception is CryptographicException or FormatException)
        {
            PMLogger.Log("RSACryptoServiceProvider GetPublicKey " + exception.Message);
            key.Dispose();
            return null;
        }
    }

    public static bool CompareBytearrays(byte[] a, byte[] b) => a.AsSpan().SequenceEqual(b);
}
