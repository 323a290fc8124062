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

    public KitInfoHeader bk = null!;
    public KitLevelList Levels = null!;
    public KitTopBar TopItems = null!;
    public KitPurchaseButtons Purchase = null!;
    public KitRankEntrance RankList = null!;
    public ScrollView inventoryTransform = null!;
    public Text KitName = null!;

    private PuzzleName wantedLevel;

    public Kit kit { get; private set; }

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
            var shown = kit;
            return () =>
            {
                Player.currentKit = shown;
                return Ui.ShowUI(GameState.KitInfoPanel) != null;
            };
        }
    }

    private ScrollMemory Memory => new($"{(int)kit}brenValeKitInfoPanelScrollPos", inventoryTransform);

    public void GoToLevel(PuzzleName level)
    {
        wantedLevel = level;
        CallLater(ScrollToWantedLevel, ScrollTime);
    }

    public void RefreshKitInfo()
    {
        if (IsDestroyed) return;
        kit = Player.currentKit;
        CheckAndRequestArenaShopListData();
        RankList.Show(kit);
        TopItems.RefreshTopItems(kit);
        if (Player.GetKitDataById(kit) is not { } data) return;
        KitName.Text = Texts.Get(data.kitNameID);
        bk.Show(data);
        Levels.RefreshKitLevelStatue(kit);
        Purchase.SetPurchaseBtnActive(data, RefreshKitInfo);
        Guide.StartIfDue(kit);
    }

    public void OnStartKitPuzzle()
    {
        Guide.Finish();
        if (Player.GetKitDataById(kit) is { } data) WholeModelLevel.Enter(data.kitPuzzleName);
    }

    /// <summary>A kit that no screen has led to is left for its list.</summary>
    public void OnClickCloseCallBack() => Ui.Back(GameState.KitInfoPanel, () => kitPanel.ShowWith(kit));

    protected override void OnStart()
    {
        Subscribe();
        RefreshKitInfo();
        if (!Guide.isGuide && !IsAfterLevel) Memory.Restore();
        ShowPopUps();
    }

    protected override void OnDisabled()
    {
        GameManager.Instance.OrNone()?.soundManager.OrNone()?.PopPreSound();
        if (kit != Kit.None) Memory.Save();
    }

    private void Subscribe()
    {
        this.Listen(Arena.ArenaShopListCallBack, (_, _) => Levels.RefreshKitLevelStatue(kit));
        this.Listen(Arena.AreaGloableDataRefresh, () => TopItems.RefreshTopItems(kit));
        this.Listen(LanguageManager.refreshLanguage, RefreshKitInfo);
        this.Listen(Player.OnLevelUnlock, _ => RefreshKitInfo());
        this.Listen(CumulateRechargeManager.Instance.CumlateRechargePanelClosedAction, _ => RefreshKitInfo());
        this.Listen(PayMgr.Instance.PurchaseSucceeded, _ => RefreshKitInfo());
        this.Listen(FortuneManager.Instance.LevelUnlocked, RefreshKitInfo);
        this.Listen(LevelPurchase.CoinsExchanged, RefreshKitInfo);
    }

    private void ShowPopUps()
    {
        var isAfterGuide = PuzzleManager.Instance.isKitInfoFromGuide;
        PuzzleManager.Instance.SetKitInfoFromGuide(false);
        if (isAfterGuide && CoinKitOffer.IsEverSoldWhole(kit))
        {
            Ui.ShowToast(LanguageManager.WithLines(Texts.Get(TextId.KitGuideDone)));
        }
        else if ((IsAfterLevel || !CoinKitOffer.ShowBuyKitPanel(kit)) && !Guide.isGuide)
        {
            Player.IsShowAdRewardReceivePanel();
        }
    }

    private void ScrollToWantedLevel()
    {
        if (Levels.RowOf(wantedLevel).OrNone() is { } row)
            inventoryTransform.Get<ScrollToSelectItem>()!.GenterToSelectedSpecified(row, ScrollTime);
    }

    private void CheckAndRequestArenaShopListData()
    {
        if (CharactorDataManager.Instance.GetCharactorDataByKit(kit) is not { } character || !character.IsOpen()) return;
        if (!character.isArenaCharactor() || Arena.GetArenaShopList().Count > 0) return;
        if (Arena.m_arenaData is null) Arena.RequestBattleAreaGloableData();
        Arena.RequestArenaShopList();
    }
}
