namespace Brenvale.Game.Assets;

/// <summary>How long a loaded resource is kept.</summary>
public enum ResourceTag
{
    RELEASE_ON_SWITCH_SCENE = 0,
    NOT_RELEASE_ALL_GAME = 1,
}
