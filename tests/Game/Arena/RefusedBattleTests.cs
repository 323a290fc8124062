using System.Net;
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>Battles for which the server has an answer that few players get.</summary>
public sealed class RefusedBattleTests : ArenaTest
{
    private const int Unknown = 9999;

    public RefusedBattleTests()
    {
        Player.SetPlayerName("Ada");
        Game.Open(GameState.ArenaPanel);
        CloseGreetings();
    }

    [Fact]
    public void AMatchThatFailsIsTriedAgainWithTheSameOpponentAndTicket()
    {
        var tickets = Arena.GetLeftTicketCount();
        using (Refuse(NetMessageId.ARENA_MATCH_OPPONENT_MESSAGE)) Click("playBtn");
        Assert.Equal(Texts.Get(TextId.RequestFailed), DialogText);
        Click("YesBtnObj");
        Assert.Equal(Texts.Get(TextId.ArenaSameOpponent), DialogText);
        Click("YesBtnObj");
        Assert.Equal((true, tickets - 1), (Panels.IsOpenPanel(GameState.ArenaBattlePanel), Arena.GetLeftTicketCount()));
    }

    [Fact]
    public void AMatchWithDataThatCannotBeTrueIsNotMade()
    {
        using (Refuse(NetMessageId.ARENA_MATCH_OPPONENT_MESSAGE, NetWorkErrorCode.CHEAT)) Click("playBtn");
        Assert.Equal(GameState.DataExceptionDialog, Panels.GetCurrentState());
    }

    [Fact]
    public void WhoLeavesABattleWithoutAnArenaComesHome()
    {
        FindOpponent();
        Hand.Key(Key.Back);
        Game.App.Run(0.5f);
        using (Refuse(NetMessageId.ARENA_GLOABLE_MESSAGE)) Click("YesBtnObj");
        GameState[] screens = [GameState.MyWorld, GameState.ArenaPanel, GameState.ArenaBattlePanel];
        Assert.Equal([GameState.MyWorld], Panels.OpenStates.Intersect(screens));
    }

    [Fact]
    public void NoOpponentIsChangedOnceTheWeekIsOver()
    {
        FindOpponent();
        using (Refuse(NetMessageId.ARENA_REFRESH_OPPONENT_MESSAGE, NetWorkErrorCode.ARENA_END)) Click("ChangeBtn");
        Assert.Equal(Texts.Get(TextId.ArenaCounting), DialogText);
        Click("CommonDialog/YesBtnObj");
        Assert.False(Panels.IsOpenPanel(GameState.CommonDialog));
    }

    /// <summary>No card was taken, and the battle's result tells the rest.</summary>
    [Fact]
    public void ASkipCardThatComesTooLateStillLeadsToWhatBecameOfTheBattle()
    {
        for (var i = 0; i < 10; i++) Arena.AddBattleNumber();
        Player.AddGoods(GoodsType.Arena_SkipCard, 2);
        Game.App.RunUntilIdle();
        FindOpponent();
        Click("SkipToggle");
        using (Refuse(NetMessageId.USE_PACK_ITEM, NetWorkErrorCode.ARENA_END))
        using (Refuse(NetMessageId.ARENA_BATTLE_RESULT_MESSAGE, NetWorkErrorCode.ARENA_END))
            Click("StartBtn");
        Assert.Equal((Texts.Get(TextId.ArenaCounting), 2), (DialogText, Arena.GetSkipCardNum()));
    }

    [Fact]
    public void TheDaysLastTicketOffersNoOther()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        var (counts, all) = (Arena.Season!.arenaResource!, Arena.BuyTicketMaxCount());
        (counts.challengeTimeLeft, counts.buyChallengeTime) = (3, all - 1);
        Panels.GetObjByGameState(GameState.ArenaPanel)!.Get<ArenaPanel>()!.Tickets.Refresh();
        var price = Arena.BuyTicketNeedGoodsNum(all)![GoodsType.Diamond];
        Click("buyCountBtn");
        Assert.Contains($"{price} {Texts.Get(TextId.SaveDiamonds)}", DialogText, StringComparison.Ordinal);

        var bought = $$$"""{"code":0,"data":{"diamond":77,"arenaResource":{"buyChallengeTime":{{{all}}},"challengeTimeLeft":4} }}""";
        using (new LossyProxy(
            Game.App, NetMessagePaths.Of(NetMessageId.ARENA_REQUEST_BYBATTLETICKET_MESSAGE), status: HttpStatusCode.OK, body: bought))
            Click("YesBtnObj");
        Assert.Equal(
            (false, 4, 77), (Panels.IsOpenPanel(GameState.CommonDialog), Arena.GetLeftTicketCount(), Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void ATicketThatCannotBePaidCorrectsTheDiamonds()
    {
        Arena.Season!.arenaResource!.challengeTimeLeft = 3;
        Panels.GetObjByGameState(GameState.ArenaPanel)!.Get<ArenaPanel>()!.Tickets.Refresh();
        Click("buyCountBtn");
        var (path, code) = (NetMessagePaths.Of(NetMessageId.ARENA_REQUEST_BYBATTLETICKET_MESSAGE), NetWorkErrorCode.USER_DIAMOND_NOTENOUGH);
        var refusal = $$$"""{"code":{{{code}}},"data":{"diamond":7}}""";
        using (new LossyProxy(Game.App, path, status: HttpStatusCode.OK, body: refusal)) Click("YesBtnObj");
        Assert.Equal((Texts.Get(TextId.RequestFailed), 7), (DialogText, Player.GetGoods(GoodsType.Diamond)));
    }

    [Fact]
    public void TicketsThatWereBoughtOnAnotherDeviceAreShown()
    {
        Arena.Season!.arenaResource!.challengeTimeLeft = 3;
        var tickets = Panels.GetObjByGameState(GameState.ArenaPanel)!.Get<ArenaPanel>()!.Tickets;
        tickets.Refresh();
        Click("buyCountBtn");
        var (path, code) = (NetMessagePaths.Of(NetMessageId.ARENA_REQUEST_BYBATTLETICKET_MESSAGE), NetWorkErrorCode.USER_REQUEST_REPEAT);
        var refusal = $$$"""{"code":{{{code}}},"data":{"arenaResource":{"challengeTimeLeft":9,"buyChallengeTime":5} }}""";
        using (new LossyProxy(Game.App, path, status: HttpStatusCode.OK, body: refusal)) Click("YesBtnObj");
        Assert.Equal((Texts.Get(TextId.TowerNoTicketsForSale), "9/15"), (DialogText, tickets.RestPlayCountText.Text));
    }

    [Fact]
    public void AdviceThatCannotBeHadLeavesWhatTheDeviceKnows()
    {
        using (Refuse(NetMessageId.ARENA_SUCCESS_TIP)) Game.Open(GameState.ArenaSuccessTipPanel);
        Assert.Equal(Texts.Get(TextId.DataError), DialogText);
        Click("CancelBtnObj");
        var rows = Panels.GetObjByGameState(GameState.ArenaSuccessTipPanel)!.GetAllBelow<ArenaSuccessTipController>();
        Assert.Equal(6, rows.Count);

        // The island opens later.
        Player.FirstWorldLevelCompleteCount = 1;
        Hand.Click(rows.Single(row => row.Title.Text.StartsWith(Texts.Get(TextId.PetHome), StringComparison.Ordinal)).GoBtn);
        Game.App.Run(0.3f);
        Assert.Equal(Texts.Get(TextId.PetHomeLocked), Panels.GetObjByGameState(GameState.ToastPrefab)!.GetBelow<Text>()!.Text);
    }

    private LossyProxy Refuse(int message, int code = Unknown) =>
        new(Game.App, NetMessagePaths.Of(message), status: HttpStatusCode.OK, body: $$"""{"code":{{code}}}""");

    private void Click(params string[] buttons)
    {
        foreach (var button in buttons)
        {
            Hand.Click(button);
            Game.Settle(0.6f);
        }
    }

    private void FindOpponent()
    {
        Hand.Click("playBtn");
        Game.App.RunUntil(() => Panels.IsOpenPanel(GameState.ArenaBattlePanel) && !Panels.IsOpenPanel(GameState.ArenaBattlePreparePanel));
    }
}
