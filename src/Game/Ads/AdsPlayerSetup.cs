/*
 * Opens the buy or use panel for ad props when its state is asked for, the latter with a sample
 * offer; for other states it does nothing and returns false.
 */
namespace Brenvale.Game.Ads;

/// <summary>Opens the ad panels that need input.</summary>
public sealed class AdsPlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        if (state == GameState.AdPropsBuyPanel) AdPropsBuyPanel.Show();
        else if (state == GameState.AdPropsUsePanel) AdPropsUsePanel.Show(SampleOffer());
        return state is GameState.AdPropsBuyPanel or GameState.AdPropsUsePanel;
    }

    private static AdPropsUseData SampleOffer() =>
        new(WatchVideoRewardType.NONE, IsNeedCostTicket: true, new AdsDebugOptions().ShowVideo, () => { }, () => { });
}
