namespace Brenvale.Server;

/// <summary>A finished model.</summary>
/// <param name="Seconds">In which it was built; 0 for a magic finish.</param>
internal sealed record ArenaModel(int Id, int Seconds);
