using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>What <see cref="UIManager"/> offers for rewards and the tabs of activities.</summary>
public static class ActivityShortcuts
{
    extension(UIManager ui)
    {
        /// <summary>Lists what the player got.</summary>
        public void ShowCommonRewardPanel(List<CBagItem?>? rewardList, Action<CommonRewardPanelType>? onCommonRewardPanelCloseAction = null)
        {
            if (rewardList is not { Count: > 0 }) return;
            var rewards = rewardList.OfType<CBagItem>()
                .Select(item => new CommonRewardInfoData(CommonRewardInfoType.Goods, item.itemId, item.itemNum));
            ui.ShowUIWithInputData(GameState.CommonRewardInfoPanel, UIGroup.SECOND, new CommonRewardInfoParam
            {
                CommonRewardInfoDatas = [.. rewards],
                CommonRewardCallBack = onCommonRewardPanelCloseAction,
            });
        }

        /// <summary>Shows a panel inside the tab of an activity. It does not count as an open state.</summary>
        public SceneObject? ShowUiAboveActivity(GameState state, OverallActivityType activityType, string path) =>
            ui.ActivityBar().OrNone()?.ShowUiFromActivity(state, activityType, path);

        public void HideUiFromActivity(GameState state) => ui.ActivityBar().OrNone()?.RemoveUiFromActivity(state);

        private OverallActivityBar? ActivityBar() => ui.GetObjByGameState(GameState.OverallActivtyBar).OrNone()?.Get<OverallActivityBar>();
    }
}
