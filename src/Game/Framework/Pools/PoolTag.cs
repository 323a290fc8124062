namespace Brenvale.Game.Framework;

/// <summary>When a pool of scene objects is emptied.</summary>
public enum PoolTag
{
    NONE = -1,
    CLEARE_ON_SWITCH_SCENE = 0, // at every change of scene
    NOT_CLEARE = 1, // never
    CLEAR = 2, // when it is asked for
}
