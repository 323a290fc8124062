/*
 * Buys from the token shop by touch or by direct request, and checks balances, remaining counts,
 * prices and the order of the cards. Most tests call GiveTokens to pay and OpenShop to reach the
 * arena tab, then find the photo's card with CardOf. The first opening of the shop puts
 * ArenaDownExchangePanel on top, which has to be closed before a card can be touched. Several
 * tests change the loaded shop rows or the season in place, and others stop the server or forge
 * its reply to force a failure.
 */
using System.Text.Json;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.RandomPlay;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>The token shop by touches.</summary>
public sealed class ShopTests : ArenaTest
{
    [Fact]
    public void CountingTheCollectionLeavesTheKitOfTheNextSeasonOutOfTheCatalogue()
    {
        Assert.Equal(ArenaOpenState.OPEN, Arena.IsOpen());
        Player.RefreshThemeData();
        var kits = Player.ThemeDataDic.Count;
        Player.MathfProgressData();
        // Counting must only read the catalogue: if it added the coming kit, the number of entries
        // would grow.
        Assert.Equal(kits, Player.ThemeDataDic.Count);
    }

    [Fact]
    public void APhotoIsBoughtOnceThoughItsFirstRequestFails()
    {
        GiveTokens(50);
        OpenShop();
        Assert.True(Panels.IsOpenPanel(GameState.ArenaDownExchangePanel));
        Hand.Click("ArenaDownExchangePanel/CloseBtn");
        var photos = Player.GetGoods(GoodsType.Photo);
        Hand.Click(CardOf("Photo").BuyBtn.Owner);
        // The server is stopped before the purchase is confirmed and started again before the
        // retry, so exactly one request can succeed.
        Game.App.Get<LocalServer>().Stop();
        Hand.Click("ArenaStoreBuyConfirmDialogPanel/BuyBtn");
        Game.App.RunUntil(() => Hand.Sight.CanTouch("YesBtnObj"), seconds: 60);
        Game.App.Get<LocalServer>().Start();
        Hand.Click("YesBtnObj");
        Game.App.RunUntilIdle();

        Assert.False(Panels.IsOpenPanel(GameState.ArenaStoreBuyConfirmDialogPanel));
        // One photo costs 20 tokens, so 50 become 30. A purchase booked twice would leave 10 and
        // add two photos.
        Assert.Equal((photos + 1, 30), (Player.GetGoods(GoodsType.Photo), Arena.GetCurrentTokens()));
        Assert.Equal("Left: 4", CardOf("Photo").DesTxt.Text);
        GoodsCheck.CompareWithServer(Game.App);

        // The panel about lower ranks was shown at the first opening and must not come back at the
        // second.
        OpenShop();
        Assert.False(Panels.IsOpenPanel(GameState.ArenaDownExchangePanel));
    }

    [Fact]
    public void AnArticleIsSoldForExactlyItsPriceUntilItsWeekIsFull()
    {
        // These 20 tokens are exactly the price of a photo, so the price must count as met with
        // nothing to spare.
        GiveTokens(20);
        Arena.RequestArenaShopList();
        Game.App.RunUntilIdle();
        var photo = Arena.ArenaShopList.Find(row => row.itemID == (int)GoodsType.Photo)!;
        // One below the weekly limit still allows a purchase, and the limit itself does not.
        foreach (var bought in new[] { photo.weekBuyLimit - 1, photo.weekBuyLimit })
        {
            Arena.SetArenaShopWeeklyHasBuyCountById(photo.id, bought);
            Panels.ShowUIWithInputData(
                GameState.ArenaStoreBuyConfirmDialogPanel, UIGroup.SECOND, new ArenaShopItemDataParam(photo));
            var dialog = Panels.GetObjByGameState(GameState.ArenaStoreBuyConfirmDialogPanel)!.Get<ArenaStoreBuyConfirmDialogPanel>()!;
            Assert.Equal((true, bought < photo.weekBuyLimit), (dialog.Price.IsMet, dialog.Week.IsMet));
        }
    }

    [Theory]
    [InlineData(302, true)] // Bonbon's second form
    [InlineData(322, false)] // Greta
    public void OnlyPiecesOfASecondFormAskForTheFirst(int pieces, bool isAsked)
    {
        Arena.RequestArenaShopList();
        Game.App.RunUntilIdle();
        var row = Arena.ArenaShopList.Find(row => row.itemID == pieces)!;
        Panels.ShowUIWithInputData(GameState.ArenaStoreBuyConfirmDialogPanel, UIGroup.SECOND, new ArenaShopItemDataParam(row));
        var dialog = Panels.GetObjByGameState(GameState.ArenaStoreBuyConfirmDialogPanel)!.Get<ArenaStoreBuyConfirmDialogPanel>()!;
        // The dialog shows its character part only for pieces of a second form, which cannot be
        // used before the first.
        Assert.Equal(isAsked, dialog.Character.Owner.ActiveSelf);
    }

    [Fact]
    public void WhatIsSoldOutForGoodStandsLastAndOpensNoPurchase()
    {
        OpenShop();
        Hand.Click("ArenaDownExchangePanel/CloseBtn");
        var photo = Arena.ArenaShopList.Find(row => row.itemID == (int)GoodsType.Photo)!;
        // The first round leaves one photo to buy and the second none. Only then does the row move
        // to the end, the button carry a material, and a click bring a toast instead of the
        // dialog.
        foreach (var bought in new[] { photo.totalBuyLimit - 1, photo.totalBuyLimit })
        {
            photo.historyNum = bought;
            Arena.UpdateShopListItem(photo);
            var isForSale = bought < photo.totalBuyLimit;
            Assert.Equal(!isForSale, Arena.GetArenaShopList()[^1] == photo);
            Hand.Click(CardOf("Photo").BuyBtn.Owner);
            Assert.Equal(isForSale, Panels.IsOpenPanel(GameState.ArenaStoreBuyConfirmDialogPanel));
            Assert.Equal(isForSale, CardOf("Photo").BuyBtn.Material is null);
            Assert.Equal(!isForSale, Panels.IsOpenPanel(GameState.ToastPrefab));
            // The dialog is open only after the first round. It is hidden so that the second round
            // cannot find it still there.
            Panels.HideUI(GameState.ArenaStoreBuyConfirmDialogPanel);
            Game.App.Frames(2);
        }
    }

    [Fact]
    public void AnArticleTellsHowManyAreLeftAndItsPriceWhichChangesAfterItsSeason()
    {
        OpenShop();
        Hand.Click("ArenaDownExchangePanel/CloseBtn");
        var photo = Arena.ArenaShopList.Find(row => row.itemID == (int)GoodsType.Photo)!;
        const int Price = 19003, LaterPrice = 19001; // Rows of the table of prices.
        (photo.itemPrice, photo.frontSeasonItemPrice, photo.totalBuyLimit) = (Price, LaterPrice, 3);
        // The row's season is set relative to the current one: one season back uses
        // frontSeasonItemPrice, while the current and the next use itemPrice.
        foreach (var (seasonsLater, price) in new[] { (-1, LaterPrice), (0, Price), (1, Price) })
        {
            photo.arenaId = Arena.ServerArenaId + seasonsLater;
            CardOf("Photo").Init(new ArenaShopItemDataParam(photo));
            Assert.Equal($"{OfferUi.Team(price)[0].Count}", CardOf("Photo").BuyText.Text);
        }

        // The total limit was set to 3 above, which is below the 5 that a week allows, so the
        // smaller number is shown.
        Assert.Equal("Left: 3", CardOf("Photo").DesTxt.Text);
    }

    [Fact]
    public void TheLastDayOfAShopsWeekStandsOut()
    {
        OpenShop();
        var text = Panels.GetObjByGameState(GameState.StorePanel)!.GetBelow<ArenaSeasonKit>()!.WeekLeft;
        foreach (var hours in new[] { 30, 20 })
        {
            // Skips to the point where the given hours remain. Only at 20, below the limit of 24,
            // does the text carry a colour tag.
            TimeManager.Skip(Arena.ShopWeekEnd.Left - TimeSpan.FromHours(hours));
            Game.Settle(1.5f);
            Assert.Equal(hours < 24, text.Text.Contains("<color", StringComparison.Ordinal));
        }
    }

    [Fact]
    public void WhatHasSoldOutMeanwhileIsMarkedAfterTheRefusal()
    {
        OpenShop();
        Click("ArenaDownExchangePanel/CloseBtn");
        var photo = Arena.ArenaShopList.Find(row => row.itemID == (int)GoodsType.Photo)!;
        // The copy goes through JSON so that the sold-out count exists only in the forged reply.
        // The client's own row still looks available, and its dialog can open.
        var row = JsonSerializer.SerializeToNode(photo, WireJson.Options)!.AsObject();
        row["historyNum"] = photo.totalBuyLimit;
        var (code, changed) = (NetWorkErrorCode.GOODS_BUY_TOTAL_COUNT_NOTENOUGH, row.ToJsonString());
        // With three dollar signs only triple braces are filled in, so the single and double
        // braces of the JSON stay as they are.
        var refusal = $$$"""{"code":{{{code}}},"data":{"arenaShopClient":{{{changed}}} }}""";
        Hand.Click(CardOf("Photo").BuyBtn.Owner);
        using (Answer(NetMessageId.ARENA_NEW_SHOP_EXCHANGE_MESSAGE, refusal)) Click("ArenaStoreBuyConfirmDialogPanel/BuyBtn");
        // Ids are compared, not objects, because the reply brings a row of its own.
        Assert.Equal((Texts.Get(TextId.StoreNotAvailable), photo.id), (DialogText, Arena.GetArenaShopList()[^1].id));
    }

    [Fact]
    public void AShopWithoutItsSeasonAsksToTryAgain()
    {
        Game.Open(GameState.StorePanel);
        using var line = new BadLine(Game.App) { Code = NetWorkErrorCode.INVALID_PARAM, Fault = LineFault.Refusal };
        Hand.Click("ArenaTab");
        Game.App.RunUntil(() => Hand.Sight.CanTouch("YesBtnObj"));
        // The fault has to be lifted before the retry is clicked, or the second request would be
        // refused as well.
        line.Fault = LineFault.None;
        Hand.Click("YesBtnObj");
        Game.App.RunUntilIdle();
        Assert.Equal("Left: 5", CardOf("Photo").DesTxt.Text);
    }

    [Fact]
    public void APurchaseArrivesThoughItsDialogHasClosed()
    {
        GiveTokens(50);
        Arena.RequestArenaShopList();
        Game.App.RunUntilIdle();
        var photos = Player.GetGoods(GoodsType.Photo);
        // Both requests go out without any dialog and without waiting in between. Of 50 tokens, 20
        // pay for the photo and 10 are swapped, which leaves 20 and gives 10 of the second kind.
        Arena.RequestShopExchange(Arena.ArenaShopList.Find(row => row.itemID == (int)GoodsType.Photo)!.id);
        Arena.RequestTokenExchangeToken2(10);
        Game.App.RunUntilIdle();

        Assert.Equal((photos + 1, 20, 10), (Player.GetGoods(GoodsType.Photo), Arena.GetCurrentTokens(), Arena.GetToken2()));
        GoodsCheck.CompareWithServer(Game.App);
    }

    [Fact]
    public void AShopThatIsLeftOpenSellsAsMuchAsBeforeInANewWeek()
    {
        // Enough for the two purchases of 20 that follow, one in each week.
        GiveTokens(50);
        OpenShop();
        Hand.Click("ArenaDownExchangePanel/CloseBtn");
        Hand.Click(CardOf("Photo").BuyBtn.Owner);
        Hand.Click("ArenaStoreBuyConfirmDialogPanel/BuyBtn");
        Game.App.RunUntilIdle();
        Assert.Equal("Left: 4", CardOf("Photo").DesTxt.Text);

        // The shop stays open across the change of week, and the count has to return from 4 to 5
        // without a touch.
        TimeManager.Skip(TimeSpan.FromDays(7));
        Game.App.Run(5);
        Game.App.RunUntilIdle();
        Assert.Equal("Left: 5", CardOf("Photo").DesTxt.Text);

        Hand.Click(CardOf("Photo").BuyBtn.Owner);
        Hand.Click("ArenaStoreBuyConfirmDialogPanel/BuyBtn");
        Game.App.RunUntilIdle();
        Assert.Equal("Left: 4", CardOf("Photo").DesTxt.Text);
    }

    [Fact]
    public void AModelOfAPastSeasonIsBoughtWithSwappedTokens()
    {
        while (Arena.FrontSeasonArenaLevel < 2) Win();
        // The model costs 200 tokens of the second kind, which the player gets by swapping as many
        // of the first.
        GiveTokens(250);
        var tokens = Arena.GetCurrentTokens();
        Game.Open(GameState.ArenaLastSeasonsStorePanel);
        Hand.Click(Panels.GetObjByGameState(GameState.ArenaLastSeasonsStorePanel)!.GetBelow<KitItem>()!.Box.Owner);
        Game.App.RunUntil(() => Hand.Sight.CanTouch("RomanHarbourLighthouse"));
        Hand.Click("RomanHarbourLighthouse");
        Hand.Click("ArenaBuyKitPanel/BuyBtn");
        // The first click on the buy button leads only to the offer to swap. Accepting it changes
        // the tokens but does not yet buy the model, so the button is clicked again below.
        Hand.Click("YesBtnObj");
        Game.App.RunUntilIdle();
        Assert.Equal((tokens - 200, 200), (Arena.GetCurrentTokens(), Arena.GetToken2()));

        Hand.Click("ArenaBuyKitPanel/BuyBtn");
        Game.App.RunUntilIdle();
        Assert.Equal((true, 0), (Player.GetIsUnlocked(PuzzleName.RomanHarbourLighthouse), Arena.GetToken2()));
        GoodsCheck.CompareWithServer(Game.App);
    }

    [Fact]
    public void TheSeasonsCharacterCallsWhoHasTheRankAndThePriceOfItsNextForm()
    {
        var season = ArenaBattlePlayerSetup.LoadSeason().data!;
        var character = CharacterDataManager.Instance.GetCharacterDataById(Arena.GetCurrentSeasonCharacterId())!;
        // With no form unlocked, the first form is the next one. Adding it afterwards makes the
        // second form the next, with a rank and price of its own.
        character.AvatarUnlockList.Clear();
        // The rank alone or the price alone is not enough: rank 2 with 300 pieces fails, rank 3
        // with 299 fails, rank 3 with 300 succeeds.
        Assert.Equal((false, false, true), Calls(CharacterForm.First, rank: 3, price: 300));
        character.AvatarUnlockList.Add(CharacterForm.First);
        Assert.Equal((false, false, true), Calls(CharacterForm.Second, rank: 6, price: 20));

        (bool WithoutRank, bool WithoutPrice, bool WithBoth) Calls(CharacterForm form, int rank, int price) =>
            (Has(form, rank - 1, price), Has(form, rank, price - 1), Has(form, rank, price));

        bool Has(CharacterForm form, int rank, int price)
        {
            season.frontSeasonArenaLevel = rank;
            // Pieces can only be changed by a difference here, so the present count is subtracted.
            // With 120 in hand and 300 wanted, 180 are added.
            character.ChangePieceCount(price - character.GetHadPieceCount(form), form);
            return Arena.IsHadRedDotOfCharacter(character.Id) && Arena.IsCanUnlockArenaCharacter(character, out var next) && next == form;
        }
    }

    /// <summary>
    /// The season is loaded again after the fight, so that a loop waiting for a higher level sees
    /// the new one.
    /// </summary>
    private void Win()
    {
        ArenaBattlePlayerSetup.Fight();
        ArenaBattlePlayerSetup.LoadSeason();
    }

    /// <summary>
    /// Waits until the game is idle, so that the gift is dealt with before a purchase begins.
    /// </summary>
    private void GiveTokens(int count)
    {
        Player.AddGoods(GoodsType.BattleAreaToken, count);
        Game.App.RunUntilIdle();
    }

    private void OpenShop()
    {
        Game.Open(GameState.StorePanel);
        Hand.Click("ArenaTab");
        Game.App.RunUntilIdle();
    }

    /// <summary>
    /// Searches afresh on each call, so a rebuilt list does no harm. It throws unless exactly one
    /// card bears the name.
    /// </summary>
    private static ArenaShopItem CardOf(string name) =>
        Panels.GetObjByGameState(GameState.StorePanel)!.GetAllBelow<ArenaShopItem>().Single(card => card.NameTxt.Text == name);
}
