namespace Brenvale.Game.Activities.Hub;

/// <summary>The names under which rewards show levels and kits.</summary>
public static class LevelNames
{
    public static string Of(PuzzleName level) => PlayerDataManager.Instance.GetLevelDataById(level) is { } data
        ? LanguageManager.Instance.GetInfoByLevelNameID(data.NameID)
        : "";

    public static string Of(Kit kit) => PlayerDataManager.Instance.GetKitDataById(kit) is { } data ? Texts.Get(data.KitNameID) : "";
}
