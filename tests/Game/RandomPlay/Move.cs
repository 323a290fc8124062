using Brenvale.Engine;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>One step of the random player.</summary>
/// <param name="Tapped">What it taps once, while the server answers at once; null for any other move.</param>
internal sealed record Move(string Description, Action Run, SceneObject? Tapped = null);
