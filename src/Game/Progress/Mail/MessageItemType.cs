namespace Brenvale.Game.Progress;

/// <summary>The kinds of mail. A repair mail overwrites values; all others may carry rewards.</summary>
public enum MessageItemType
{
    NONE = -1,
    COMMON = 1,
    LINK = 2,
    REWARD = 3,
    REPAIR_DATA = 4,
}
