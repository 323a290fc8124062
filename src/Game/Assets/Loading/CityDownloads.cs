using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Assets;

/// <summary>Fetches the music of cities before it is played.</summary>
internal static class CityDownloads
{
    public static void FetchMusic()
    {
        var player = PlayerDataManager.Instance;
        var city = player.CityGetLastUnlockCity();
        if (DownSoundByCity(city)) DownSoundByCity(player.GetNextCityBy(city));
    }

    /// <summary>True when the city's music is there; otherwise its download starts.</summary>
    private static bool DownSoundByCity(City city)
    {
        var tables = LocalModelManager.Instance;
        if (tables.LevelConfig_LevelCity.GetBeanById((int)city) is not { } row) return false;
        return tables.MusicConfig_Bgm.GetBeanById(row.MusicId) is { } music && !AssetProvider.Instance.DownloadBundle(music.MusicPath);
    }
}
