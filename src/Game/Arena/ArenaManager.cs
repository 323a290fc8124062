using Brenvale.Game.Framework;

namespace Brenvale.Game.Arena;

/// <summary>The arena.</summary>
[Pending("arena")]
public sealed class ArenaManager : InnerSingleton<ArenaManager>
{
    /// <summary>How the latest match ended.</summary>
    public object? curArenaMatchResultData;

    public void ShowArenaBattleWorld()
    {
    }

    public void HideArenaBattleWorld()
    {
    }

    public void ClearArenaData()
    {
    }
}
