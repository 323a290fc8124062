/*
 * Casts a StateName to the number under which StateManager keeps its states; a state that isn't
 * registered reads as null.
 */
namespace Brenvale.Game.Framework;

/// <summary>Lets states be named instead of numbered.</summary>
public static class FrameworkExpand
{
    public static T? GetState<T>(this StateManager manager, StateName name)
        where T : State => manager.GetState<T>((int)name);

    public static void ActiveState(this StateManager manager, StateName name) => manager.ActiveState((int)name);
}
