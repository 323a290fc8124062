using System.Globalization;
using System.Security.Cryptography;

namespace Brenvale.Server;

/// <summary>The pending sign-in codes. They live only in memory: a restart makes them void.</summary>
internal sealed class PhoneCodes
{
    private const int Tries = 5;
    private static readonly TimeSpan Lifetime = TimeSpan.FromMinutes(5);
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(50);

    private readonly Dictionary<string, Sent> codes = [];

    /// <summary>A new code for a phone; null when the last one has only just been sent.</summary>
    public string? New(string phone, DateTimeOffset now)
    {
        foreach (var old in codes.Where(sent => now - sent.Value.At > Lifetime).Select(sent => sent.Key).ToList()) codes.Remove(old);
        if (codes.TryGetValue(phone, out var last) && now - last.At < Pause) return null;

        var code = RandomNumberGenerator.GetInt32(1_000_000).ToString("D6", CultureInfo.InvariantCulture);
        codes[phone] = new Sent(code, now);
        return code;
    }

    /// <summary>Whether the code is the phone's. A right one is used up, too many wrong ones make it void.</summary>
    public bool Take(string phone, string code, DateTimeOffset now)
    {
        if (!codes.TryGetValue(phone, out var sent) || now - sent.At > Lifetime || sent.Tried++ >= Tries || sent.Code != code) return false;

        codes.Remove(phone);
        return true;
    }

    private sealed record Sent(string Code, DateTimeOffset At)
    {
        public int Tried { get; set; }
    }
}
