/*
 * Sells the festival's kit pack and then reveals its levels. OnCreated sets up the offer and
 * queues the levels; a purchase switches the panel to its bought state. From then on ShowNextLevel
 * takes one level from the queue each time a level reward or the purchase dialog closes, until
 * none is left or the player leaves.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Sells the festival's kit pack, then shows its new levels one after another.</summary>
public sealed class AnniversaryGiftPanel : GiftBaseDialog
{
    private const Kit PackKit = AnniversaryGift.PackKit;

    /// <summary>
    /// Filled on creation, before a purchase here can unlock anything, so it holds just the levels
    /// that are new to the player.
    /// </summary>
    private Queue<PuzzleName> newLevels = [];
    private bool isBought;

    public Text KitText = null!;
    public Text Names = null!;
    public Text TimeTxt = null!;
    public SceneObject TimeImage = null!;
    public SceneObject SuccessGotoBtn = null!;
    public ModelPicture KitImage = null!;

    protected override GameState State => GameState.AnniversaryGiftPanel;

    public override void OnCloseClick()
    {
        Close();
        // The entrance is worth pointing out only while the pack can still be bought there.
        if (!isBought && FestivalManager.Instance.GetRealLeftTime() > 0) FlyIconToEntrance();
    }

    public void OnClickGotoBtn()
    {
        Leave();
        OpenKit(PackKit);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Offer(AnniversaryGift.PackProduct, ProductOrderID.ValueGiftSourcePricePackageId);
        FestivalManager.Instance.SetAnniversaryGiftPopPanelShow(Product);
        ShowTime(TimeTxt, Deadline.In(TimeSpan.FromMilliseconds(FestivalManager.Instance.GetRealLeftTime())));
        Rewards.Show(RewardOf(Product));
        this.Listen(PlayerData.LevelRewardClosed, _ => ShowNextLevel());
        this.Listen(PlayerData.LevelRewardEntered, Leave);
        this.Listen(PayMgr.Instance.SuccessDialogClosed, _ => ShowNextLevel());

        var levels = PlayerData.GetKitLevelList(PackKit).ConvertAll(level => (PuzzleName)level);
        newLevels = new(levels.Where(level => !PlayerData.GetIsUnlocked(level)));
        KitText.Text = KitName(PackKit);
        Names.Text = string.Join(" · ", levels.Select(LevelName).Select(U2Utils.ReplaceSpace));
        KitImage.Show(PackKit);
        // Must follow Offer, which may switch on the discount and the full price that ShowBought
        // hides.
        if (FestivalManager.Instance.IsProductHadBuy(Product)) ShowBought();
    }

    /// <summary>
    /// Leaves out the base method, which would close the panel before the levels are shown.
    /// </summary>
    protected override void OnPurchased()
    {
        ShowBought();
        RefreshGiftEntrances();
        Fly(RewardOf(Product));
        // If the success dialog is open, its closing brings the first level through the listener;
        // otherwise nothing would start the reveal.
        if (!PayMgr.Instance.IsPurchaseSuccessDialogShown()) ShowNextLevel();
    }

    private void ShowBought()
    {
        isBought = true;
        foreach (var offer in new[] { BuyBtn, TimeImage, DiscountTip, SourcePrice!.Owner }) offer.SetActive(false);
        SuccessGotoBtn.SetActive(true);
    }

    /// <summary>
    /// As a page the dialog sits in the panel of all gifts, so that panel is hidden.
    /// </summary>
    private void Leave() => Panels.HideUI(IsFromEntrance ? GameState.SaleGiftAllPanel : State);

    private void ShowNextLevel()
    {
        // The listeners run before a purchase too, and must not use up the queue then.
        if (!isBought || !newLevels.TryDequeue(out var level)) return;
        var reward = new CommonLevelRewardData((int)level, State, CommonLevelRewardType.Puzzle);
        Panels.ShowUIWithInputData(GameState.CommonLevelRewardPanel, UIGroup.SECOND, reward);
    }
}
