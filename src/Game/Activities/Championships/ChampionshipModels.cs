using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Activities.Championships;

/// <summary>
/// Which models the player may play for points. The second world's free models come with their city; until that is open, only a pack
/// brings them, and for the championships alone.
/// </summary>
internal static class ChampionshipModels
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    public static bool IsOwned(PuzzleName model) => WaitsForCity(model) ? Player.UnlockKey(model).IsSet : Player.GetIsUnlocked(model);

    /// <summary>The period's pack brings the one model that is not free.</summary>
    public static bool IsInPack(PuzzleName model) =>
        Player.GetLevelDataById(model) is { PlayMode: not PlayMode.PlayMode_Free } || WaitsForCity(model);

    private static bool WaitsForCity(PuzzleName model) =>
        Player.GetLevelDataById(model) is { PlayMode: PlayMode.PlayMode_Free, CityIndex: var city }
        && World.IsSecondWorldCity((int)city) && !World.GetCityCanUnlock((int)city);
}
