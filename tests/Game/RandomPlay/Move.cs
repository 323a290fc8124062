namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>One step of the random player.</summary>
internal sealed record Move(string Description, Action Run);
