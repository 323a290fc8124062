namespace Brenvale.Game.Assets;

/// <summary>How much a loaded resource matters.</summary>
public enum ResourcePriority
{
    COMMON = 0,
    HIGHT = 1,
    IMPORT = 2,
}
