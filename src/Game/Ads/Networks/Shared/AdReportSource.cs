namespace Brenvale.Game.Ads;

/// <summary>What the report rows of one wrapper have in common.</summary>
/// <param name="Sink">Takes the finished rows; without one they are dropped.</param>
internal sealed record AdReportSource(string Version, int MediationType, int AdSource = 0, Action<string>? Sink = null)
{
    public bool HasContextAtVideoStart { get; init; } = true;
}
