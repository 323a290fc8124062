namespace Brenvale.Server;

/// <summary>A reward at so many points.</summary>
/// <param name="Reward">Type, id and count, joined by "_".</param>
internal sealed record CelebrationMark(int Points, string Reward);
