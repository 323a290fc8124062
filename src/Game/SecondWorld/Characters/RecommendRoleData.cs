namespace Brenvale.Game.SecondWorld;

/// <summary>A character that is recommended for a level.</summary>
/// <param name="Score">What the player's character has of its own.</param>
/// <param name="Recommended">What it should have; 0 when nothing is said about it.</param>
public sealed record RecommendRoleData(int Character, bool IsOwned, int Score, int Recommended);
