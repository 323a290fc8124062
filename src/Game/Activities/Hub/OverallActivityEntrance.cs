/*
 * Decides when the home button to the activity bar is offered and what happens on entering: a
 * running tie-in is reported as joined if the first tab opens, and the open states are requested
 * without a loading screen.
 */
using Brenvale.Game.Activities.TieIns;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The entrance of all activities but the tie-ins.</summary>
public sealed class OverallActivityEntrance() : ActivityBarEntrance(ofTieIns: false)
{
    /// <summary>With so many finished models the button appears.</summary>
    internal const int Models = 11;

    private const int FirstTab = 1;

    protected override int ModelsNeeded => Models;

    /// <summary>
    /// A button that is already visible needs only an activity with an icon;
    /// CanShowActivityPanelAboutMainUi is asked just to bring up a hidden one.
    /// </summary>
    protected override bool IsOffered =>
        Hub.ActivitiesInOrder().Any(activity => !activity.IsEntityModel() && activity.IsShowMainIcon())
        && (Owner.ActiveSelf || PlayerDataManager.Instance.CanShowActivityPanelAboutMainUi());

    protected override void OnEntering(OverAllActivityBase activity)
    {
        var tieIn = TamberloManager.Instance;
        if (Hub.GetOverallActivitySortID(activity.Kind) == FirstTab && tieIn.IsOverAllActivated()) TieInReports.Join(tieIn.Kind);
        Hub.RequestActivityOpenStateData(false);
        KeepAccountSDKDataManagerNew.Instance?.KeepAccountDeleteKey();
    }
}
