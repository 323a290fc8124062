using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Puzzle;

/// <summary>Some levels have a tune of their own, which takes the place of the game's music while they are built and shown.</summary>
internal static class PuzzleSoundSetting
{
    /// <summary>The level's own track; null when it has none, or when that can't be had now.</summary>
    public static string? MusicOf(PuzzleName level) =>
        LocalModelManager.Instance.MusicConfig_LevelMusic.GetBeanById((int)level) is { MusicPath: var track }
            && BrenAssetBundleManager.CanGet(track)
            ? track
            : null;
}
