using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>
/// Marks one new entrance each time that a home screen opens, so that a new player notices them one after the other. An entrance is
/// marked once.
/// </summary>
internal static class NewEntrances
{
    /// <summary>Whoever has finished more models is no newcomer: their entrances come and go with the events.</summary>
    public const int ModelsOfNewcomers = 30;

    private const string Tag = "NewTag";

    private static readonly StoredText noticed = new("SeenEntrances", KeyStore.Account);

    public static void Mark(IReadOnlyCollection<SceneObject> shown)
    {
        if (shown.Count == 0 || PlayerDataManager.Instance.FinishLevelNum > ModelsOfNewcomers) return;
        if (!noticed.IsStored)
        {
            // What stands there from the start is not news.
            noticed.Value = string.Join(',', shown.Select(entrance => entrance.Name).Order(StringComparer.Ordinal));
            return;
        }

        if (shown.FirstOrDefault(entrance => !IsKnown(entrance.Name)).OrNone() is not { } newest) return;
        Resources.Load<SceneObject>("prefab/UI/Home/NewEntranceTag")!.Copy(newest).Name = Tag;
        Remember(newest.Name);
    }

    /// <summary>Whoever has opened an entrance need not be shown it any more.</summary>
    public static void Visit(SceneObject entrance)
    {
        entrance.FindChild(Tag)?.Destroy();
        if (noticed.IsStored && !IsKnown(entrance.Name)) Remember(entrance.Name);
    }

    private static bool IsKnown(string entrance) => noticed.Value.Split(',').Contains(entrance);

    private static void Remember(string entrance) => noticed.Value += $",{entrance}";
}
