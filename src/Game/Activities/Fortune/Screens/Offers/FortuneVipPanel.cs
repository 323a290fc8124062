using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>What the month card brings in the tower. Its owners claim it here once.</summary>
public sealed class FortuneVipPanel : Component
{
    public SceneObject m_item0 = null!;
    public SceneObject m_buyBtn = null!;
    public SceneObject m_hadBuyBtn = null!;
    public SceneObject m_hadGetBtn = null!;

    private static FortuneManager Tower => FortuneManager.Instance;

    protected override void OnStart()
    {
        m_item0.SetActive(!CNChannelTools.Instance.IsHardCodeChannel());
        Refresh();
        this.Listen(SubscriptionDataManager.Instance.StateChanged, _ => Refresh());
        this.Listen(VipDataManager.Instance.StateChanged, Refresh);
    }

    private void Refresh()
    {
        var isVip = VipDataManager.Instance.IsShowMonthTakeEffect() || SubscriptionDataManager.Instance.IsTakeEffect();
        m_buyBtn.SetActive(!isVip);
        m_hadBuyBtn.SetActive(isVip && !Tower.IsGotVipPackage());
        m_hadGetBtn.SetActive(isVip && Tower.IsGotVipPackage());
    }

    private void OnClaimClick()
    {
        Tower.RecieveVipPackage();
        Tower.RecordShowVipPackagePanel();
        Tower.CountsChanged.Raise();
        OnCloseClick();
    }

    private void OnBuyClick() => VipOffer.Open();

    private void OnCloseClick() => UIManager.Instance.HideUI(GameState.FortuneVipPanel);
}
