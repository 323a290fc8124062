/*
 * Runs the button of the championships prop: a tap pays with an owned prop and has pieces placed,
 * or opens the purchase when none is owned. At level start either the introduction opens, whose
 * closing leads to a gift and a guide step, or the role guards are shown directly. The manager's
 * IsCanUseProp limits the use, while isPaying covers the time until a payment is answered.
 * RefreshProp redraws the button and the count after changes to either.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;

namespace Brenvale.Game.Puzzle;

/// <summary>The prop of the championships, which places three pieces once a level, with its purchase and its introduction.</summary>
public sealed class ChampionshipsStrip : LevelStrip
{
    private const GoodsType Prop = GoodsType.ChampionShips_Props1;
    private const int PiecesPerProp = 3;

    public SceneObject ChampionshipsBtnObj = null!;
    public CountBadge ChampionshipsPropObj = null!;
    public RoleGuards? Guards;

    private bool isPaying;

    private static ChampionshipsManager Championships => ChampionshipsManager.Instance;

    private static int Owned => PlayerDataManager.Instance.GetGoods(Prop);

    public override bool Serves(PlayKind kind) => kind is ChampionshipPlay;

    public override void OnLevelStart()
    {
        this.Listen(Championships.PropIntroductionClosed, IntroduceProp);
        this.Listen(StoreManager.Instance.ItemBuyAnswered, (_, _) => RefreshProp());
        this.Listen(GoodItemsManager.Instance.SalePanelClosed, OnPurchaseClosed);
        RefreshProp();
        // While the introduction is open the guards wait; IntroduceProp and the guide's end bring
        // them in later, so that the two do not compete for the screen.
        if (GuideHelper.Instance.IsCanStartGuide(GuideIdType.Championships_Tools, false) && Championships.GetPropGuide())
            UIManager.Instance.ShowUI(GameState.ChampionshipsPropOpenPanel, UIGroup.SECOND);
        else ShowGuards();
    }

    public override void OnFinishedLook() => ChampionshipsBtnObj.SetActive(false);

    private void OnChampionshipsPropBtnClickBack()
    {
        // The isPaying test keeps a second tap from paying again before the first payment is
        // answered.
        if (!Championships.IsCanUseProp || isPaying || Screen.HasFinished || Screen.Auto.IsAssembling) return;
        if (Owned < 1)
        {
            OfferPurchase();
            return;
        }

        isPaying = true;
        PropPayment.Pay(this, Prop, 1, 0, isPaid =>
        {
            isPaying = false;
            // The level may have finished while the payment was under way, so this is tested
            // again.
            if (isPaid && !Screen.HasFinished) UseProp();
        });
    }

    /// <summary>
    /// IsCanUseProp is cleared before RefreshProp, which takes the button's Interactable from it;
    /// the other order would leave the button lit.
    /// </summary>
    private void UseProp()
    {
        (Screen.AutoPlaced, Championships.IsCanUseProp) = (0, false);
        Screen.SetCameraControls(false);
        SecondWorldPuzzleManager.Instance.AddUseQuickSplicingCount(1);
        RefreshProp();
        PuzzleManager.Instance.Auto.StartByCount(PiecesPerProp);
    }

    private void OfferPurchase()
    {
        var offer = new CommonBuyGoodsData(
            (int)Prop, GoodItemsManager.Instance.GetGoodBuyType(Prop), Championships.GetBuyPriceByGoodId((int)Prop));
        BroadCastManager.Instance.Forget(BroadCastType.SecondWorld);
        BroadCastManager.Instance.HideCurBroadUI();
        UIManager.Instance.ShowUIWithInputData(GameState.battlePropsBuyPanel, UIGroup.SECOND, offer);
        // The clock stands still while the player shops, until OnPurchaseClosed starts it again.
        Screen.SetClockRunning(false);
    }

    private void OnPurchaseClosed()
    {
        Screen.SetClockRunning(true);
        RefreshProp();
        ShowGuards();
    }

    /// <summary>The first one is a gift, which the guide lets the player use at once.</summary>
    private void IntroduceProp() => PlayerDataManager.Instance.AddGoods(Prop, 1, isClaimedInCallback: true, callBack: isAdded =>
    {
        if (isAdded) ShowPropGuide();
        else ShowGuards();
    });

    private void ShowPropGuide()
    {
        Championships.SetPropGuideVal(1);
        // The answer to the gift can arrive after the strip is destroyed. The guide is marked as
        // shown by then, but no object of the level may be touched.
        if (IsDestroyed) return;
        RefreshProp();
        PropGuide.Show(GuideIdType.Championships_Tools, ChampionshipsBtnObj, TextId.ChampionshipsPropGuide, () =>
        {
            // Goes through the ordinary click handler, so the guided use passes the same checks
            // and payment as a later tap.
            OnChampionshipsPropBtnClickBack();
            ShowGuards();
        });
    }

    private void RefreshProp()
    {
        ChampionshipsBtnObj.SetActive(true);
        ChampionshipsBtnObj.Get<Button>()!.Interactable = Championships.IsCanUseProp;
        ChampionshipsPropObj.Show(Owned);
    }

    /// <summary>
    /// Several paths can lead here in one level, for instance the guide's end and a closed
    /// purchase. That does no harm, because Introduce acts on its first call only. A missing list
    /// is passed on as an empty one.
    /// </summary>
    private void ShowGuards() => Guards.OrNone()?.Introduce(Championships.RoleGuardList ?? []);
}
