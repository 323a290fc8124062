namespace Brenvale.Game.Activities.Draws;

/// <summary>What a result screen shows.</summary>
/// <param name="OnClosed">Runs when the player has closed it.</param>
public sealed record DrawResult(DrawSetup Setup, IReadOnlyList<Prize> Prizes, Action? OnClosed = null);
