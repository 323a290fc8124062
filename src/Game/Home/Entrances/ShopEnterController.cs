/*
 * Opens the store and shows a dot when a month card reward or something in SecretDataManager is
 * waiting.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>The entrance of the store.</summary>
public sealed class ShopEnterController : FeatureEntrance
{
    protected override GameState Panel => GameState.StorePanel;

    protected override IEnumerable<Signal> Changes => [VipDataManager.Instance.StateChanged, StoreManager.Instance.RedPointChanged];

    protected override bool HasRedPoint => IsMonthCardRewardDue
        || SecretDataManager.Instance.HasRewardRedPoint() || SecretDataManager.Instance.HasNewSecretRed();

    private static bool IsMonthCardRewardDue =>
        VipDataManager.Instance is var vip && vip.IsMonthCardOpened() && vip.MonthCardIsActivated() && vip.MonthCardRewardIsCanGet();

    protected override void OnCreated()
    {
        // The base subscribes to the signals in Changes; left out, only the arena's opening would
        // refresh this entrance by itself.
        base.OnCreated();
        this.Listen(ArenaManager.Instance.Opened, OnRefresh);
    }
}
