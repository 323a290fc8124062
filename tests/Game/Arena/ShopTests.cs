using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Player;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.RandomPlay;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Arena;

/// <summary>The token shop by touches, against the real server.</summary>
public sealed class ShopTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.Rich);

    private static ArenaManager Arena => ArenaManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static UIManager Panels => UIManager.Instance;

    private Hand Hand => game.Hand;

    public void Dispose() => game.Dispose();

    [Fact]
    public void APhotoIsBoughtOnceThoughItsFirstRequestFails()
    {
        GiveTokens(50);
        OpenShop();
        Assert.True(Panels.IsOpenPanel(GameState.ArenaDownExchangePanel));
        Hand.Click("ArenaDownExchangePanel/CloseBtn");
        var photos = Player.GetGoods(GoodsType.Photo);
        Hand.Click(CardOf("Photo").BuyBtn.Owner);
        game.App.Get<LocalServer>().Stop();
        Hand.Click("ArenaStoreBuyConfirmDialogPanel/BuyBtn");
        game.App.RunUntil(() => Hand.Sight.CanTouch("YesBtnObj"), seconds: 60);
        game.App.Get<LocalServer>().Start();
        Hand.Click("YesBtnObj");
        game.App.RunUntilIdle();

        Assert.False(Panels.IsOpenPanel(GameState.ArenaStoreBuyConfirmDialogPanel));
        Assert.Equal((photos + 1, 30), (Player.GetGoods(GoodsType.Photo), Arena.GetCurrentTokens()));
        Assert.Equal("Left: 4", CardOf("Photo").desTxt.Text);
        GoodsCheck.CompareWithServer(game.App);

        OpenShop();
        Assert.False(Panels.IsOpenPanel(GameState.ArenaDownExchangePanel));
    }

    [Fact]
    public void AModelOfAPastSeasonIsBoughtWithSwappedTokens()
    {
        while (Arena.FrontSeasonArenaLevel < 2) Win();
        GiveTokens(250);
        var tokens = Arena.GetCurrentTokens();
        game.Open(GameState.ArenaLastSeasonsStorePanel);
        Hand.Click(Panels.GetObjByGameState(GameState.ArenaLastSeasonsStorePanel)!.GetBelow<KitItem>()!.box.Owner);
        game.App.RunUntil(() => Hand.Sight.CanTouch("RomanHarbourLighthouse"));
        Hand.Click("RomanHarbourLighthouse");
        Hand.Click("ArenaBuyKitPanel/BuyBtn");
        Hand.Click("YesBtnObj");
        game.App.RunUntilIdle();
        Assert.Equal((tokens - 200, 200), (Arena.GetCurrentTokens(), Arena.GetToken2()));

        Hand.Click("ArenaBuyKitPanel/BuyBtn");
        game.App.RunUntilIdle();
        Assert.Equal((true, 0), (Player.GetIsUnLock(PuzzleName.RomanHarbourLighthouse), Arena.GetToken2()));
        GoodsCheck.CompareWithServer(game.App);
    }

    private void Win()
    {
        ArenaBattlePlayerSetup.Fight();
        ArenaBattlePlayerSetup.LoadSeason();
    }

    private void GiveTokens(int count)
    {
        Player.AddGoods(GoodsType.BattleAreaToken, count);
        game.App.RunUntilIdle();
    }

    private void OpenShop()
    {
        game.Open(GameState.StorePanel);
        Hand.Click("ArenaTab");
        game.App.RunUntilIdle();
    }

    private static ArenaShopItem CardOf(string name) =>
        Panels.GetObjByGameState(GameState.StorePanel)!.GetAllBelow<ArenaShopItem>().Single(card => card.nameTxt.Text == name);
}
