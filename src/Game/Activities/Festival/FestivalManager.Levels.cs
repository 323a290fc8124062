/*
 * Gives each model of the festival a route to the place where the player can get it. RouteTo only
 * builds the route; the callback passed with it does the navigation, and a null leaves other play
 * modes alone. For the pack, IsEnd is read while the route is built, but the entrance check is
 * passed as a function and so answers for the moment it is called.
 */
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Festival;

/// <summary>How the player gets to its models.</summary>
public sealed partial class FestivalManager
{
    internal override LevelRoute? RouteTo(LevelEntry entry) => entry.Data.PlayMode switch
    {
        PlayMode.PlayMode_Anniversary => LevelRoute.To(this, entry.Kit, LeaveKitForRewards) with { Name = TextId.KitFestival },
        PlayMode.PlayMode_LimitedTimeGift =>
            new(IsEnd(), () => this.IsShowAnniversaryGiftEntrance(), LeaveKitForPack) { Name = TextId.ValuePack },
        PlayMode.PlayMode_CumulateRecharge => LevelRoute.To(this, Kit.None, OpenRewards) with { Name = TextId.DiamondRewards },
        _ => null,
    };

    private void OpenRewards() => ShowFestivalUIByType(FestivalUIType.Rebate);

    private void LeaveKitForRewards()
    {
        ShowFestivalUIByType(FestivalUIType.Rebate);
        HomeUi.Close(GameState.KitInfoPanel);
    }

    private void LeaveKitForPack()
    {
        var ui = UIManager.Instance;
        // The kit panels are closed below, so a home screen must lie under the pack's panel; My
        // World is opened if neither is there.
        if (!ui.IsOpenPanel(GameState.MainUI) && !ui.IsOpenPanel(GameState.MyWorld)) ui.ShowUI(GameState.MyWorld);
        this.ShowAnniversaryGiftPanel();
        HomeUi.Close(GameState.KitInfoPanel, GameState.KitUI, GameState.KitCategoryPanel);
    }
}
