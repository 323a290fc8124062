using Brenvale.Game.Framework;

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
}
