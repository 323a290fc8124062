using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Board;

/// <summary>The combo challenge as an activity.</summary>
public sealed class CombosPopManager : InnerSingleton<CombosPopManager>
{
    [Pending("board and idle activities")]
    public bool IsActived() => false;

    /// <summary>Asks whether to load the level again.</summary>
    [Pending("board and idle activities")]
    public void ShowDownLoadNetErrorDialog()
    {
    }
}
