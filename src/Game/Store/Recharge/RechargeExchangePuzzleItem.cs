/*
 * Shows one tier as locked, claimable or claimed and sends the claim when tapped. Init binds the
 * card to its tier and to the manager's signals; from then on Changed redraws it, and
 * ModelUnlocked makes it report the claim and open the reward panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The card of one tier; a tap claims it.</summary>
public sealed class RechargeExchangePuzzleItem : Component
{
    private CumulateRechargeModelData tier = null!;

    public ModelPicture Picture = null!;
    public Text LevelName = null!;
    public Text Threshold = null!;
    public SceneObject Lock = null!;
    public SceneObject Claimable = null!;
    public SceneObject Claimed = null!;

    private static CumulateRechargeManager Recharge => CumulateRechargeManager.Instance;

    public void Init(CumulateRechargeModelData modelData)
    {
        tier = modelData;
        LevelName.Text = OfferUi.LevelName(tier.LevelId);
        Threshold.Text = Texts.Dollars(tier.LevelExchangeUSPrice);
        this.Listen(Recharge.Changed, FreshUI);
        this.Listen(Recharge.ModelUnlocked, OnUnlocked);
        FreshUI();
    }

    public void OnClick() => Recharge.RequestGetActivityTaskReward(tier);

    private void FreshUI()
    {
        Claimable.SetActive(tier.CumulateRechargeModeStatus == CumulateRechargeModeStatus.CanExchange);
        Claimed.SetActive(tier.CumulateRechargeModeStatus == CumulateRechargeModeStatus.Exchanged);
        // A tap can claim only while the tier is claimable.
        Get<Button>()!.Enabled = Claimable.ActiveSelf;
        // Derived from the two marks set above, so it has to follow them: the lock shows when
        // neither does.
        Lock.SetActive(!Claimable.ActiveSelf && !Claimed.ActiveSelf);
        Picture.Show(tier.LevelId, isGray: Lock.ActiveSelf);
    }

    private void OnUnlocked(PuzzleName level)
    {
        // The signal reaches the card of each tier, so the others have to step aside or the reward
        // would open several times.
        if (level != tier.LevelId) return;
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.limitcharge, tier.LevelExchangeUSPrice);
        // 499 cents give "limitcharge_4.99" and 500 give "limitcharge_5"; the invariant format
        // keeps the point in any language.
        OstrelMgr.Instance.SendAfData(FormattableString.Invariant($"limitcharge_{tier.LevelExchangeUSPrice / 100m:0.##}"), "1");
        Panels.ShowUIWithInputData(GameState.CumulateRechargeRewardPanel, UIGroup.SECOND, level);
    }
}
