namespace Brenvale.Game.Framework;

/// <summary>Lets states be named instead of numbered.</summary>
public static class FrameworkExpand
{
    public static void ActiveState(this StateManager manager, StateName name) => manager.ActiveState((int)name);
}
