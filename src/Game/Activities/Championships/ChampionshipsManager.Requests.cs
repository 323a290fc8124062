using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The questions to the server. Each reply is adopted before the one screen that has asked gets it.</summary>
public sealed partial class ChampionshipsManager
{
    private readonly AccountLocal<ChampionshipsTokenData?> tokens = new();

    /// <summary>The token rewards as the server told them last.</summary>
    public ChampionshipsTokenData? Tokens => tokens.Value;

    private ChampionshipsReq Plain => new(ActivityId);

    /// <summary>Asks for everything that the page shows. The visit also pays what has waited for it.</summary>
    public void RequestActivityConfig(Action<NetReply<ChampionshipsConfigData>> onReply)
    {
        var known = (Data?.modelList ?? []).FindAll(level => Player.GetIsUnlocked((PuzzleName)level));
        Send<ChampionshipsConfigData>(NetMessageId.CHAMPSHIP_GLOBAL_CONFIG, new ChampionshipsConfigReq(ActivityId, known), Adopt, onReply,
            ThinkingCoinsProductScene.Coins_ChampionshipsMatChange);
    }

    public void RequestTokenConfigData(Action<NetReply<ChampionshipsTokenData>> onReply) =>
        Send(NetMessageId.CHAMPSHIP_QUERY_TOKEN, Plain, reply => tokens.Value = reply, onReply);

    /// <summary>Claims a step of the token rewards.</summary>
    public void RequestGetTokenRewardData(int id, Action<NetReply<ChampionshipsTokenRewardData>> onReply) =>
        Send<ChampionshipsTokenRewardData>(
            NetMessageId.CHAMPSHIP_TOKEN_REWARD, new ChampionshipsTokenRewardReq(ActivityId, id), claimed =>
            {
                Take(claimed.tokenTaskList.SelectMany(step => step.tokenRewardList.boxDataList));
                tokens.Value = claimed;
                Data?.isScoreRedBool = claimed.redPoint;
                GetActivityOpenStateData()?.redPoint = claimed.redPoint;
                ChampionshipReports.StepClaimed(claimed, Data?.roomId ?? 0);
            }, onReply, ThinkingCoinsProductScene.Coins_ChampionshipsToken);

    public void RequestRankConfigData(Action<NetReply<ChampionshipsRankConfigDataList>> onReply) =>
        Send(NetMessageId.CHAMPSHIP_RANK_CONFIG, Plain, _ => { }, onReply);

    /// <summary>Claims the rewards of earlier places.</summary>
    public void RequestGetRankRewardData(Action<NetReply<ChampionshipsRankRewardData>> onReply) =>
        Send<ChampionshipsRankRewardData>(NetMessageId.CHAMPSHIP_RECEIVE_RANK_REWARD, Plain, claimed =>
        {
            Take(claimed.rankRewardList.boxDataList);
            Data?.rankRewardList = null;
            if (claimed.rankRewardList.boxDataList.Count > 0) ChampionshipReports.PlaceClaimed(Data);
        }, onReply, ThinkingCoinsProductScene.Coins_ChampionshipsRank);

    /// <summary>Exchanges materials for a model of the kit.</summary>
    public void RequestPieceExchangeData(PuzzleName level, Action<NetReply<ChampionshipsPieceExchangeData>> onReply) =>
        Send<ChampionshipsPieceExchangeData>(
            NetMessageId.CHAMPSHIP_PIECE_EXCHANGE, new ChampionshipsLevelReq(ActivityId, (int)level),
            exchanged => Unlock(exchanged.levelId), onReply);

    /// <summary>Unlocks a model that the player has won, unless it is unlocked.</summary>
    private static void Unlock(int model)
    {
        if (!ChampionshipModels.IsOwned((PuzzleName)model)) Player.SetUnlockState((PuzzleName)model, true);
    }

    private void Adopt(ChampionshipsConfigData visit)
    {
        if (visit.tokenRewardList is { } late) Take(late.boxDataList);
        visit.modelList.ForEach(Unlock);
        data.Value = visit;
        UpdateActivityOpenState(visit.openState);
        GetActivityOpenStateData()?.redPoint = visit.isScoreRedBool;
        ChampionshipKeys.HasEntered.Value = true;
        ChampionshipReports.Entered(visit);
        ClaimPaidPack();
    }

    /// <summary>Until the player has opened the boxes, the counters leave out what is in them.</summary>
    private void Take(IEnumerable<ChampionshipsBoxData> boxes) => unopened.Value = [.. boxes];

    private void Send<T>(
        int message, object request, Action<T> adopt, Action<NetReply<T>> onReply, ThinkingCoinsProductScene coins = 0) =>
        this.Ask<T>(message, request, reply =>
        {
            // A step that was claimed before comes with the newest list.
            if (reply.IsOk || reply.Code == NetWorkErrorCode.CHAMPIONSHIP_STEP_CLAIMED)
            {
                adopt(reply.Data!);
                Changed.Raise();
            }

            onReply(reply);
        }, new((int)coins));
}
