using System.Globalization;
using Brenvale.Game.Kits;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>Rank lists, likes, the prize for a place, and help with winning.</summary>
public sealed partial class ArenaManager
{
    /// <summary>The places that a list loads at the most.</summary>
    public int MaxRetentionOfPlayerData = 100;

    /// <summary>Asks for places of the running week, from 0, both ends included.</summary>
    public void RequestArenaRankListData(int start, int end) => Send<ArenaRankDataParse, ArenaRankContentData>(
        NetMessageId.ARENA_RANKLIST_MESSAGE, new ArenaRankPageRequest(start, end), RanksAnswered,
        _ => { }, new());

    /// <summary>Asks for places of the last week that was counted.</summary>
    public void RequestArenaLastSeasonRankListData(int start, int end) => Send<ArenaLastRankResData, ArenaLastRankData>(
        NetMessageId.ARENA_NEW_LAST_SEASON_RANKLIST_MESSAGE, new ArenaLastRankPageRequest(start, end, ServerArenaId - 1),
        LastRanksAnswered,
        reply => TakeLikes(reply?.data?.leftLikeNum), new());

    public void RequestLike(string userId) => Send<ArenaLikeResData, ArenaLikeData>(
        NetMessageId.ARENA_LIKE, new ArenaLikeReqData(userId), LikeAnswered,
        reply => TakeLikes(reply?.data?.leftLikeNum),
        Business with { RetryText = TextId.NoNetwork, Scenes = new((int)ThinkingCoinsProductScene.Coins_AreanLike) });

    /// <summary>Claims the prize for last week's place. A refusal counts as a failure, but has its reply.</summary>
    public void RequestLastRankRewarded() => Send<ArenaLastRankRewardResData, ArenaLastRankRewardData>(
        NetMessageId.ARENA_GET_LAST_RANK_REWARD, new object(), null, reply =>
        {
            var isPaid = reply is { code: 0 };
            LastRankRewardAnswered.Raise(isPaid ? RemoteCallBackState.SUCCESS : RemoteCallBackState.FAILED, reply);
        }, Business with { Scenes = new((int)ThinkingCoinsProductScene.Coins_ArenaFirstReward) });

    public void RequestSuccessTip(ArenaSuccessTipRequestmData request) =>
        Send<ArenaSuccessTipData, List<ArenaSuccessTipItemData>>(
            NetMessageId.ARENA_SUCCESS_TIP, request, AdviceAnswered, _ => { }, new() { AlertWithoutNetwork = true });

    /// <summary>Asks for the kits whose models would do better in battle.</summary>
    public void RequestChangeModel() => Send<ArenaChangeModelData, List<int>>(
        NetMessageId.ARENA_CHANGE_MODEL, new object(), KitsSuggested, _ => { }, new() { AlertWithoutNetwork = true });

    /// <summary>Opens the rank list, but not while places are being counted.</summary>
    public void ShowRankList()
    {
        if (GetArenaState() == ArenaStatus.SETTLE_ACCOUNTS)
        {
            Ui.ShowToast(Texts.Get(TextId.ArenaCounting), yPos: 0);
            return;
        }

        OstrelMgr.Instance.SendAfData("Arena_click_board", "1");
        RankListTop1DataManager.Instance.RequestActRankListTop1ReqData();
        Ui.ShowUI(GameState.ArenaRankListPanel, UIGroup.SECOND);
    }

    public bool IsShowRankList(Kit kit) => Seasons.GetAllBeans().Exists(row => row.KitId == (int)kit && row.IsLeaderboard == 1);

    /// <summary>The time left of the season; below zero after its end.</summary>
    public TimeSpan LeftTime() => TimeSpan.FromMilliseconds(U2TimeUtils.GetTimeLeft(GetLocalEndDate()));

    /// <summary>The end that the server has named, else that of the season's row.</summary>
    public DateTime GetLocalEndDate()
    {
        if (DateTime.TryParse(Season?.seasonEndDate, CultureInfo.InvariantCulture, out var end)) return end;
        return MetaConfigData is { } row && DateTime.TryParse(row.StartDate_Android_CN, CultureInfo.InvariantCulture, out var start)
            ? start.AddDays(row.SeasionTime - 1)
            : DateTime.UnixEpoch;
    }

    private void TakeLikes(int? left)
    {
        if (left is { } count) SetLeftLikeCount(count);
    }
}
