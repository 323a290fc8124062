using Brenvale.Game.Characters;

namespace Brenvale.Game.SecondWorld;

/// <summary>The characters who can join after the first seven days.</summary>
/// <param name="Given">Those of them whose last pieces the server gave.</param>
public sealed record SevenSignCharPieceData(List<CharacterData> Ready, List<CharacterData> Given);
