using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Player;

/// <summary>The background music of the home screens, which follows the newest city.</summary>
public static class CityMusic
{
    [ReturnsLive]
    internal static SoundManager? Sound => GameManager.Instance?.SoundManager.OrNone();

    extension(PlayerDataManager player)
    {
        public MusicData? GetMusicDataById(int id) => player.Music_Map.GetValueOrDefault(id);

        /// <summary>The music of the newest city, whatever city is named.</summary>
        public string GetCurrentMusicPath(City city = City.None)
        {
            var newest = PlayerKeys.NewestCity.Value is > 0 and var id ? (City)id : player.CityGetLastUnlockCity();
            return player.GetAllCityById(newest) is { } data ? player.GetMusicPathById(data.MusicId) : "";
        }

        /// <summary>Starts the download of music that is missing, and answers the nearest earlier one meanwhile.</summary>
        public string GetMusicPathById(int id)
        {
            if (player.GetMusicDataById(id) is { } wanted && !IsOnDevice(wanted))
                AssetProvider.Instance.DownloadBundle(wanted.MusicPath.ToLowerInvariant(), PuzzleName.None);

            for (; id >= 1; id--)
            {
                if (player.GetMusicDataById(id) is { } music && IsOnDevice(music)) return music.MusicPath;
            }

            return "";
        }

        public void OnSceneManagerLoadFinish(string sceneName)
        {
            if (sceneName == "main") player.PlayCityMusic();
        }

        internal void PlayCityMusic()
        {
            Sound?.PopPreSound();
            Sound?.PlaySoundBg(player.GetCurrentMusicPath());
        }
    }

    private static bool IsOnDevice(MusicData music) => AssetProvider.IsLevelDownloaded(music.MusicPath.ToLowerInvariant());
}
