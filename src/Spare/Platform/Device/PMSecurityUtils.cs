using System.Security.Cryptography;

namespace Segno.Game;

/// <summary>Verifies signed data.</summary>
public static class PMSecurityUtils
{
    /// <summary>Always empty: the game has no key.</summary>
    public static string GetPubKey() => "";

    /// <summary>Returns whether the signature matches the data; false if the key cannot be read.</summary>
    public static bool VerifyRSADataWithSHA256(byte[] data, byte[] signature, string pubKey)
    {
        using var key = GetPublicKey(pubKey);
        return key is not null && key.VerifyData(data, signature, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
    }

    /// <summary>Reads a public key from Base64 text; null if the text is not a key.</summary>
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
