/*
 * Loads the gacha's state, shows it and leads on to draws, prompts and side screens. Load ends in
 * OnLoaded, which goes to the wish screen if a wish is missing, or else shows unseen results and
 * then the prompts. Refresh draws the loaded state whenever EntranceChanged fires. ShowPrompts
 * opens at most one thing per call and runs again when an unlock screen closes.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The gacha's main screen: its kits, the machine, the draw buttons and the ways to its side screens.</summary>
public sealed class GachaPanel : Component
{
    public DrawTopBar TopBar = null!;
    public DrawButtons Buttons = null!;
    public GachaBanners Banners = null!;
    public SceneObject Loaded = null!;
    public GachaKitView CompleteObj = null!;
    public Text HaveCountText = null!;
    public Image Fill = null!;
    public Text BtnTipText = null!;
    public SceneObject GiftRedPointObj = null!;
    public SceneObject MoreDisRedPointObj = null!;
    public SceneObject DailyDiscountObj = null!;
    public Text DailyResTimeText = null!;
    public SceneObject PetBtnObj = null!;

    /// <summary>
    /// The side screen asked for from outside; it is kept until ShowPrompts reaches it.
    /// </summary>
    private OpenGachaFuncType funcType;

    private static GachaManager Gacha => GachaManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public void OpenFunctionTypeUI(OpenGachaFuncType type) => funcType = type;

    /// <summary>Asks for the state again, then shows the first prompt that is due.</summary>
    public void Load()
    {
        if (!IsDestroyed) Gacha.Load(OnLoaded, OnLoadFailed);
    }

    protected override void OnCreated()
    {
        this.Listen(GachaManager.Instance.EntranceChanged, Refresh);
        this.Listen(Gacha.UnlockScreenClosed, ShowPrompts);
        this.Listen(Gacha.GoodsBought, OnGoodsBought);
    }

    protected override void OnStart()
    {
        // A player who was here today needs no poster about it.
        GachaPublicity.Shown.Set();
        // Load is the draw's callback, so the counts and prompts are brought up to date after a
        // draw.
        Buttons.Pressed.Add((type, costAds) => Gacha.Draw(type, costAds, Load));
        GameManager.Instance.OrNone()?.SoundManager.OrNone()?.PlaySoundBg("overallactivity_track");

        // It opens no prompt while the player looks at prizes or a side screen.
        NewDayReload.Add(this, Load, () => Ui.GetCurrentState() == GameState.GachaPanel);
        Load();
    }

    private static string TipFor(GachaConfigData state)
    {
        // The tip about a sure model applies only without a wish and while the first kit still has
        // a level entry. If less is 4, the text gets 4 and that kit's name; otherwise the general
        // ten-draw tip is shown.
        var firstKit = state.gachaLess.Find(entry => entry.type == GachaLess.Levels && Gacha.KitIds.IndexOf(entry.kitId) == 0);
        return state.selectId != 0 || firstKit is null
            ? Texts.Get(TextId.TenDrawTip)
            : Texts.Get(TextId.SureModelTip, firstKit.less, OfferUi.KitName((Kit)firstKit.kitId));
    }

    /// <summary>
    /// Counts as a prompt only if the screen really opened; otherwise ShowPrompts goes on to the
    /// next one.
    /// </summary>
    private static bool ShowExchange() =>
        Gacha.IsFinished() && Gacha.Config is { exChangeCoinNum: > 0 }
            && Ui.ShowUI(GameState.GachaEndExchangePanel, UIGroup.SECOND) != null;

    private static void OpenKit(Kit kit)
    {
        // Set before the move, so that the kit is already current when KitInfoPanel opens.
        PlayerDataManager.Instance.CurrentKit = kit;
        Ui.GoTo(GameState.KitInfoPanel);
    }

    private void OnLoaded()
    {
        if (IsDestroyed) return;
        if (!Gacha.IsNeedWish() || Gacha.WishedKit != Kit.None)
        {
            // Prompts wait until the unseen results are done; if there are none to show, they run
            // at once.
            if (!Gacha.ShowUnseenResults(ShowPrompts)) ShowPrompts();
            return;
        }

        Ui.Replace(GameState.GachaPanel, GameState.GachaMakeWishPanel);
    }

    private void OnLoadFailed()
    {
        // Without a state there is nothing to show, so the screen is left.
        if (!IsDestroyed) OnCloseBtnCallBack();
    }

    private void ShowPrompts()
    {
        // The order sets the priority: character prompts, the exchange, the pet, then the
        // requested side screen. The first one that opens ends the call, and funcType survives for
        // a later one.
        if (CharacterPrompts.Show(Gacha.Chars) || ShowExchange()) return;
        if (!Gacha.IsNeedWish() && (GachaPetPack.ShowPetIfDue() || GachaPetPack.OfferIfAsked())) return;

        var wanted = funcType;
        // Cleared before opening, so that the next load does not open the same side screen again.
        funcType = OpenGachaFuncType.None;
        Open(wanted);
    }

    private void Refresh()
    {
        // Nothing is drawn before the first load or while a needed wish is missing, because
        // OnLoaded then replaces this screen.
        if (Gacha.Config is not { } state || (Gacha.IsNeedWish() && state.selectId == 0)) return;

        Loaded.SetActive(true);
        Banners.Show(state);
        Buttons.Show(state.freeTimes, Gacha.FreeAgain);
        HaveCountText.Text = Texts.Get(TextId.DrawCollected, state.getNum, state.totalNum);
        // Max keeps a total of 0 from dividing by zero; 6 of 20 fills 0.3.
        Fill.FillAmount = state.getNum / (float)Math.Max(state.totalNum, 1);
        BtnTipText.Text = TipFor(state);
        GiftRedPointObj.SetActive(Gacha.GetIsGiftHasRedPoint());
        MoreDisRedPointObj.SetActive(Gacha.IsShowShopRedPoint());
        // The daily offer needs both an offer that is left and payment being enabled.
        DailyDiscountObj.SetActive(Gacha.IsDailyOfferLeft && OfferUi.IsPaymentEnabled);
        PetBtnObj.SetActive(Gacha.IsShowBuyPetGift());
        Countdown.Show(DailyResTimeText, Gacha.DailyOfferEnd, U2TimeUtils.Clock);
        CompleteObj.Owner.SetActive(Gacha.IsFinished());
        // The completion view always shows the first kit, which OnGotoKitBtnCallBack then opens.
        if (Gacha.IsFinished()) CompleteObj.Show((Kit)Gacha.KitIds[0]);
    }

    private void OnGoodsBought(int tickets, int coins) => TopBar.Fly(tickets, coins);

    /// <summary>
    /// None matches no case, so a normal visit opens nothing.
    /// </summary>
    private void Open(OpenGachaFuncType screen)
    {
        if (screen == OpenGachaFuncType.Gift) Ui.ShowUI(GameState.GachaGiftPanel);
        else if (screen == OpenGachaFuncType.Store) Gacha.OpenShop();
        else if (screen == OpenGachaFuncType.Details) Ui.ShowUIWithInputData(GameState.GachaDetailsPanel, UIGroup.FIRST, Gacha);
    }

    private void OnDailyShopBtnCallback() => Ui.ShowUI(GameState.GachaDailyStorePanel);

    private void OnAddCouponBtnCallBack() => Ui.ShowUIWithInputData(GameState.GachaBuyCouponPanel, UIGroup.FIRST, 1);

    private void OnPetBtnCallBack() => GachaPetPack.Offer();

    private void OnVideoBtnClickBack() => GachaPublicity.PlayFilm();

    /// <summary>
    /// Opens the kit whose banner is in front at the moment of the tap, as the banners take turns.
    /// </summary>
    private void OnKitDetailBtnCallBack() => OpenKit(Banners.ShownKit);

    private void OnGotoKitBtnCallBack() => OpenKit(CompleteObj.Kit);

    private void OnCloseBtnCallBack() => EventScreen.Leave(GameState.GachaPanel);
}
