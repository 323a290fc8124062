using System.Security.Cryptography;
using System.Text;

namespace Brenvale.Server;

/// <summary>One simulated player. What its rule leaves open is drawn from its seed, so that it is always the same.</summary>
/// <param name="FirstDay">When it was created, as a <see cref="DateOnly.DayNumber"/>.</param>
internal sealed record Resident(int UserId, int Seed, int FirstDay, ResidentRule Rule)
{
    private const double DaysToGrow = 120;

    /// <summary>The share of the game that it has finished by a day, from 0 to 1. It never shrinks.</summary>
    public double ProgressOn(int day)
    {
        var start = Rule.Progress ?? 0.05 + 0.8 * Math.Pow(Draw("start"), 1.5);
        if (start == 0) return 0;

        var days = Math.Max(0, day - FirstDay);
        var growth = 1 - Math.Exp(-days * (0.2 + Draw("pace")) / DaysToGrow);
        return start + (1 - start) * growth;
    }

    /// <summary>A number from 0 to 1 that is always the same for this resident and subject.</summary>
    public double Draw(string subject) =>
        BitConverter.ToUInt32(SHA256.HashData(Encoding.UTF8.GetBytes($"{Seed}/{subject}"))) / (uint.MaxValue + 1.0);
}
