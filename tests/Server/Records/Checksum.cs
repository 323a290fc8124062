using System.Security.Cryptography;
using System.Text;

namespace Brenvale.Server.Tests.Records;

/// <summary>Stands in a record for what is too long to be told, so that a change there shows, too.</summary>
internal static class Checksum
{
    private const int Digits = 4;

    public static string Of(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)))[..Digits];
}
