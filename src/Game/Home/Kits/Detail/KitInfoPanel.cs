/*
 * Runs the kit detail screen for the player's current kit. OnStart subscribes to events, paints
 * through RefreshKitInfo, restores the scroll position and then shows offers or a guide message.
 * RefreshKitInfo copies the current kit into Kit and hands the kit or its data to the header,
 * level list, top bar, rank entrance and purchase buttons; unlocks, purchases and language changes
 * run it again. Whoever opens the screen must therefore set CurrentKit first.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>One kit, opened: the whole model, its levels and the ways to buy it. It shows the player data's current kit.</summary>
public sealed class KitInfoPanel : Component, IShowsLevels, IReopens
{
    private const float ScrollTime = 0.1f;

    public KitInfoHeader Bk = null!;
    public KitLevelList Levels = null!;
    public KitTopBar TopItems = null!;
    public KitPurchaseButtons Purchase = null!;
    public KitRankEntrance RankList = null!;
    public ScrollView InventoryTransform = null!;
    public Text KitName = null!;

    private PuzzleName wantedLevel;

    public Kit Kit { get; private set; }

    /// <summary>A finished level has led here: the list begins at its top, and nothing is sold first.</summary>
    internal bool IsAfterLevel { get; set; }

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static ArenaManager Arena => ArenaManager.Instance;

    private KitInfoGuide Guide => Get<KitInfoGuide>()!;

    private static UIManager Ui => UIManager.Instance;

    Func<bool> IReopens.Reopener
    {
        get
        {
            // Copied now, so the function reopens this kit even if the screen shows another one
            // later.
            var shown = Kit;
            return () =>
            {
                Player.CurrentKit = shown;
                return Ui.ShowUI(GameState.KitInfoPanel) != null;
            };
        }
    }

    /// <summary>
    /// Built on each use, so the key follows Kit and each kit has its own position.
    /// </summary>
    private ScrollMemory Memory => new($"{(int)Kit}brenValeKitInfoPanelScrollPos", InventoryTransform);

    public void GoToLevel(PuzzleName level)
    {
        wantedLevel = level;
        CallLater(ScrollToWantedLevel, ScrollTime);
    }

    public void RefreshKitInfo()
    {
        if (IsDestroyed) return;
        Kit = Player.CurrentKit;
        CheckAndRequestArenaShopListData();
        RankList.Show(Kit);
        TopItems.RefreshTopItems(Kit);
        // Without data the rest keeps what it showed before, and no guide starts.
        if (Player.GetKitDataById(Kit) is not { } data) return;
        KitName.Text = Texts.Get(data.KitNameID);
        Bk.Show(data);
        Levels.RefreshKitLevelStatue(Kit);
        Purchase.SetPurchaseBtnActive(data, RefreshKitInfo);
        Guide.StartIfDue(Kit);
    }

    public void OnStartKitPuzzle()
    {
        Guide.Finish();
        if (Player.GetKitDataById(Kit) is { } data) WholeModelLevel.Enter(data.KitPuzzleName);
    }

    /// <summary>A kit that no screen has led to is left for its list.</summary>
    public void OnClickCloseCallBack() => Ui.Back(GameState.KitInfoPanel, () => KitPanel.ShowWith(Kit));

    protected override void OnStart()
    {
        Subscribe();
        RefreshKitInfo();
        // Comes after the refresh, because the scroll key needs Kit.
        if (!Guide.IsGuide && !IsAfterLevel) Memory.Restore();
        ShowPopUps();
    }

    protected override void OnDisabled()
    {
        GameManager.Instance.OrNone()?.SoundManager.OrNone()?.PopPreSound();
        if (Kit != Kit.None) Memory.Save();
    }

    private void Subscribe()
    {
        // Refreshes just the rows: a full refresh would ask for the shop list again while it is
        // empty, and each answer could start another request.
        this.Listen(Arena.ShopAnswered, (_, _) => Levels.RefreshKitLevelStatue(Kit));
        this.Listen(Arena.DataRefreshed, () => TopItems.RefreshTopItems(Kit));
        this.Listen(LanguageManager.LanguageChanged, RefreshKitInfo);
        this.Listen(Player.LevelUnlocked, _ => RefreshKitInfo());
        this.Listen(CumulateRechargeManager.Instance.PanelClosed, _ => RefreshKitInfo());
        this.Listen(PayMgr.Instance.PurchaseSucceeded, _ => RefreshKitInfo());
        this.Listen(FortuneManager.Instance.LevelUnlocked, RefreshKitInfo);
        this.Listen(LevelPurchase.CoinsExchanged, RefreshKitInfo);
    }

    private void ShowPopUps()
    {
        var isAfterGuide = PuzzleManager.Instance.IsKitInfoFromGuide;
        // Cleared once read, so a later opening does not repeat the message.
        PuzzleManager.Instance.SetKitInfoFromGuide(false);
        if (isAfterGuide && CoinKitOffer.IsEverSoldWhole(Kit))
        {
            HomeUi.Tell(LanguageManager.WithLines(Texts.Get(TextId.KitGuideDone)));
        }
        else if ((IsAfterLevel || !CoinKitOffer.ShowBuyKitPanel(Kit)) && !Guide.IsGuide)
        {
            // Reached after a level without trying the kit offer, or when ShowBuyKitPanel returned
            // false; a running guide rules it out.
            Player.TryOfferCoinsForAd();
        }
    }

    private void ScrollToWantedLevel()
    {
        // A level without a row leaves the list where it is.
        if (Levels.RowOf(wantedLevel).OrNone() is { } row)
            InventoryTransform.Get<ScrollToSelectItem>()!.CenterToSelectedSpecified(row, ScrollTime);
    }

    private void CheckAndRequestArenaShopListData()
    {
        if (CharacterDataManager.Instance.GetCharacterDataByKit(Kit) is not { } character || !character.IsOpen()) return;
        // An empty list counts as not yet loaded, so each refresh asks again until it has entries.
        // ArenaData is asked for only when it is missing.
        if (!character.IsArenaCharacter() || Arena.GetArenaShopList().Count > 0) return;
        if (Arena.ArenaData is null) Arena.RequestBattleAreaGlobalData();
        Arena.RequestArenaShopList();
    }
}
