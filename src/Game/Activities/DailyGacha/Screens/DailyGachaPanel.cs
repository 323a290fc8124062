/*
 * Fills in DailyDrawScreen for the daily gacha, with DailyGachaManager as its source. ShowKits
 * prepares the featured card and starts the carousel, ShowState redraws the buttons, red dots and
 * sale, and OnLoaded chooses what greets the player. Closing the results of a ten draw leads on to
 * the special package.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The daily gacha's main screen, with its free draws, the package's sale and the way to the time-limited gacha.</summary>
public sealed class DailyGachaPanel : DailyDrawScreen
{
    public SceneObject OpenFlagObj = null!;
    public SceneObject TimeUpRedPointObj = null!;
    public SceneObject TimeDiscountBtn = null!;
    public Text DiscountResTimeText = null!;

    protected override IDailyDraw Gacha => Daily;

    protected override GameState State => GameState.DailyGachaPanel;

    protected override GameState DetailsPanel => GameState.DailyGachaDetailsPanel;

    protected override void ShowKits()
    {
        var banner = Daily.Banner;
        Carousel.Featured.InitData(banner.KitId, banner.CharId);
        Carousel.Featured.ShowAsFeatured(banner.Period, banner.ExtensionSeconds);
        // The featured card is filled before this call, which may show it at once. With a running
        // banner and three kits the order is featured, 1, featured, 2, featured, 0; without a
        // banner it is 0, 1, 2.
        Carousel.Show(banner.IsRunning, firstRegular: banner.IsRunning ? 1 : 0);
    }

    protected override void ShowState()
    {
        var data = Daily.Data;
        // VIP draws go first: with 1 VIP and 2 ordinary ones the button gets 1 of type VipFree,
        // and once vipFreeTimes is 0 it gets 2 of type Free. Without a state the count is 0.
        var (free, type) = VipDataManager.Instance.IsVip() && data is { vipFreeTimes: > 0 }
            ? (data.vipFreeTimes, DrawType.VipFree)
            : (data?.freeTimes ?? 0, DrawType.Free);
        Buttons.Show(free, Daily.FreeAgain, type);
        ShowShopButton(data is { isShowShop: > 0 }, Daily.IsShopNew);
        OpenFlagObj.SetActive(Timed.IsRunning);
        TimeUpRedPointObj.SetActive(Timed.IsShopNew);
        TimeDiscountBtn.SetActive(!Daily.SaleEnd.IsOver && OfferUi.IsPaymentEnabled);
        Countdown.Show(DiscountResTimeText, Daily.SaleEnd, U2TimeUtils.Clock, () => TimeDiscountBtn.SetActive(false));
    }

    protected override void OnLoaded()
    {
        // A player who was here today needs no poster about it.
        new DailyFlag(DailyGachaManager.PosterKey).Set();
        ShowKits();
        // The version comes first because its dialog ends in leaving the screen. The gift is
        // offered only while the flag is 0, and otherwise the character prompt has its turn.
        if (!Daily.IsVersionAllowed) ActivityDialogs.Tell(Texts.Get(TextId.DailyDrawUpdate), GiveUp);
        else if (Daily.Data is { tenTickFlag: 0 }) OfferGift();
        else ShowGetPlayerPanel();
    }

    protected override void OnResultsClosed(DrawType type)
    {
        base.OnResultsClosed(type);
        if (type == DrawType.Ten) Daily.ShowSpecialPackageDialog();
    }

    protected override void OnCloseBtnCallBack() => EventScreen.Leave(State);

    private static void OfferGift() => Ui.ShowCommonDialog(
        CommonDialogEnum.DailyGachaTicket, DailyGachaManager.Free_Gift_Ticket_Num, Daily.RequestFreeTickets, uiGroup: UIGroup.SECOND);

    private void OnDiscountBtnClickCallback() => Ui.ShowUI(GameState.DailyGachaSpecialPackagePanel, UIGroup.SECOND);

    /// <summary>
    /// The state is requested first, as a pick may have begun or ended since the last reply. A
    /// running pick replaces this screen, while the pick panel opens on top of it; BackToDaily
    /// therefore checks whether this screen is still open.
    /// </summary>
    private void OnTimeUpBtnCallBack() => Timed.RequestState(() =>
    {
        if (IsDestroyed) return;

        if (Timed.IsRunning) Ui.Replace(State, Timed.Screen);
        else Ui.ShowUI(Timed.Screen);
    });
}
