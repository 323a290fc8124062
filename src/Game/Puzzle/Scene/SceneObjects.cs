using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Switches the objects that a level scene lists; missing ones are passed over.</summary>
internal static class SceneObjects
{
    public static void SetActive(this List<SceneObject> items, bool isActive)
    {
        foreach (var item in items) item.OrNone()?.SetActive(isActive);
    }

    /// <summary>The object and all below it, hidden ones included, in scene order.</summary>
    public static IEnumerable<SceneObject> WithDescendants(this SceneObject root) =>
        root.Children.SelectMany(WithDescendants).Prepend(root);
}
