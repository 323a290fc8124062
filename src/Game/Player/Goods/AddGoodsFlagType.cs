namespace Brenvale.Game.Player;

/// <summary>What added goods are a reward for.</summary>
public enum AddGoodsFlagType
{
    NONE = -1,
    Charactor = 1,
    Level = 2,
}
