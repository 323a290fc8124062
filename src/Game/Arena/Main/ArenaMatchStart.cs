/*
 * A press on play first passes the closed-season check, then goes one of three ways: to choosing a
 * name, to the ticket sale, or to a request for an opponent. The answer isn't returned to the
 * caller but arrives through MatchAnswered, where its code decides between the battle screens and
 * a dialog. Choosing a name and retrying both lead back into the same path.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Profile;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The button that spends a ticket on a match, and leads to the opponent.</summary>
public sealed class ArenaMatchStart : Component
{
    private static ArenaManager Arena => ArenaManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// A name equal to the user id written as text counts as not chosen, just like an empty one.
    /// </summary>
    private static bool HasName => PlayerDataManager.Instance.GetPlayerName() is not "" and var name
        && name != $"{UserDataManager.Instance.GetUserId()}";

    public void ShowArenaPlay()
    {
        if (ArenaTicketSale.TellIfClosed()) return;

        // The name comes before the tickets, and the guide skips it. With 0 tickets left the sale
        // opens, with 1 the request goes out; a missing season also goes on to the request.
        if (!ArenaGuide.IsRunning && !HasName)
            ArenaDialogs.Tell(TextId.ArenaChooseName, TextId.ChangeName, () => ChangeNameDialog.OpenBefore(ShowArenaPlay));
        else if (Arena.Season is { LeftTicketCount: < 1 })
            HomeUi.Find<ArenaPanel>(GameState.ArenaPanel).OrNone()?.Tickets.ShowBuyPlayCount();
        else RequestMatchOpponentData();
    }

    protected override void OnStart() =>
        this.Listen(Arena.MatchAnswered, OnMatched);

    private static void RequestMatchOpponentData() =>
        Arena.RequestMatchOpponentBattle(!Arena.GetIsFinishedNewPlayerGuide(), VipDataManager.Instance.IsVip());

    private static void OnMatched(RemoteCallBackState state, ArenaRequestMatchDataParse? reply)
    {
        // The order of cases matters: the first is the narrower form of the second. Code 0 without
        // data fits neither and ends at the retry, while a null reply matches no case.
        switch (reply?.code)
        {
            case 0 when reply.data is { preCostTickNum: 0 } match:
                GoToBattle(match);
                break;
            // Any preCostTickNum other than 0 makes the player confirm before the battle opens.
            case 0 when reply.data is { } match:
                ArenaDialogs.Tell(TextId.ArenaSameOpponent, TextId.WelfareGo, () => GoToBattle(match));
                break;
            case NetWorkErrorCode.ARENA_END:
                ArenaDialogs.Tell(TextId.ArenaCounting);
                break;
            case NetWorkErrorCode.Arnea_Challenge_EMPTY:
                ArenaDialogs.Tell(TextId.ArenaTicketsUsed);
                break;
            case NetWorkErrorCode.CHEAT:
                Ui.ShowUI(GameState.DataExceptionDialog, UIGroup.SECOND);
                break;
            case not null:
                RequestDialogs.AskToRetry(TextId.RequestFailed, RequestMatchOpponentData);
                break;
        }
    }

    private static void GoToBattle(ArenaMatchData match)
    {
        HomeUi.Close(GameState.ArenaPanel, GameState.ExplorePanel);
        // Both screens get the same match, so they show the same opponent.
        Ui.ShowUIWithInputData(GameState.ArenaBattlePanel, UIGroup.SECOND, match);
        if (!ArenaBattlePanel.SkipsPreparation) Ui.ShowUIWithInputData(GameState.ArenaBattlePreparePanel, UIGroup.SECOND, match);
        OstrelMgr.Instance.SendAfData("Arena_battle_1", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.Arena_battle, 1, 0, 1);
    }
}
