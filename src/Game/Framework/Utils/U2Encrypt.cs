using System.Security.Cryptography;
using System.Text;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>
/// Encrypts strings and encodes them as Base64. The key comes from the device's settings "DataSafeKey" and
/// "DataSafeIV"; without them nothing is encrypted.
/// </summary>
public static class U2Encrypt
{
    private const int KeyLength = 32;
    private const int IvLength = 16;

    public static string Key => App.Current.Get<Settings>().GetText("DataSafeKey");

    public static string IV => App.Current.Get<Settings>().GetText("DataSafeIV");

    /// <summary>The text as Base64; null when it can't be encrypted.</summary>
    public static string? AESEncrypt(string? plainStr)
    {
        if (plainStr is null) return null;
        using var aes = CreateCipher();
        return aes is null ? null : Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(plainStr), Padded(IV, IvLength)));
    }

    /// <summary>
    /// Null for what was damaged or encrypted with another key; throws <see cref="FormatException"/> for what is no Base64.
    /// </summary>
    public static string? AESDecrypt(string encryptStr)
    {
        var bytes = Convert.FromBase64String(encryptStr);
        using var aes = CreateCipher();
        try
        {
            return aes is null ? null : Encoding.UTF8.GetString(aes.DecryptCbc(bytes, Padded(IV, IvLength)));
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    private static Aes? CreateCipher()
    {
        if (Key.Length == 0) return null;
        var aes = Aes.Create();
        aes.Key = Padded(Key, KeyLength);
        return aes;
    }

    private static byte[] Padded(string text, int length) => Encoding.UTF8.GetBytes(text.PadRight(length))[..length];
}
