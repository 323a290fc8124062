using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;

namespace Brenvale.Game.Home;

/// <summary>Remembers which entrances the player has seen, so that each new one is marked during one visit.</summary>
internal static class NewEntrances
{
    /// <summary>Whoever has finished more models is no newcomer: their entrances come and go with the events.</summary>
    private const int ModelsOfNewcomers = 30;

    private static readonly StoredText seen = new("SeenEntrances", KeyStore.Account);

    public static void Mark(IEnumerable<SceneObject> shown)
    {
        var known = seen.Value.Split(',', StringSplitOptions.RemoveEmptyEntries);
        var fresh = shown.Where(entrance => !known.Contains(entrance.Name)).ToList();
        if (fresh.Count == 0) return;

        // What stands there from the start is not news.
        if (known.Length > 0 && PlayerDataManager.Instance.finishLevelNum <= ModelsOfNewcomers)
            foreach (var entrance in fresh) Resources.Load<SceneObject>("prefab/UI/Home/NewEntranceTag")!.Copy(entrance);
        seen.Value = string.Join(',', known.Concat(fresh.Select(entrance => entrance.Name)));
    }
}
