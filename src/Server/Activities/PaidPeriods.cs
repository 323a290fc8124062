namespace Brenvale.Server;

/// <summary>For how many days or rounds something was paid, and the last of them.</summary>
internal sealed class PaidPeriods
{
    public int Period { get; set; }

    public int Count { get; set; }
}
