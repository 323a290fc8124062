/*
 * Brings a player to a given stage and opens arena panels by sending the arena's own requests and
 * waiting for the replies. Advance finishes the guides and fights battles for a veteran; TryOpen
 * gets a panel's data from DataOf and shows it. Both lean on a chain in which Fight first runs
 * FindOpponent, and that first runs LoadSeason. Ask turns a request and its event into one call
 * that returns the reply.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>Opens the panels of the arena's battles with what the server tells of a real one.</summary>
public sealed class ArenaBattlePlayerSetup : IPlayerSetup
{
    private const int VeteranBattles = 3;
    private const int ShownPlace = 7;
    private const int ShownRank = 9;

    private static ArenaManager Arena => ArenaManager.Instance;

    /// <summary>
    /// Stages are compared by order: below Rich nothing happens, from Rich on the guides are
    /// finished, and only Veteran goes on to the battles.
    /// </summary>
    public void Advance(PlayerStage stage)
    {
        if (stage < PlayerStage.Rich) return;

        // Who has finished the guide can enter.
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.Arena, true, false);
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.ArenaLike, true, false);
        if (stage != PlayerStage.Veteran) return;

        for (var battle = 0; battle < VeteranBattles; battle++) Fight();
    }

    /// <summary>
    /// True means that the panel has been opened here. The info panel only gets its season loaded:
    /// DataOf has no entry for it, so the result is false and opening it is left to the caller.
    /// </summary>
    public bool TryOpen(GameState state)
    {
        if (state == GameState.ArenaInfoPanel) LoadSeason();
        if (state == GameState.ArenaCommonDialogPanel)
        {
            ArenaCommonDialogPanel.Show("", Texts.Get(TextId.ArenaDailyNote));
            return true;
        }

        if (DataOf(state) is not { } data) return false;

        UIManager.Instance.ShowUIWithInputData(state, state == GameState.ArenaPanel ? UIGroup.FIRST : UIGroup.SECOND, data);
        // The battle panel keeps model and character hidden until this signal, which the
        // preparation's end would otherwise raise. It has to follow the opening, because the panel
        // starts to listen in its Init. If the panel has already revealed itself, the signal
        // changes nothing.
        if (state == GameState.ArenaBattlePanel) Arena.BattlePrepared.Raise();
        return true;
    }

    /// <summary>
    /// Null alone means that there is no data. The false for the guide panel is boxed and thus not
    /// null, so TryOpen does open that panel with it.
    /// </summary>
    private static object? DataOf(GameState state) => state switch
    {
        GameState.ArenaPanel => LoadSeason(),
        GameState.ArenaTierInitThisWeekPanel or GameState.ArenaTierLastWeekResultPanel => LoadSeason().data,
        GameState.ArenaBattlePanel or GameState.ArenaBattlePreparePanel => FindOpponent(),
        GameState.ArenaResultPanel or GameState.ArenaBattleDetailPanel or GameState.ArenaBattleResultDetailPanel => Fight(),
        GameState.ArenaBattleResultRewardPanel => new BattleResultRewardData(Arena.GetArenaWinRewardId(), Fight(), state, 12, 15, 1, 1),
        GameState.ArenaResultRankPanel => ShownPlace,
        GameState.ArenaResultTierUpPanel or GameState.ArenaBattleTierUpRewardPanel => ShownRank,
        GameState.ArenaGuidePanel => false,
        GameState.ArenaChangeModelPanel => new ArenaChangeModelData { data = [(int)Kit.Prague, (int)Kit.Troy] },
        _ => null,
    };

    internal static ArenaGloableMessageParse LoadSeason()
    {
        Arena.RequestBattleAreaGlobalData();
        App.Current.RunUntil(() => Arena.ArenaData is not null);
        Arena.SaveCurOpenDateTime();
        return Arena.ArenaData!;
    }

    private static ArenaMatchData FindOpponent()
    {
        LoadSeason();
        return Ask(
            Arena.MatchAnswered, () => Arena.RequestMatchOpponentBattle(false, false)).data!;
    }

    internal static ArenaMatchResultData Fight()
    {
        FindOpponent();
        var reply = Ask(Arena.ResultAnswered, () => Arena.RequestArenaResultData(false));
        ArenaKeys.UnseenBattle.Value = "";
        return reply.data!;
    }

    /// <summary>Sends a request and waits for its event.</summary>
    internal static T Ask<T>(Signal<RemoteCallBackState, T?> answered, Action request) where T : class
    {
        T? reply = null;
        void Take(RemoteCallBackState state, T? answer) => reply = answer;
        // Added before the request goes out, so an answer that arrives while the request is still
        // running is not missed.
        answered.Add(Take);
        request();
        // A null answer leaves reply null, so the wait goes on until an answer with content comes.
        App.Current.RunUntil(() => reply is not null);
        answered.Remove(Take);
        return reply!;
    }
}
