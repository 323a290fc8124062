/*
 * Runs the wheel from the click to the reward. A spin or a take-all first passes MayPlay and the
 * payment, if there is a price; then TurnTableManager settles what is won, and only after that
 * does a routine play the light and open the reward panel. That panel pays the prizes and calls
 * OnRewarded, which refills an empty wheel. IsRolling, kept in the manager, blocks new plays and
 * closing while the light runs. Refresh stores the slots that the routines work on.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The lucky wheel: a ring of twelve lift buttons that light up in turn until one stays lit.</summary>
public sealed class TurnTablePanel : Component
{
    private const float RewardSeconds = 0.9f;
    private const float TakeAllSeconds = 0.08f;
    private const float TickVolume = 0.5f;
    /// <summary>
    /// Chinese names the part of the price that remains, other languages the part taken off: 8
    /// tenths remain when 20 percent are off. Both constants state the same discount and must
    /// change together.
    /// </summary>
    private const int ChinesePriceInTenths = 8;
    private const int PercentOff = 20;

    private readonly FortunePayment payment = new();

    public List<TurnTableItem> RewardItems = [];
    public List<TurnTableExchangeItem> Exchanges = [];
    public Text CutDownTimeText = null!;
    public SceneObject FreeText = null!;
    public SceneObject Price = null!;
    public Text DiamondTimesBtnText = null!;
    public SceneObject RedPointObj = null!;
    public SceneObject Sale = null!;
    public Text PriceOffText = null!;
    public Text DiamondNumText = null!;
    public Button SpinBtn = null!;
    public Button BuyAllBtn = null!;

    /// <summary>
    /// As of the last Refresh. Roll and LightAll light the buttons that are still open in it, so it
    /// must show the wheel from before the win until they are done; ShowRewards refreshes only
    /// after that.
    /// </summary>
    private List<TurnTableSlot> slots = [];

    private static TurnTableManager Wheel => TurnTableManager.Instance;

    public void OnCloseBtnCallBack()
    {
        if (!Wheel.IsRolling) UIManager.Instance.HideUI(GameState.TurnTablePanel);
    }

    protected override void OnStart()
    {
        Wheel.IsOpen = true;
        // Prizes still unpaid from an earlier visit are paid before the wheel is refilled and
        // drawn.
        if (!FortunePrizes.IsEmpty) FortunePrizes.Pay();
        Wheel.RefillIfEmpty();
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        this.Listen(Wheel.DayChanged, ShowDay);
        this.Listen(CharacterDataManager.Instance.HeadPiecesChanged, _ => RefreshExchanges());
        this.Listen(CharacterDataManager.Instance.UnlockChanged, _ => RefreshExchanges());
        ShowDay();
    }

    /// <summary>
    /// The flags outlive the panel. If it went in the middle of a run and IsRolling stayed true,
    /// the next panel would refuse to spin or to close.
    /// </summary>
    protected override void OnDestroyed() => Wheel.IsOpen = Wheel.IsRolling = false;

    private static bool MayPlay()
    {
        var isOnline = App.Current.Get<Device>().IsOnline;
        // Being offline is tested first, so that the message below names the network rather than a
        // barred activity.
        if (isOnline && FortuneManager.Instance.IsCanJoin()) return true;

        HomeUi.Tell(Texts.Get(isOnline ? TextId.ActivityBarred : TextId.NoNetwork));
        return false;
    }

    /// <summary>The end of the countdown brings the next day's wheel.</summary>
    private void ShowDay()
    {
        // Counts to the coming midnight. DayChanged calls this method again, which starts the
        // countdown for the day after.
        Countdown.Show(CutDownTimeText, new(TimeManager.Now.Date.AddDays(1)), onEnded: Wheel.ResetDataFromServer);
        Refresh();
    }

    private void Refresh()
    {
        slots = Wheel.Slots;
        foreach (var (item, slot) in RewardItems.Zip(slots)) item.Show(slot);
        // The sale mark shows only on an untouched wheel, since one taken slot is enough to hide
        // it.
        var isFull = slots.TrueForAll(slot => !slot.IsTaken);
        Sale.SetActive(isFull);
        PriceOffText.Text = Texts.Get(TextId.VipPercentOff, LanguageManager.Instance.IsChinese ? ChinesePriceInTenths : PercentOff);
        DiamondNumText.Text = Texts.Number(TurnTableManager.BuyAllPrice);
        RefreshPrice();
        RefreshExchanges();
    }

    private void RefreshPrice()
    {
        var isFree = Wheel.IsShowFreeTicketRedPoint();
        FreeText.SetActive(isFree);
        RedPointObj.SetActive(isFree);
        Price.SetActive(!isFree);
        DiamondTimesBtnText.Text = Texts.Number(Wheel.GetNeedDiamondNum());
    }

    private void RefreshExchanges()
    {
        // Pairs by position, so Exchanges must be in the order of the enum's values; a surplus on
        // either side is left out.
        foreach (var (item, type) in Exchanges.Zip(Enum.GetValues<TurnTableExchangeType>())) item.Show(type);
    }

    private void SetRolling(bool value)
    {
        Wheel.IsRolling = value;
        SpinBtn.Interactable = BuyAllBtn.Interactable = !value;
    }

    private void OnStartBtnCallBack()
    {
        if (Wheel.IsRolling || !MayPlay()) return;

        if (Wheel.IsShowFreeTicketRedPoint())
        {
            // A price of 0 is what tells Spin that the turn is free.
            Spin(0);
            return;
        }

        // Read once, so that the amount paid is also the one that Spin reports.
        var price = Wheel.GetNeedDiamondNum();
        payment.PayDiamonds(price, ThinkingDiamondsConsumeScene.Diamond_FortuneTurnScene, () => Spin(price));
    }

    /// <summary>The prize is won before the light starts to run, and also when the panel has gone meanwhile.</summary>
    private void Spin(int price)
    {
        var won = Wheel.Spin(isFree: price == 0);
        FortuneReports.Spin(price);
        if (won is not { } slot) return;

        // Otherwise the reward panel pays when it is closed; with this panel gone it won't open,
        // so the prize is paid at once.
        if (this == null) FortunePrizes.Pay();
        else StartRoutine(Roll(slot));
    }

    private IEnumerator Roll(TurnTableSlot won)
    {
        SetRolling(true);
        var open = RewardItems.Zip(slots).Where(entry => !entry.Second.IsTaken).ToList();
        // The target counts open buttons only, not places on the ring. If places 0, 3 and 5 are
        // open and 5 has won, the target is 2.
        var (target, position) = (open.FindIndex(entry => entry.Second.ItemId == won.ItemId), 0);
        // The number of steps makes the last one land on the target. With 12 open buttons and
        // target 3 there are 4 rounds of 12 and 4 more steps, 52 in all; the last position is 51,
        // and 51 % 12 is 3.
        foreach (var seconds in TurnTableRoll.Steps(open.Count, target))
        {
            yield return Wait.Seconds(seconds);

            foreach (var (item, _) in open) item.IsLit = false;
            open[position % open.Count].First.IsLit = true;
            HomeUi.PlaySound("wheel", TickVolume);
            position++;
        }

        open[target].First.Press();
        HomeUi.PlaySound("wheel_stop");
        yield return Wait.Seconds(RewardSeconds);

        ShowRewards([won]);
    }

    private void OnBuyAllBtnCallBack()
    {
        if (Wheel.IsRolling || !MayPlay()) return;

        // Two steps lie before TakeAll: the player confirms the price, then the payment goes
        // through.
        DiamondPayment.Confirm(Texts.Get(TextId.WheelTakeAllQuestion, TurnTableManager.BuyAllPrice), TurnTableManager.BuyAllPrice, () =>
            payment.PayDiamonds(TurnTableManager.BuyAllPrice, ThinkingDiamondsConsumeScene.Diamond_FortuneTurnAllScene, TakeAll));
    }

    private void TakeAll()
    {
        var won = Wheel.TakeAll();
        FortuneReports.TakeAll(TurnTableManager.BuyAllPrice);
        if (this == null) FortunePrizes.Pay();
        else StartRoutine(LightAll(won));
    }

    private IEnumerator LightAll(List<TurnTableSlot> won)
    {
        SetRolling(true);
        // Buttons taken earlier stay dark; the lit ones stay lit until the Refresh in ShowRewards.
        foreach (var (item, _) in RewardItems.Zip(slots).Where(entry => !entry.Second.IsTaken))
        {
            item.IsLit = true;
            item.Press();
            HomeUi.PlaySound("wheel", TickVolume);
            yield return Wait.Seconds(TakeAllSeconds);
        }

        yield return Wait.Seconds(RewardSeconds);

        ShowRewards(won);
    }

    private void ShowRewards(List<TurnTableSlot> won)
    {
        SetRolling(false);
        // OnRewarded goes along as the callback for the end of the payment, so the wheel isn't
        // refilled while the prizes are still on show.
        UIManager.Instance.ShowUIWithInputData(GameState.TurnTableRewardPanel, UIGroup.SECOND, new TurnTableRewards(won, OnRewarded));
        Refresh();

        // The day may have ended while the light ran.
        Wheel.ResetDataFromServer();
    }

    /// <summary>When the last button has gone out, a new wheel lights up.</summary>
    private void OnRewarded()
    {
        // The payment may finish after this panel has been destroyed; the next OnStart then does
        // the refill.
        if (this == null) return;

        if (Wheel.RefillIfEmpty()) HomeUi.PlaySound("sparkle");
        Refresh();
    }

    private void OnRuleBtnCallBack() => UIManager.Instance.ShowUI(GameState.TurnTableRulePanel, UIGroup.SECOND);

    private void OnPieceInfoBtnCallBack() => UIManager.Instance.ShowUI(GameState.TurnTablePieceInfoPanel, UIGroup.SECOND);
}
