namespace Brenvale.Game.Store;

/// <summary>Why the state of a subscription was asked for.</summary>
public enum RequestOperateState
{
    NONE = -1,
    Restore = 0,
    Request = 2,
}
