namespace Brenvale.ContentBuilder.Sounds.Studio;

/// <summary>A finished sound.</summary>
/// <param name="LoopStart">The sample at which it goes on after its end.</param>
internal sealed record Take(Recording Sound, int LoopStart);
