using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>Which levels have been given their character.</summary>
public sealed class CharacterSublimationData
{
    [Pending("characters")]
    public bool GetLevelSublimateState(PuzzleName level) => false;
}
