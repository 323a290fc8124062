/*
 * Runs the parade's main screen with its two tabs, the offers, the links to other activities and
 * the sale of extra days. Init opens it in steps, and Open requests fresh state from the server.
 * Refresh redraws the whole screen from the managers and runs again on each of their
 * EntranceChanged signals. The end is noticed through replies, signals and countdowns, which meet
 * in TellEnd.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>
/// The celebration's parade: its offers, the ways to the arena and to the draws, and the rewards for spent diamonds. What is finished
/// sinks to the bottom. After the end it sells a few more days.
/// </summary>
public sealed class AnniversaryMainPanel : DataPanelBase, IReopens
{
    public Text ActivityTitleText = null!;
    public Text ActivityTimeText = null!;
    public Toggle AnniversaryTabObj = null!;
    public Toggle GachaTabObj = null!;
    public SceneObject GachaRedObj = null!;
    public SceneObject AnniversaryPage = null!;
    public SceneObject GachaPage = null!;
    public ScrollView ScrollViewObj = null!;
    public SceneObject PurchaseObj = null!;
    public SceneObject ArenaItemObj = null!;
    public SceneObject DiamondConsumeObj = null!;
    public SceneObject EndObj = null!;
    public Text CutDownTimeText = null!;
    public Text BuyBtnText = null!;

    /// <summary>
    /// The scroll position to restore after reopening; null leaves the view where it is.
    /// </summary>
    private float? wanted;
    /// <summary>
    /// Several paths lead to TellEnd, and this keeps the message from showing more than once per
    /// panel.
    /// </summary>
    private bool hasEnded;

    private static AnniversaryManager Anniversary => AnniversaryManager.Instance;

    private static GachaManager Gacha => GachaManager.Instance;

    Func<bool> IReopens.Reopener
    {
        get
        {
            // Tab and position are read now and captured, because this panel may be gone when the
            // returned function runs.
            var tab = AnniversaryTabObj.IsOn ? AnniversaryUIType.Anniversary : AnniversaryUIType.Gacha;
            var position = ScrollViewObj.VerticalPosition;
            return () =>
            {
                Anniversary.ShowAnniversaryUIByType(tab);
                // The newly opened panel is another instance, so the position is handed to it. It
                // has to arrive before the last opening step reads it.
                HomeUi.Find<AnniversaryMainPanel>(GameState.AnniversaryMainPanel).OrNone()?.wanted = position;
                return true;
            };
        }
    }

    /// <param name="data">The tab.</param>
    public override void Init(object? data)
    {
        if (data is not AnniversaryUIType tab) return;

        GameManager.Instance.OrNone()?.SoundManager.OrNone()?.PlaySoundBg("overallactivity_track");
        PriceLabel.Show(BuyBtnText, PayProductEnum.AnniversaryAddTime);
        // Scrolling comes last because showing the offers changes the length of the list.
        this.OpenInSteps(() => Open(tab), ShowOffers, ScrollToWanted);
    }

    public override void Reset()
    {
    }

    public void OnCloseBtnCallBack() => EventScreen.Leave(GameState.AnniversaryMainPanel);

    public void OnBuyDelayBtnClick() => OfferUi.Buy(PayProductEnum.AnniversaryAddTime);

    protected override void OnCreated()
    {
        this.Listen(Anniversary.EntranceChanged, OnNewState);
        this.Listen(FestivalManager.Instance.EntranceChanged, Refresh);
        this.Listen(GachaManager.Instance.EntranceChanged, Refresh);
    }

    private void Open(AnniversaryUIType tab)
    {
        Anniversary.SetFirstEnterAnniversaryFlag();
        (tab == AnniversaryUIType.Gacha && Gacha.IsActivated() ? GachaTabObj : AnniversaryTabObj).IsOn = true;
        // Draws what the managers already know, so the screen is filled before the two requests
        // below are answered.
        Refresh();
        FestivalManager.Instance.LoadDataFromServer();
        Anniversary.RequestActivityGlobalData(this, OnState);
    }

    private void ShowOffers() => PurchaseObj.SetActive(true);

    private void OnState(NetReply reply)
    {
        if (ActivityDialogs.Accept(reply, OnCloseBtnCallBack)) TellEnd();
    }

    private void Refresh()
    {
        // Must come before the tab is read: if the gacha closes while its tab is open, the player
        // would otherwise stay on a page whose tab is hidden.
        if (!Gacha.IsActivated()) AnniversaryTabObj.IsOn = true;
        var isGacha = !AnniversaryTabObj.IsOn;
        GachaTabObj.Owner.SetActive(Gacha.IsActivated());
        GachaRedObj.SetActive(Gacha.IsShowRedPoint());
        AnniversaryPage.SetActive(!isGacha);
        GachaPage.SetActive(isGacha);
        ActivityTitleText.Text = Texts.Get(isGacha ? TextId.LuckyDraw : TextId.ArenaParade);
        ShowTime((isGacha ? Gacha.End : Anniversary.End) ?? default);
        SortEntries();
        ShowSale();
    }

    /// <summary>After the device has slept, the new day's state can come before the countdown notices the end.</summary>
    private void OnNewState()
    {
        // The screen is redrawn first, so the message about the end appears over the current
        // state.
        Refresh();
        TellEnd();
    }

    /// <summary>At the end the server tells whether more days are sold.</summary>
    private void ShowTime(Deadline end)
    {
        // A deadline already over gets a plain text without onEnded, so redrawing after the end
        // does not ask the server again. Only a countdown that runs out here sends the request.
        if (end.IsOver) Countdown.Show(ActivityTimeText, end, _ => Texts.Get(TextId.StoreEventEnded));
        else Countdown.Show(ActivityTimeText, end, onEnded: () => Anniversary.RequestActivityGlobalData(this, OnState));
    }

    private void SortEntries()
    {
        // The largest index moves an entry to the end of its siblings. With several finished, the
        // later line wins the lower place, so the diamonds end up below the arena and the arena
        // below the offers.
        if (Anniversary.IsPurchaseLimitFinished()) PurchaseObj.Index = int.MaxValue;
        if (Anniversary.IsArenaTaskFinished()) ArenaItemObj.Index = int.MaxValue;
        if (Anniversary.IsDiamondConsumeFinished()) DiamondConsumeObj.Index = int.MaxValue;
    }

    private void ShowSale()
    {
        EndObj.SetActive(Anniversary.IsCanBuyDelay());
        // The countdown is only needed while the sale is shown; when it runs out, the parade may
        // be over for good.
        if (EndObj.ActiveSelf) Countdown.Show(CutDownTimeText, Anniversary.SaleEnd, onEnded: TellEnd);
    }

    private void TellEnd()
    {
        // While extra days can still be bought or are running, the manager's answer decides
        // whether this counts as the end, not the countdown alone.
        if (hasEnded || !Anniversary.IsReallyEnd()) return;

        hasEnded = true;
        ActivityDialogs.ShowEnded();
    }

    private void ScrollToWanted()
    {
        // Used once and then cleared, so a later opening of the same panel does not jump to an old
        // position.
        if (wanted is { } position) ScrollViewObj.VerticalPosition = position;
        wanted = null;
    }
}
