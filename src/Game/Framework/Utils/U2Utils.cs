using System.Security.Cryptography;
using System.Text;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Small operations that all features share.</summary>
public static partial class U2Utils
{
    private const float SmallestPad = 7;

    /// <summary>A new id in the form that messages carry.</summary>
    public static string GetGuid() => Guid.NewGuid().ToString();

    public static string EncryptMd5(string sText, Encoding encoding, bool uppercase = true)
    {
        var digest = Convert.ToHexString(MD5.HashData(encoding.GetBytes(sText)));
        return uppercase ? digest : digest.ToLowerInvariant();
    }

    /// <summary>Five to ten points; the higher, the rarer.</summary>
    public static int GetLotteryNum() => App.Current.Rng.Range(1, 100) switch
    {
        <= 40 => 5,
        <= 60 => 6,
        <= 80 => 7,
        <= 90 => 8,
        <= 95 => 9,
        _ => 10,
    };

    /// <summary>True on screens as large as a tablet's.</summary>
    public static bool CheckCurrDeviceIsPad()
    {
        var screen = App.Current.Screen;
        return MathF.Sqrt(screen.Width * screen.Width + screen.Height * screen.Height) / screen.Density >= SmallestPad;
    }
}
