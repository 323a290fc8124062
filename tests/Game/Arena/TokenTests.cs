using System.Net;
using System.Text.Json;
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>What the player's tokens are good for.</summary>
public sealed class TokenTests : ArenaTest
{
    private const int Price = 300;

    private static CharacterData Character => CharacterDataManager.Instance.GetCharacterDataById(Arena.GetCurrentSeasonCharacterId())!;

    [Fact]
    public void TheWayToTheShopCountsWhatRankAndTokensCanUnlock()
    {
        Game.Open(GameState.ArenaPanel);
        var goal = Panels.GetObjByGameState(GameState.ArenaPanel)!.Get<ArenaPanel>()!.ArenaStoreBtn;
        foreach (var (rank, tokens, count) in new[] { (1, Price, 0), (2, Price - 1, 0), (2, Price, 1), (4, Price, 3) })
        {
            Show(rank, tokens);
            Assert.Equal((count > 0, $"{count}"), (goal.RedPointObj.ActiveSelf, goal.RedPointNumText.Text));
            Assert.Equal($"{tokens}/{Price}", goal.TokenCountText.Text);
        }

        // The character comes after the models.
        foreach (var level in Player.LevelsOf((Kit)Arena.GetLevelKitId())) Player.SetUnlockState(level, true);
        Show(2, 7);
        Assert.Equal($"7/{Price}", goal.TokenCountText.Text);
        Character.AvatarUnlockList.Add(CharacterForm.First);
        Show(2, 7);
        Assert.Equal(("7", 1), (goal.TokenCountText.Text, goal.Fill.FillAmount));

        void Show(int rank, int tokens)
        {
            Arena.Season!.frontSeasonArenaLevel = rank;
            Player.SetGoods(GoodsType.BattleAreaToken, tokens);
            goal.Refresh();
        }
    }

    [Theory]
    [InlineData(NetWorkErrorCode.ARNEA_TOKEN_NOT_ENOUGHT, TextId.ArenaConditionsNotMet)]
    [InlineData(9999, TextId.RequestFailed)]
    public void ASwapThatIsRefusedIsTold(int code, int text)
    {
        ArenaBattlePlayerSetup.LoadSeason().data!.frontSeasonArenaLevel = 2;
        Player.SetGoods(GoodsType.BattleAreaToken, 200);
        Offer(new() { ArenaType = ArenaBuyType.KitLevel, Id = (int)PuzzleName.RomanHarbourLighthouse, FirstCondition = 2 });
        Click("ArenaBuyKitPanel/BuyBtn");
        var path = NetMessagePaths.Of(NetMessageId.ARENA_TOKEN_EXCHANGE_TOKEN2_MESSAGE);
        using (new LossyProxy(Game.App, path, status: HttpStatusCode.OK, body: $$"""{"code":{{code}}}""")) Click("YesBtnObj");
        Assert.Equal(Texts.Get(text), DialogText);
    }

    [Fact]
    public void TheSecondFormIsSoldForItsPiecesAndOnlyOnce()
    {
        ArenaBattlePlayerSetup.LoadSeason();
        Character.AvatarUnlockList.Add(CharacterForm.First);
        UnlockData offer = new() { ArenaType = ArenaBuyType.Charactor, Id = Character.Id, FirstCondition = 1 };
        var panel = Offer(offer);
        Assert.Equal(Character.GetName(CharacterForm.Second), panel.NameText.Text);
        Click("ArenaBuyKitPanel/BuyBtn");
        Assert.Equal(Texts.Get(TextId.ArenaConditionsNotMet), DialogText);
        Click("YesBtnObj");

        Character.AvatarUnlockList.Add(CharacterForm.Second);
        panel = Offer(offer);
        Assert.False(panel.Price.Owner.ActiveSelf);
        Click("ArenaBuyKitPanel/BuyBtn");
        Assert.Equal(GameState.ArenaBuyKitPanel, Panels.GetCurrentState());
    }

    [Theory]
    [InlineData(PuzzleName.JordanTreasury, TextId.StoreKit)]
    [InlineData(PuzzleName.RamenShop, TextId.City)]
    public void AnOpponentsModelIsFoundInItsKitOrCity(PuzzleName model, int place)
    {
        var (kit, city) = (Player.LevelDataDic[model].KitIndex, Player.LevelDataDic[model].CityIndex);
        var name = place == TextId.City ? CityLook.NameOf(city) : KitLook.NameOf(kit);
        Assert.StartsWith(Texts.Get(place).TrimEnd(' ', ':'), ArenaScores.OriginOf(model).Split('\n')[1], StringComparison.Ordinal);
        Assert.EndsWith(name, ArenaScores.OriginOf(model), StringComparison.Ordinal);
    }

    [Fact]
    public void TheLastDayOfAShopsWeekStandsOut()
    {
        Game.Open(GameState.StorePanel);
        Hand.Click("ArenaTab");
        Game.App.RunUntilIdle();
        var text = Panels.GetObjByGameState(GameState.StorePanel)!.GetBelow<ArenaSeasonKit>()!.WeekLeft;
        foreach (var hours in new[] { 30, 20 })
        {
            TimeManager.Skip(Arena.ShopWeekEnd.Left - TimeSpan.FromHours(hours));
            Game.Settle(1.5f);
            Assert.Equal(hours < 24, text.Text.Contains("<color", StringComparison.Ordinal));
        }
    }

    [Fact]
    public void WhatHasSoldOutMeanwhileIsMarkedAfterTheRefusal()
    {
        Game.Open(GameState.StorePanel);
        Click("ArenaTab");
        Click("ArenaDownExchangePanel/CloseBtn");
        var photo = Arena.ArenaShopList.Find(row => row.itemID == (int)GoodsType.Photo)!;
        var row = JsonSerializer.SerializeToNode(photo, WireJson.Options)!.AsObject();
        row["historyNum"] = photo.totalBuyLimit;
        var (code, changed) = (NetWorkErrorCode.GOODS_BUY_TOTAL_COUNT_NOTENOUGH, row.ToJsonString());
        var refusal = $$$"""{"code":{{{code}}},"data":{"arenaShopClient":{{{changed}}} }}""";
        var cards = Panels.GetObjByGameState(GameState.StorePanel)!.GetAllBelow<ArenaShopItem>();
        Hand.Click(cards.Single(card => card.NameTxt.Text == "Photo").BuyBtn.Owner);
        var path = NetMessagePaths.Of(NetMessageId.ARENA_NEW_SHOP_EXCHANGE_MESSAGE);
        using (new LossyProxy(Game.App, path, status: HttpStatusCode.OK, body: refusal))
            Click("ArenaStoreBuyConfirmDialogPanel/BuyBtn");
        Assert.Equal((Texts.Get(TextId.StoreNotAvailable), photo.id), (DialogText, Arena.GetArenaShopList()[^1].id));
    }

    private ArenaBuyKitPanel Offer(UnlockData offer)
    {
        Panels.HideUI(GameState.ArenaBuyKitPanel);
        Game.App.Frames(2);
        Panels.ShowUIWithInputData(GameState.ArenaBuyKitPanel, UIGroup.SECOND, offer);
        Game.App.Run(0.3f);
        return Panels.GetObjByGameState(GameState.ArenaBuyKitPanel)!.Get<ArenaBuyKitPanel>()!;
    }

    private void Click(string button)
    {
        Hand.Click(button);
        Game.Settle(0.4f);
    }
}
