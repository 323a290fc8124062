namespace Brenvale.Server;

/// <summary>One outcome of a draw: a level, or goods and their count. Models and pieces name their kit.</summary>
internal sealed record Prize(PrizeKind Kind, int Id, int Count = 1, int Kit = 0);
