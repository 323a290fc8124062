using Brenvale.Game.ConfigTables;
using Brenvale.Game.Player;

namespace Brenvale.Game.Assets;

/// <summary>Looks ahead to the cities that the player will reach next.</summary>
internal static class CityDownloads
{
    public static void FetchMusic() => DownSoundByCity((int)PlayerDataManager.Instance.CityGetLastUnlockCity());

    /// <summary>True when the city's music is there; otherwise its download starts.</summary>
    private static bool DownSoundByCity(int city)
    {
        var tables = LocalModelManager.Instance;
        if (tables.LevelConfig_LevelCity.GetBeanById(city) is not { } row) return false;
        return tables.MusicConfig_Bgm.GetBeanById(row.MusicId) is { } music && !AssetProvider.Instance.downloadODR(music.MusicPath);
    }
}
