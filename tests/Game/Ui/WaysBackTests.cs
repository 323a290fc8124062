/*
 * Opens panels and clicks buttons in a running game and checks that the back key returns through
 * the right screens, with lists and tabs as they were left. Walk resets the game to my world, lets
 * Take carry out the steps of a row, then presses back and writes the screens it sees in the form
 * of the row. DismissPopUps clears dialogs that come up by themselves, since they would catch the
 * next click or key.
 */
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Home;

namespace Brenvale.Game.Tests.Ui;

/// <summary>
/// Walks the ways into a kit's details, the levels, the store and the draws, and back. A way begins in my world and names the panels
/// to open and the buttons to click; behind the colon are the screen that it ends on and those to which the back key leads from there.
/// </summary>
public sealed class WaysBackTests() : HomeTest(PlayerStage.Rich)
{
    /// <summary>
    /// Keeps a pop-up that returns each time it is closed from holding up a test forever.
    /// </summary>
    private const int MostPopUps = 5;

    /// <summary>
    /// In the first row, Take opens KitCategoryPanel and clicks the box in it. The screen should
    /// then be KitInfoPanel, and one press of the back key should show KitCategoryPanel.
    /// </summary>
    private const string WaysToKits = """
        KitCategoryPanel KitCategoryPanel/box: KitInfoPanel < KitCategoryPanel
        KitCategoryPanel World_Interest kitPanel/box: KitInfoPanel < KitUI < KitCategoryPanel
        KitCategoryPanel PlayButton hit_Showa/m_bg: KitInfoPanel < KitUI < KitCategoryPanel
        KitCategoryPanel SearchBtn m_GoldKitBtn hit_Showa/m_bg: KitInfoPanel < KitUI < KitCategoryPanel
        ExchangeKitPanel yesBtn: KitInfoPanel < MyWorld
        MainUI ExchangeKitPanel yesBtn: KitInfoPanel < MainUI < WorldChoicePanel
        MainUI LimitedPurchasePopPanel GotoBtn: KitInfoPanel < MainUI < WorldChoicePanel
        StorePanel ArenaTab ArenaDownExchangePanel/CloseBtn Season/button: KitInfoPanel < StorePanel < MyWorld
        StorePanel ArenaLastSeasonsStorePanel ArenaLastSeasonsStorePanel/box: KitInfoPanel < ArenaLastSeasonsStorePanel < StorePanel
        ArenaPanel btnChangeModel Row/button: KitInfoPanel < ArenaPanel < ExplorePanel
        ExplorePanel TowerSelectPanel TowerMainPanel TokenBtn Body/box: KitInfoPanel < TowerSelectPanel < ExplorePanel
        SevenSignPanel SevenSignPanel/KitBtn: KitInfoPanel < SevenSignPanel < MyWorld
        FestivalMainPanel Anniversary1TabObj Diamonds/KitDetailBtn: KitInfoPanel < FestivalMainPanel < MyWorld
        OverallActivtyBar Toggle_Item_7 KitCard/KitBtn: KitInfoPanel < OverallActivtyBar < MyWorld
        GachaPanel KitDetailBtn: KitInfoPanel < GachaPanel < MyWorld
        DailyGachaPanel KitDetailBtn: KitInfoPanel < DailyGachaPanel < MyWorld
        DailyTimeGachaPanel KitDetailBtn: KitInfoPanel < DailyTimeGachaPanel < DailyGachaPanel < MyWorld
        DailyTimeGachaPickPanel LookBtn: KitInfoPanel < DailyTimeGachaPickPanel < DailyGachaPanel < MyWorld
        """;

    /// <summary>
    /// The word leave waits for the level and quits it, so each row tells where the player is put
    /// afterwards. A row may list fewer screens than there are; only those listed are walked.
    /// </summary>
    private const string WaysToLevels = """
        MainUI RomeWishingFountain leave: MainUI < WorldChoicePanel
        KitCategoryPanel KitCategoryPanel/box KitImgBtn leave: KitInfoPanel < KitCategoryPanel
        OverallActivtyBar Toggle_Item_10 Start leave: OverallActivtyBar < MyWorld
        SevenSignPanel SevenSignRewardPanel PlayBtn leave: SevenSignPanel < MyWorld
        ArenaPanel AnniversaryLevelRewardPanel InLevelBtn leave: ArenaPanel < ExplorePanel
        AnniversaryMainPanel AnniversaryLevelRewardPanel InLevelBtn leave: MyWorld
        FestivalMainPanel CommonLevelRewardPanel InLevelBtn leave: FestivalMainPanel < MyWorld
        StorePanel CommonLevelRewardPanel InLevelBtn leave: MyWorld
        SecondWorldPanel CommonLevelRewardPanel InLevelBtn leave: SecondWorldPanel < WorldChoicePanel
        ExplorePanel TowerSelectPanel TowerMainPanel CommonLevelRewardPanel InLevelBtn leave: TowerMainPanel < TowerSelectPanel
        CumulateRechargeRewardPanel InLevelBtn leave: KitInfoPanel < MyWorld
        """;

    /// <summary>
    /// A space ends a step, so "panel/Mystery ShopBtn" is two clicks.
    /// </summary>
    private const string WaysToTheStore = """
        MainUI GoldParent/AddBtn: StorePanel < MainUI
        ExplorePanel ArenaPanel arenaStoreBtn: StorePanel < ArenaPanel < ExplorePanel
        ExplorePanel panel/Mystery ShopBtn: StorePanel < MysteryPanel < ExplorePanel
        FestivalMainPanel GoldParent/AddBtn: StorePanel < FestivalMainPanel < MyWorld
        GachaPanel Coins/AddBtn: StorePanel < GachaPanel < MyWorld
        """;

    /// <summary>
    /// The first row starts with a button of my world, as a way need not begin with a panel.
    /// </summary>
    private const string WaysToDraws = """
        dailyGachaBtnObj: DailyGachaPanel < MyWorld
        MainUI GachaEnter: GachaMakeWishPanel < MainUI
        GachaPanel KitDetailBtn AliceWonderlandTeaTable YesBtnObj: GachaPanel < KitInfoPanel < GachaPanel < MyWorld
        SevenSignPanel Task2/GoButton: DailyGachaPanel < MyWorld
        AnniversaryMainPanel GachaTabObj GoBtn: GachaPanel < AnniversaryMainPanel < MyWorld
        """;

    [Theory]
    [InlineData(WaysToKits)]
    [InlineData(WaysToLevels)]
    [InlineData(WaysToTheStore)]
    [InlineData(WaysToDraws)]
    public void TheBackKeyLeadsWhereThePlayerCameFrom(string ways)
    {
        // Walk answers in the form of the row itself, so equal texts mean a right way. All rows
        // are walked before the check, so a failure lists every wrong one.
        var wrong = ways.Split('\n').Select(way => (Expected: way, Seen: Walk(way))).Where(way => way.Seen != way.Expected).ToList();
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    [Fact]
    public void TheStoreShowsItsTabAgainAfterALevel()
    {
        DismissPopUps();
        foreach (var step in "StorePanel ArenaTab ArenaDownExchangePanel/CloseBtn Season/button".Split(' ')) Take(step);
        // The level is started from code while the kit's details are open above the store. After
        // leaving it, one press of the back key should reach the store, still at the tab chosen
        // before.
        PuzzleManager.Instance.StartPuzzle(PuzzleName.CandyKingdomClock);
        Take("leave");
        Game.Hand.Key(Key.Back);
        Settle(1.5f);
        Assert.Equal(TabType.Arena, Panel<StorePanel>(GameState.StorePanel).CurrentTab);
    }

    [Fact]
    public void TheKitListsAreScrolledAsThePlayerHasLeftThem()
    {
        DismissPopUps();
        Take("KitCategoryPanel");
        // Halfway down is a place that a freshly opened list would not have.
        Panel<KitCategoryPanel>(GameState.KitCategoryPanel).KitScrollView.VerticalPosition = 0.5f;
        Settle();
        Take("KitCategoryPanel/box");
        Back();
        Assert.Equal(0.5f, Panel<KitCategoryPanel>(GameState.KitCategoryPanel).KitScrollView.VerticalPosition, 0.01f);

        Ui.ShowUIWithInputData(GameState.KitUI, UIGroup.FIRST, KitClassification.World_Interest);
        Settle();
        // This list is checked by its Offset in units, with 1 unit of tolerance, where the one
        // above uses a share of its length.
        Panel<KitPanel>(GameState.KitUI).ScrollHorizontal.Offset = 700;
        Settle();
        Take("kitPanel/box");
        Back();
        Assert.Equal(700, Panel<KitPanel>(GameState.KitUI).ScrollHorizontal.Offset, 1f);
    }

    /// <summary>Nothing was left for it, so its list is opened.</summary>
    [Fact]
    public void AKitThatWasFoundIsInSightInItsList()
    {
        DismissPopUps();
        foreach (var step in "KitCategoryPanel PlayButton hit_Showa/m_bg".Split(' ')) Take(step);
        DismissPopUps();
        Back();
        // The item can only be touched if the list was scrolled to it and nothing covers it.
        Assert.True(Game.Hand.Sight.CanTouch("item_Showa/box"));
    }

    /// <summary>
    /// The pause lets the change of screen finish, and pop-ups are cleared last so that the caller
    /// finds the screen itself on top.
    /// </summary>
    private void Back()
    {
        Game.Hand.Key(Key.Back);
        Settle(1.5f);
        DismissPopUps();
    }

    private string Walk(string way)
    {
        // Each row must start without the screens of the row before, or the back key could lead
        // into them.
        Ui.HideAllUI();
        Ui.ShowUI(GameState.MyWorld);
        Settle(1);
        DismissPopUps();
        // A row without a colon is taken as steps alone, with no screens expected.
        var (steps, screens) = way.Split(": ") is [var first, var last] ? (first, last) : (way, "");
        try
        {
            foreach (var step in steps.Split(' ')) Take(step);
        }
        catch (InvalidOperationException error)
        {
            // A step that fails becomes part of the answer. It can't equal the row, so the way is
            // reported with its reason and the other rows are still walked.
            return $"{steps}: {error.Message}";
        }

        DismissPopUps();
        var seen = new List<GameState> { Ui.CurrentScreen };
        // The first screen needs no key: a row with three screens takes two presses.
        while (seen.Count < screens.Split(" < ").Length)
        {
            Back();
            seen.Add(Ui.CurrentScreen);
        }

        return $"{steps}: {string.Join(" < ", seen)}";
    }

    private void Take(string step)
    {
        if (step == "leave")
        {
            // Leaving makes sense only once the level's screen is open. After ExitBattle there may
            // be no current screen for a while, so the second wait lasts until one is set.
            Game.App.RunUntil(() => Ui.IsOpenPanel(PuzzleManager.Instance.ScreenState));
            PuzzleManager.Instance.ExitBattle();
            Game.App.RunUntil(() => Ui.CurrentScreen != GameState.NONE);
            Settle(1);
            return;
        }

        // The name of a GameState opens that panel; any other text is a click. A button inside a
        // panel is therefore written as a path, such as KitCategoryPanel/box, which is no state's
        // name.
        if (!Enum.TryParse<GameState>(step, out var panel))
        {
            Click(step);
            Settle(1);
            return;
        }

        PreparedPlayers.Open(panel);
        Settle(1.5f);
        // The opened panel may itself count as a pop-up, so it is named here to keep it from being
        // closed.
        DismissPopUps(above: panel);
    }

    private void DismissPopUps(GameState above = GameState.MyWorld)
    {
        // Stops when no pop-up is left, when the one to be kept is on top, or after five.
        for (var i = 0; i < MostPopUps && PopUp() is { } popUp && popUp != above; i++)
        {
            // A common dialog is answered with its yes button; other pop-ups are closed with the
            // back key.
            if (popUp == GameState.CommonDialog) Click("YesBtnObj");
            else Game.Hand.Key(Key.Back);
            Settle(1);
        }
    }

    private static GameState? PopUp()
    {
        var top = Ui.GetCurrentStateWithoutNotices();
        // A pop-up is whatever lies above the current screen. FunctionEnterPanel is left alone, so
        // with it on top nothing is dismissed.
        return top == Ui.CurrentScreen || top == GameState.FunctionEnterPanel ? null : top;
    }
}
