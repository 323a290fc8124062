namespace Brenvale.Server;

/// <summary>A daily task of the star challenge.</summary>
/// <param name="Seconds">What it pays.</param>
/// <param name="Text">The number of its text.</param>
internal sealed record StarTaskRule(int Count, int Seconds, int Text);
