using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Network;
using Brenvale.Game.Player;

namespace Brenvale.Game.Activities.Hub;

/// <summary>The entrance of all activities but the tie-ins.</summary>
public sealed class OverallActivityEntrance() : ActivityBarEntrance(ofTieIns: false)
{
    private const int FirstTab = 1;

    protected override bool IsOffered =>
        Hub.ActivitiesInOrder().Any(activity => !activity.IsEntityModel() && activity.IsShowMainIcon())
        && (Owner.ActiveSelf || PlayerDataManager.Instance.CanShowActivityPanelAboutMainUi());

    protected override void OnEntering(OverAllActivityBase activity)
    {
        var tieIn = TamberloManager.Instance;
        if (Hub.GetOverallActivitySortID(activity.Kind) == FirstTab && tieIn.IsOverAllActived()) TieInReports.Join(tieIn.Kind);
        Hub.RequestActivityOpenStateData(false);
        SendTravelDiaryRequest();
        KeepAccountSDKDataManagerNew.Instance?.KeepAccountDeleteKey();
    }

    /// <summary>The open states leave out the travel diary, which asks for itself until it is known to run or to be over.</summary>
    private static void SendTravelDiaryRequest()
    {
        Hub.IsSendTravelDiaryRequest = true;
        var diary = TravelDiaryManager.Instance;
        if (!diary.GetActivityOpenFlag() && diary.curActivityState != TravelDiaryActivityState.Ended) diary.RequestActivityConfig();
    }
}
