/*
 * Runs a gacha's main screen, while the derived class supplies the gacha, its panel states and
 * what to show. At the start the cards are filled from what is already known, then the server is
 * asked; its reply leads past unseen results to OnLoaded, and a failure closes the screen. Later
 * changes come through the daily manager's Changed event to Refresh, which ends in ShowState. A
 * draw passes the ticket check and, for ten, the confirmation, before Draw sends it and opens the
 * results.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>What the main screens of both daily gachas share: the stage, the draws, and the ways to other screens.</summary>
public abstract class DailyDrawScreen : Component
{
    private const string PromptKeyPrefix = "DailyGachaCharactor";

    public KitCarousel Carousel = null!;
    public DrawButtons Buttons = null!;
    public DrawTopBar TopBar = null!;
    public Text HaveCountText = null!;
    public Image Fill = null!;
    public SceneObject MoreDisStoreObj = null!;
    public SceneObject MoreDisRedPointObj = null!;

    protected static DailyGachaManager Daily => DailyGachaManager.Instance;

    protected static DailyTimeGachaManager Timed => DailyTimeGachaManager.Instance;

    protected static UIManager Ui => UIManager.Instance;

    protected abstract IDailyDraw Gacha { get; }

    protected abstract GameState State { get; }

    protected abstract GameState DetailsPanel { get; }

    /// <summary>Fills the cards and starts the carousel.</summary>
    protected abstract void ShowKits();

    /// <summary>Shows what has changed with a reply.</summary>
    protected abstract void ShowState();

    /// <summary>Runs when the state that the screen asked for at its start has come.</summary>
    protected abstract void OnLoaded();

    protected abstract void OnCloseBtnCallBack();

    protected override void OnCreated()
    {
        this.Listen(DailyGachaManager.Instance.Changed, Refresh);
        this.Listen(Daily.TicketsGained, FlyTickets);
        Buttons.Pressed.Add(OnDrawPressed);
    }

    protected override void OnStart()
    {
        ShowKits();
        Refresh();
        NewDayReload.Add(this, Reload, () => Ui.GetCurrentState() == State);
        Gacha.RequestState(() =>
        {
            // The screen may be gone when the reply comes. OnLoaded is handed to ShowUnseenResults
            // and called directly only when that returns false, so that greeting dialogs do not
            // cover the results.
            if (!IsDestroyed && !Gacha.ShowUnseenResults(OnLoaded)) OnLoaded();
        }, GiveUp);
    }

    /// <summary>Runs when the state has come that is asked for at midnight. Another kit may be featured from today on.</summary>
    protected virtual void OnReloaded() => ShowKits();

    protected virtual void OnResultsClosed(DrawType type) => ShowGetPlayerPanel();

    protected bool ShowGetPlayerPanel() => CharacterPrompts.Show(Gacha.CharsAll, PromptKeyPrefix);

    protected void ShowShopButton(bool isShown, bool isNew)
    {
        MoreDisStoreObj.SetActive(isShown);
        MoreDisRedPointObj.SetActive(isNew);
    }

    /// <summary>
    /// Serves as the failure callback of the first request, so it can run after the player has
    /// already left; the check keeps it from leaving a second time.
    /// </summary>
    protected void GiveUp()
    {
        if (IsDestroyed) return;

        EventScreen.Leave(State);
    }

    /// <summary>
    /// Ends in OnReloaded and not in OnLoaded, so the dialogs that greet the player at the start do
    /// not come back at midnight. No failure callback is passed, so a failed reload does not call
    /// GiveUp.
    /// </summary>
    private void Reload() => Gacha.RequestState(() =>
    {
        if (!IsDestroyed) OnReloaded();
    }, showLoading: false);

    private void Refresh()
    {
        HaveCountText.Text = Gacha.State is { } state ? Texts.Get(TextId.DrawCollected, state.getNum, state.totalNum) : "";
        // A missing state or a total of 0 gives an empty bar instead of a division by zero. The
        // cast comes before the division, since 3 / 12 in whole numbers would be 0 and not 0.25.
        Fill.FillAmount = Gacha.State is { totalNum: > 0 } counts ? (float)counts.getNum / counts.totalNum : 0;
        ShowState();
    }

    private void FlyTickets(int count) => TopBar.Fly(count);

    private void OnDrawPressed(DrawType type, bool costAds)
    {
        // Missing tickets end the press here: with 3 missing, the purchase panel opens at 3 and is
        // not told of the draw, so the player presses again after buying. The confirmation panel,
        // in contrast, gets the draw itself as its data, with the type and costAds of this press.
        if (Gacha.MissingTickets(type) is > 0 and var missing) OfferTickets(missing);
        else if (type == DrawType.Ten && Daily.ShowConfirmDialogBeforeTenHunch)
            Ui.ShowUIWithInputData(GameState.DailyGachaConfirmTenTenHunch, UIGroup.SECOND, () => Draw(type, costAds));
        else Draw(type, costAds);
    }

    private void Draw(DrawType type, bool costAds) =>
        Gacha.Draw(type, costAds, prizes => Gacha.ShowResults(prizes, () => OnResultsClosed(type)));

    private void OfferTickets(int count) => Ui.ShowUIWithInputData(GameState.DailyGachaExchangeTicketPanel, UIGroup.SECOND, count);

    protected void OnAddCouponBtnCallBack() => OfferTickets(1);

    protected void OnDetailsBtnCallBack() => Ui.ShowUIWithInputData(DetailsPanel, UIGroup.FIRST, Gacha);

    protected void OnShopBtnClickCallback()
    {
        Ui.ShowUIWithInputData(GameState.DailyGachaStorePanel, UIGroup.FIRST, Gacha);
        Daily.MarkShopSeen();
    }

    protected void OnKitDetailBtnCallBack()
    {
        // The info panel is opened without data, so the kit is handed over through CurrentKit,
        // which has to be set before the panel opens.
        PlayerDataManager.Instance.CurrentKit = Carousel.ShownKit;
        Ui.GoTo(GameState.KitInfoPanel);
    }
}
