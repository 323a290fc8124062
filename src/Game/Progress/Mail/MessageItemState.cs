namespace Brenvale.Game.Progress;

/// <summary>The state of a mail on this device.</summary>
public enum MessageItemState
{
    NONE = -1,
    HAD_READ = 0,
    HAD_GETREWARD = 1,
    HAD_RESET_DATA = 2,
    HAD_OPEN_LINK = 3,
    HAD_DELETE = 4,
}
