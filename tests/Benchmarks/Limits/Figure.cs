namespace Brenvale.Benchmarks.Limits;

/// <summary>A measured value and its limit; one without a limit only explains the others.</summary>
internal sealed record Figure(string Name, double Value, string Unit, double? Most = null)
{
    public const double FrameMilliseconds = 16;

    public bool IsMissed => Value > Most;

    public override string ToString() =>
        $"{Name,-56}{Value,9:0.00} {Unit,-6}{(Most is null ? "" : $"at most {Most,-5}{(IsMissed ? "MISSED" : "ok")}")}".TrimEnd();
}
