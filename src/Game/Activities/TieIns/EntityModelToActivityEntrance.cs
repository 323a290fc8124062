using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.TieIns;

/// <summary>The entrance of the two tie-ins. It is hidden unless a debug option shows it.</summary>
public sealed class EntityModelToActivityEntrance() : ActivityBarEntrance(ofTieIns: true)
{
    protected override bool IsOffered => TamberloManager.Instance.ShowsHiddenButtons || EntityModelManager.Instance.ShowsHiddenButtons;

    protected override OverallActivityType IdleIcon => OverallActivityType.Tamberlo;

    protected override void OnEntering(OverAllActivityBase activity)
    {
        if (activity.Kind == OverallActivityType.Tamberlo) TieInReports.Join(activity.Kind);
    }
}
