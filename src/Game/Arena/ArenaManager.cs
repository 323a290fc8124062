using Brenvale.Game.Framework;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Arena;

/// <summary>The arena.</summary>
public sealed class ArenaManager : InnerSingleton<ArenaManager>
{
    /// <summary>How the latest match ended.</summary>
    [Pending("arena")]
    public object? curArenaMatchResultData;

    [Pending("arena")]
    public void ShowArenaBattleWorld()
    {
    }

    [Pending("arena")]
    public void HideArenaBattleWorld()
    {
    }

    [Pending("arena")]
    public void ClearArenaData()
    {
    }

    [Pending("arena")]
    public ArenaOpenState IsOpen() => default;

    [Pending("arena")]
    public int GetLevelKitId() => 0;

    [Pending("arena")]
    public int GetActivityThemeId() => 0;

    [Pending("arena")]
    public int GetNextSeasonLevelKitId() => 0;

    [Pending("arena")]
    public int GetNextSeasonActivityThemeId() => 0;

    [Pending("arena")]
    public bool IsNextSeasonKitOpen() => false;

    [Pending("arena")]
    public bool IsLastSeasonKit(Kit kit) => false;

    [Pending("arena")]
    public void RequestBattleAreaState(bool isFromLogin)
    {
    }

    [Pending("arena")]
    public void ChangeCurrentTokens(int change)
    {
    }

    [Pending("arena")]
    public ArenaGloableMessageData? GetArenaGloableMessageData() => null;

    [Pending("arena")]
    public void SetCurrentConfig(PuzzleCofig config)
    {
    }
}
