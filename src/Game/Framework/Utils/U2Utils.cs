using System.Security.Cryptography;
using System.Text;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Small operations that all features share.</summary>
public static partial class U2Utils
{
    private const string IdLetters = "abcdefghijklmnopqrstuvwxyzo0123456789QWERTYUIOPASDFGHJKLZXCCVBM";
    private const int IdLength = 20;
    private const float SmallestPad = 7;
    private static readonly AppLocal<(long Stamp, float RealTime)?> steadyStart = new();

    /// <summary>A new id in the form that messages carry.</summary>
    public static string GetGuid() => Guid.NewGuid().ToString();

    public static string EncryptMd5(byte[] buffer) => Convert.ToHexString(MD5.HashData(buffer));

    public static string EncryptMd5(Stream inputStream) => Convert.ToHexString(MD5.HashData(inputStream));

    public static string EncryptMd5(string sText, Encoding encoding, bool uppercase = true)
    {
        var digest = EncryptMd5(encoding.GetBytes(sText));
        return uppercase ? digest : digest.ToLowerInvariant();
    }

    /// <summary>Always 20 letters and digits: <paramref name="len"/> has no effect.</summary>
    public static string GetRandomString(int len) => DrawLetters(IdLetters, IdLength);

    /// <summary>Since 1970, in universal time.</summary>
    public static TimeSpan TimestampSpan() => App.Current.Clock.UtcNow - DateTimeOffset.UnixEpoch;

    /// <summary>Monotonic milliseconds since 1970, unaffected when the player changes the device's clock.</summary>
    public static long TimestampMillis()
    {
        var now = App.Current.Clock.RealTime;
        var (stamp, start) = steadyStart.Value ??= ((long)TimestampSpan().TotalMilliseconds, now);
        return stamp + (long)((now - start) * 1000);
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

    /// <summary>Interpolates between two values that wrap around at 1, in the shorter direction.</summary>
    public static float LerpAround01(float from, float target, float delta) =>
        Wrap01(from + (NearerImage(from, target) - from) * Math.Clamp(delta, 0, 1));

    /// <summary>Goes at most <paramref name="delta"/> towards a value that wraps around at 1, in the shorter direction.</summary>
    public static float MoveTowardsAround01(float from, float target, float delta)
    {
        var way = NearerImage(from, target) - from;
        return Wrap01(MathF.Abs(way) <= delta ? from + way : from + MathF.CopySign(delta, way));
    }

    /// <summary>True on screens as large as a tablet's.</summary>
    public static bool CheckCurrDeviceIsPad()
    {
        var screen = App.Current.Screen;
        return MathF.Sqrt(screen.Width * screen.Width + screen.Height * screen.Height) / screen.Density >= SmallestPad;
    }

    internal static string DrawLetters(string letters, int count)
    {
        var random = App.Current.Rng;
        return string.Concat(Enumerable.Range(0, count).Select(_ => letters[random.Range(0, letters.Length)]));
    }

    private static float NearerImage(float from, float target)
    {
        if (MathF.Abs(target - from) <= 0.5f) return target;
        return from > target ? target + 1 : target - 1;
    }

    private static float Wrap01(float place) => place > 1 ? place - 1 : place < 0 ? place + 1 : place;
}
