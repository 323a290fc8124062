namespace Brenvale.Server;

/// <summary>What a player has reached in a rank list.</summary>
/// <param name="Time">Decides between equal scores: the smaller one is ahead.</param>
internal sealed record RankResult(int UserId, int Score, long Time);
