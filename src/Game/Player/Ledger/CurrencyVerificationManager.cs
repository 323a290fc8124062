using System.Globalization;
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>Keeps the player's goods in step with the server's ledger. The server's count always wins.</summary>
public sealed class CurrencyVerificationManager : InnerSingleton<CurrencyVerificationManager>
{
    /// <summary>Raised after every reply to the login sync, whether or not it was applied.</summary>
    public Signal<RemoteCallBackState> GoodsSynced { get; } = new();

    public Signal<RemoteCallBackState, GoodsDailySynData?> DailySyncAnswered { get; } = new();

    /// <summary>Raised when the player has read that a spend found no network.</summary>
    public Signal ConnectionFailed { get; } = new();

    private readonly DailyGoodsSync dailySync = new();

    internal RequestQueue Queue { get; } = new();

    /// <summary>The questions about this login's requests. A request keeps them from its start.</summary>
    internal FailureDialogs Dialogs { get; private set; } = new();

    internal UnansweredRequests Unanswered { get; } = new();

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static int Diamonds => Player.GetGoods(GoodsType.Diamond);

    /// <summary>Runs at every login.</summary>
    public void Init() => RequestUserCompletePercentSync();

    /// <summary>Gives up what the last login's requests still ask the player.</summary>
    internal void EndQuestions()
    {
        var ended = Dialogs;
        Dialogs = new();
        ended.End();
    }

    /// <summary>Sends what the device knows and adopts the server's answer, which ends the login load.</summary>
    public void SynGoodsDataToServer() => LoginSync.Send();

    public void DailySynGoodsData() => dailySync.Send();

    public void AddGoodsSynToServer(GoodsSynOperateData operation) => new GoodsAdd(operation).Start();

    /// <summary>The callback runs once: paid, no network, or that the player gave up after a failure.</summary>
    public void CostGoodsSyncToServer(RequestCostGoodsData request, Action<CostGoodsCallBackData> callBack) =>
        new GoodsSpend(request, callBack).Start();

    /// <summary>The callback runs once. With too few diamonds, the player is offered more before it.</summary>
    public void CostRecoveredGoodsSyncToServer(
        RequestCostGoodsData request, int goodsId, Action<CostRecoveredGoodsCallBackData> callBack) =>
        new ItemPurchase(request, goodsId, callBack).Start();

    /// <summary>Claims the daily reward of the month card or the subscription.</summary>
    public void RequestVipMonetarySync(Action<string>? onFinish, Action<Action>? onFailure)
    {
        var zone = string.Create(CultureInfo.InvariantCulture, $"GMT{App.Current.Clock.Now.Offset.Hours:+0;-0}");
        var claim = new SendVipUserDiamondData { timezone = zone, initDiamond = Diamonds };
        Claim(HttpUrlConfig.VipMonetarySyncUrl, claim, onFinish, onFailure);
    }

    public void RequestCityAchievementMonetarySync(Action<string>? onFinish, Action<Action>? onFailure, int id)
    {
        var claim = new SendCityAchievementUserDiamondData { id = id, initDiamond = Diamonds };
        Claim(HttpUrlConfig.CityAchievementMonetarySyncUrl, claim, onFinish, onFailure);
    }

    public void RequestSysAchievementMonetarySync(Action<string>? onFinish, Action<Action>? onFailure, string id)
    {
        var claim = new SendSysAchievementUserDiamondData { id = id, initDiamond = Diamonds };
        Claim(HttpUrlConfig.SysAchievementMonetarySyncUrl, claim, onFinish, onFailure);
    }

    /// <summary>Tells the server how far the player has come, for others to see.</summary>
    public void RequestUserCompletePercentSync() => CurrencyVerifyWebRequestManager.Instance.PostMsgMonetarySyncToServer(
        ProgressReport.Of(Player),
        reply => U2Utils.DebugLog("Progress summary: ", reply),
        null,
        HttpUrlConfig.OrderCheckUrl + HttpUrlConfig.UserCompletePercentSyncUrl);

    /// <summary>Unix milliseconds as a time of the player's zone.</summary>
    public DateTime ConvertLongToDateTime(long milliseconds) => U2TimeUtils.ConvertLongToDateTime(milliseconds);

    /// <summary>Posts a payment in its turn, behind the loading panel.</summary>
    internal void Pay(string path, Func<object> body, string uuid, Action<VerifiedReply> onReply)
    {
        var (web, account) = (CurrencyVerifyWebRequestManager.Instance, AccountValues.Current);
        web.OpenLoading(true);
        Queue.Enqueue(done => CurrencyVerifyWebRequestManager.Post(HttpUrlConfig.CurrencyVerificationUrl + path, body(), uuid, reply =>
        {
            web.OpenLoading(false);
            done();

            // What one account has paid must not reach another.
            onReply.Raise(account == AccountValues.Current ? reply : VerifiedReply.NotLoggedIn);
        }));
    }

    private static void Claim(string path, object claim, Action<string>? onFinish, Action<Action>? onFailure) =>
        CurrencyVerifyWebRequestManager.Instance.PostMsgMonetarySyncToServer(
            claim, onFinish, onFailure, HttpUrlConfig.CurrencyVerificationUrl + path, isLoading: true);
}
