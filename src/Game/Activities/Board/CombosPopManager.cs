using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Board;

/// <summary>The combo challenge as an activity.</summary>
[Pending("board and idle activities")]
public sealed class CombosPopManager : InnerSingleton<CombosPopManager>
{
    public bool IsActived() => false;

    /// <summary>Asks whether to load the level again.</summary>
    public void ShowDownLoadNetErrorDialog()
    {
    }
}
