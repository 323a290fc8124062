namespace Brenvale.Game.Home;

/// <summary>A level that is bought from its card.</summary>
/// <param name="CoinScene">How a payment in coins is reported.</param>
/// <param name="Start">Opens the level, or the screen before it.</param>
internal sealed record LevelSale(PuzzleName Level, int CoinScene, Action Start);
