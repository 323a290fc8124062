/*
 * Shows the month card's pack with the one button that fits: buy, claim or already claimed.
 * Refresh picks it at the start and at each change of the VIP state, so a card bought meanwhile
 * turns buying into claiming.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>What the month card brings in the tower. Its owners claim it here once.</summary>
public sealed class FortuneVipPanel : Component
{
    public SceneObject Item0 = null!;
    public SceneObject BuyBtn = null!;
    public SceneObject HadBuyBtn = null!;
    public SceneObject HadGetBtn = null!;

    private static FortuneManager Tower => FortuneManager.Instance;

    protected override void OnStart()
    {
        Item0.SetActive(!CNChannelTools.Instance.IsHardCodeChannel());
        Refresh();
        this.Listen(VipDataManager.Instance.StateChanged, Refresh);
    }

    private void Refresh()
    {
        var isVip = VipDataManager.Instance.IsShowMonthTakeEffect();
        BuyBtn.SetActive(!isVip);
        // This is the button for claiming: the card is active and the pack not yet taken.
        HadBuyBtn.SetActive(isVip && !Tower.IsGotVipPackage());
        HadGetBtn.SetActive(isVip && Tower.IsGotVipPackage());
    }

    private void OnClaimClick()
    {
        Tower.ReceiveVipPackage();
        // FortuneGreetings reads this record to decide whether to open the panel by itself.
        // Closing without a claim doesn't set it here.
        Tower.RecordShowVipPackagePanel();
        // Raised after the pack is received, so that listeners read the new counts.
        Tower.CountsChanged.Raise();
        OnCloseClick();
    }

    private void OnBuyClick() => VipOffer.Open();

    private void OnCloseClick() => UIManager.Instance.HideUI(GameState.FortuneVipPanel);
}
