using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.SignIn;

/// <summary>A week of gifts between two festivals. The server says which days can be signed, and pays them.</summary>
public sealed class AnniversarySignManager : CalendarActivity<AnniversarySignManager>
{
    private const int Week = 1;
    private const int CoinScene = 6;
    private const int DelayScene = 2;

    private readonly AccountLocal<AnniversaryGetSignData?> data = new();
    private bool isInited;

    /// <summary>A day may have been signed, or may have become due.</summary>
    public Signal Changed { get; } = new();

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.AnniversarySign;

    /// <summary>Null before the first reply of the round.</summary>
    public AnniversaryGetSignData? Data => data.Value;

    /// <summary>The rewards of the seven days.</summary>
    public List<SevenDaysSignIn_SevenDaysSignInRewardItems> Days =>
        LocalModelManager.Instance.SevenDaysSignIn_SevenDaysSignInRewardItems.GetAllBeans().FindAll(day => day.EventId == Week);

    public void Init()
    {
        if (isInited) return;

        isInited = true;
        TimeManager.OnMinutesChange.Add(_ => Changed.Raise());
    }

    /// <summary>The first goods of a day's reward; null when its table names none.</summary>
    public static GoodsItemData? RewardOf(int teamId) => GoodItemsManager.Instance.ParseGoodsTeamByIdToList(teamId).FirstOrDefault();

    public override void ApplyOpenState(OverAllActivityOpenStateRetDataConfig record)
    {
        data.Value = null;
        Changed.Raise();
    }

    public void RequestSignData(Action<NetReply<AnniversaryGetSignData>> onReply) =>
        this.Ask<AnniversaryGetSignData>(NetMessageId.ANNIVERSARY_GET_SIGN_DATA, new { }, reply =>
        {
            if (reply is { IsOk: true, Data: { } state }) Adopt(state);
            onReply(reply);
        });

    /// <summary>Signs every day that can be signed by now.</summary>
    public void RequestSign(Action<NetReply<AnniversarySignData>> onReply) =>
        this.Ask<AnniversarySignData>(NetMessageId.ANNIVERSARY_SIGN_DATA, new { }, reply =>
        {
            if (reply is { IsOk: true, Data: { } signed }) Receive(signed);
            onReply(reply);
        }, new(CoinScene, Delays: DelayScene));

    private void Adopt(AnniversaryGetSignData state)
    {
        data.Value = state;
        GetActivityOpenStateData()?.redPoint = state.CanSign ? 1 : 0;
        Changed.Raise();
    }

    private void Receive(AnniversarySignData signed)
    {
        foreach (var day in Days.Where(day => signed.rewardIDS.Contains(day.RewardID)))
        {
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.sevenday, day.Id, RewardOf(day.RewardID)?.Count ?? 0);
            OstrelMgr.Instance.SendAfData($"sevenday_{day.Id}", "1");
        }

        Adopt(signed);
    }
}
