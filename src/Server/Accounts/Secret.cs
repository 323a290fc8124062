using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Brenvale.Server;

/// <summary>Tokens that open an account. The server generates them randomly and keeps only their hashes.</summary>
internal static class Secret
{
    /// <summary>Fewer characters can't hold 128 random bits.</summary>
    private const int Shortest = 22;

    private const int Longest = 256;

    /// <summary>Whether a text is long enough that nobody guesses it.</summary>
    public static bool CanBe(string text) => text.Length is >= Shortest and <= Longest;

    public static string New() => Base64Url.EncodeToString(RandomNumberGenerator.GetBytes(32));

    public static string Hash(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
