/*
 * Refuses single requests around a battle, sometimes with a particular error code, and checks
 * where the player ends up. Each test starts inside the arena because the constructor enters it. A
 * refusal lasts only as long as its using block, so a retry clicked after the block reaches the
 * server normally.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>Battles for which the server has an answer that few players get.</summary>
public sealed class RefusedBattleTests : ArenaTest
{
    public RefusedBattleTests() => Enter();

    [Fact]
    public void AMatchThatFailsIsTriedAgainWithTheSameOpponentAndTicket()
    {
        var tickets = Arena.GetLeftTicketCount();
        using (Refuse(NetMessageId.ARENA_MATCH_OPPONENT_MESSAGE)) Click("playBtn");
        Assert.Equal(Texts.Get(TextId.RequestFailed), DialogText);
        Click("YesBtnObj");
        Assert.Equal(Texts.Get(TextId.ArenaSameOpponent), DialogText);
        Click("YesBtnObj");
        // Two attempts were made, but only one ticket may be gone.
        Assert.Equal((true, tickets - 1), (Panels.IsOpenPanel(GameState.ArenaBattlePanel), Arena.GetLeftTicketCount()));
    }

    [Fact]
    public void AMatchWithDataThatCannotBeTrueIsNotMade()
    {
        // This code leads to a dialog of its own instead of the offer to retry seen above.
        using (Refuse(NetMessageId.ARENA_MATCH_OPPONENT_MESSAGE, NetWorkErrorCode.CHEAT)) Click("playBtn");
        Assert.Equal(GameState.DataExceptionDialog, Panels.GetCurrentState());
    }

    [Fact]
    public void WhoLeavesABattleWithoutAnArenaComesHome()
    {
        FindOpponent();
        Hand.Key(Key.Back);
        Game.App.Run(0.5f);
        // Leaving the battle asks for the season again. When that is refused, neither arena panel
        // may stay open beneath the home screen.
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
        OfferToSkip();
        Player.AddGoods(GoodsType.Arena_SkipCard, 2);
        Game.App.RunUntilIdle();
        FindOpponent();
        Click("SkipToggle");
        // Both requests are refused: the first leaves the two cards untouched, and the second
        // supplies the text that the week is being counted.
        using (Refuse(NetMessageId.USE_PACK_ITEM, NetWorkErrorCode.ARENA_END))
        using (Refuse(NetMessageId.ARENA_BATTLE_RESULT_MESSAGE, NetWorkErrorCode.ARENA_END))
            Click("StartBtn");
        Assert.Equal((Texts.Get(TextId.ArenaCounting), 2), (DialogText, Arena.GetSkipCardNum()));
    }

    [Fact]
    public void AdviceThatCannotBeHadLeavesWhatTheDeviceKnows()
    {
        // Once the error dialog is cancelled, the panel still lists six rows, so they do not
        // depend on the refused reply.
        using (Refuse(NetMessageId.ARENA_SUCCESS_TIP)) Game.Open(GameState.ArenaSuccessTipPanel);
        Assert.Equal(Texts.Get(TextId.DataError), DialogText);
        Click("CancelBtnObj");
        var rows = Panels.GetObjByGameState(GameState.ArenaSuccessTipPanel)!.GetAllBelow<ArenaSuccessTipController>();
        Assert.Equal(6, rows.Count);

        // The advice about pets leads to the island, which opens later.
        Player.FirstWorldLevelCompleteCount = 1;
        Hand.Click(rows.Single(row => row.Title.Text.StartsWith(Texts.Get(TextId.PetHome), StringComparison.Ordinal)).GoBtn);
        Game.App.Run(0.3f);
        Assert.Equal(Texts.Get(TextId.PetHomeLocked), ToastText);
    }
}
