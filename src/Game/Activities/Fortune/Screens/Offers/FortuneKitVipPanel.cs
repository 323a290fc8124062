using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Says what VIP brings in the tower, and leads to it.</summary>
public sealed class FortuneKitVipPanel : Component
{
    protected override void OnStart() => this.Listen(SubscriptionDataManager.Instance.StateChanged, _ => OnCloseClick());

    private void OnDetailClick() => VipOffer.Open();

    private void OnCloseClick() => HomeUi.Close(GameState.FortuneKitVipPanel);
}
