using Brenvale.Game.Framework;
using Brenvale.Game.Player;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Answers for an activity that has no kit and never runs. A real one implements the interface instead.</summary>
public abstract class PendingKitActivity<T> : InnerSingleton<T>, IStagedActivity
    where T : PendingKitActivity<T>, new()
{
    [Pending("activities")]
    public bool IsFirstParticipation() => false;

    [Pending("activities")]
    public DateTime StartDate => default;

    [Pending("activities")]
    public bool IsActived(Kit kit = Kit.None) => false;

    [Pending("activities")]
    public bool IsEnd(Kit kit = Kit.None) => false;

    [Pending("activities")]
    public bool IsFinished() => false;

    [Pending("activities")]
    public int GetLevelKitId() => 0;

    [Pending("activities")]
    public int GetActivityThemeId() => 0;

    [Pending("activities")]
    public void ResetDataFromServer()
    {
    }
}
