namespace Brenvale.Game.Activities.Fortune;

/// <summary>What the top floor has given.</summary>
/// <param name="Model">None when the player has the whole kit.</param>
/// <param name="Piece">Pieces of the character, which are among the ride's rewards.</param>
public sealed record FortuneTopPrize(PuzzleName Model, FortuneItemData? Piece);
