/*
 * Tracks until when the subscription runs, in stored values that outlast the session. Purchases,
 * restores and server answers come in as text, are parsed by KitMessage, and end in Extend, the
 * one place that moves the end date, and only to a later one. Restores and answers first pass
 * ExtendIfRunning, which drops entries that have expired; a fresh purchase skips that check.
 * Listeners of Bought and StateChanged are called after the new end is stored, so they can read it
 * at once.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Protocol;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The renewing subscription. It is switched off: its state is kept, but it never grants anything.</summary>
public sealed class SubscriptionDataManager : InnerSingleton<SubscriptionDataManager>
{
    public const string GameId = "1029";
    public const int FreeGiveTripleRewardTicketCount = 10;
    private const int RewardWaiting = -1;
    private const int RewardTaken = 1;
    /// <summary>
    /// BuyFail returns true for the first 8 calls, raising the count from 0 to 8; from the ninth on
    /// it returns false and the count stays at 8.
    /// </summary>
    private const int SilentFailures = 8;

    private static readonly StoredDate end = new("SubscriptEndTimeStamp");
    private static readonly StoredInt rewardState = new("SubscriptionRewardGetStateDataKey");
    private static readonly StoredText sellingGame = new("SubscriptionGameIdDataKey");
    private static readonly StoredText linkId = new("SubscripttionGameCenterUserIDDataKey");
    private static readonly StoredInt toldOfSharing = new("SubscriptionCrossAppAlertDataKey", KeyStore.Account);

    /// <summary>The subscription runs longer than before; true after the player has bought it.</summary>
    public Signal<bool> StateChanged { get; } = new();

    public Signal Bought { get; } = new();
    public Signal PanelClosed { get; } = new();
    public SubscriptionEnterType BuySubscriptionEnterType = SubscriptionEnterType.None;
    /// <summary>
    /// Held in memory only, so a new session starts again from zero.
    /// </summary>
    private int buyFailedCount;

    /// <summary>
    /// With no stored end this is the earliest possible date, so the subscription counts as over
    /// and any real expiry is later.
    /// </summary>
    public DateTime SubscriptCardEndTimeStamp => end.Value ?? DateTime.MinValue;

    public bool IsActivated() => IsActivatedByEndDate(SubscriptCardEndTimeStamp);

    /// <summary>
    /// The end itself still counts as running. On a hard-code channel the answer is false whatever
    /// the date.
    /// </summary>
    public bool IsActivatedByEndDate(DateTime endDate) => !Channel.IsHardCodeChannel() && TimeManager.Now <= endDate;

    public string EndDate() => VipDataManager.LastDayBefore(SubscriptCardEndTimeStamp);

    public bool RewardIsCanGet() => rewardState.Value == RewardWaiting;

    /// <summary>
    /// Without totals from the server, the new totals are worked out from the player's current
    /// goods plus one day's share.
    /// </summary>
    public void GetReward() => GetReward(
        PlayerData.GetGoods(GoodsType.Diamond) + MonthCardTerms.DailyDiamonds,
        PlayerData.GetGoods(GoodsType.Tip) + MonthCardTerms.DailyTips);

    /// <summary>Takes today's reward, given the server's totals.</summary>
    public void GetReward(int diamondCount, int tipCount)
    {
        rewardState.Value = RewardTaken;
        // SetGoods takes a new total, not an amount to add, so passing the same totals twice
        // changes nothing.
        PlayerData.SetGoods(GoodsType.Tip, tipCount);
        PlayerData.SetGoods(GoodsType.Diamond, diamondCount);
    }

    /// <summary>1 when the purchase has started, -1 when the subscription runs already.</summary>
    public int BuySubscription(SubscriptionEnterType type)
    {
        // The entry is recorded before the check, so it changes even when the call returns -1.
        BuySubscriptionEnterType = type;
        if (IsActivated()) return -1;
        PayMgr.Instance.BuyProduct(PayProductEnum.Subscription_Id, PurchaseEnterType.None, true, true);
        return 1;
    }

    /// <summary>Counts a failed purchase; true while failures need no dialog.</summary>
    public bool BuyFail() => buyFailedCount < SilentFailures && ++buyFailedCount > 0;

    public void BuySuccess(string resultData)
    {
        var result = KitMessage.Parse(resultData);
        // A purchase without an expiry changes nothing, not even the entrances.
        if (result["expires"] == "") return;
        // isFirst reaches the listeners of StateChanged as true. The entrances are refreshed
        // afterwards even if Extend found nothing newer.
        Extend(ConvertLongToDateTime(result.Number("expires")), GameId, isFirst: true);
        RefreshAllEntrances();
    }

    public void RecoverSuccess(string resultData) => ExtendIfRunning(Latest(KitMessage.Parse(resultData)), GameId);

    public void OnNonConsumable(string dataStr)
    {
        var answer = KitMessage.Parse(dataStr);
        if (answer.Status == PayStatus.SubscriptionFound) ExtendIfRunning(Latest(answer), GameId);
        else ReportErrorCodes(answer["message"]);
    }

    public void OnRequestCrossAppResponse(string dataStr)
    {
        var answer = KitMessage.Parse(dataStr);
        var latest = Latest(answer);
        // The order matters, because ExtendIfRunning changes the state: it must run only for a
        // matching status. If it returns false, since the entry has expired or is not newer,
        // neither the link nor the notice follows.
        if (answer.Status != PayStatus.SharedSubscriptionFound || !ExtendIfRunning(latest, latest["gameid"])) return;

        SetSubscriptLinkId(answer["linkId"]);
        // The notice is for a subscription sold by another game, and the stored flag limits it to
        // one showing.
        if (latest["gameid"] == GameId || toldOfSharing.IsSet) return;
        Alert(Texts.Get(TextId.SubscriptionShared, KitSettings.PartnerGameName));
        toldOfSharing.IsSet = true;
    }

    public void SetSubscriptLinkId(string id) => linkId.Value = id;

    public void OpenGetRewardPanel(bool isFirstBuy) =>
        Panels.ShowUIWithInputData(GameState.SubscriptionGetRewardPanel, UIGroup.SECOND, isFirstBuy);

    public DateTime ConvertLongToDateTime(long milliseconds) => CurrencyVerificationManager.Instance.ConvertLongToDateTime(milliseconds);

    /// <summary>
    /// Picks the entry that expires last: of 100 and 300 it returns the one with 300. An empty list
    /// yields the default entry.
    /// </summary>
    private static KitMessage Latest(KitMessage answer) => answer.Results.DefaultIfEmpty().MaxBy(entry => entry.Number("expires"));

    /// <summary>The store writes its code before a "_", the verification server before a "&amp;".</summary>
    private static void ReportErrorCodes(string message)
    {
        foreach (var (separator, type) in new[] { ('_', 7), ('&', 8) })
        {
            // A code counts only if the separator is present and the part before it is a whole
            // number. "12_x" reports "12" with type 7 and "12&x" reports it with type 8; "12"
            // alone or "x_12" reports nothing.
            if (message.Split(separator) is [var first, _, ..] && int.TryParse(first, CultureInfo.InvariantCulture, out _))
                ReportError(first, type);
        }
    }

    /// <summary>
    /// The "is var" pattern always matches and merely names the date, so that it is converted once
    /// for both the check and Extend.
    /// </summary>
    private bool ExtendIfRunning(KitMessage entry, string gameId) =>
        ConvertLongToDateTime(entry.Number("expires")) is var expires && expires > TimeManager.Now && Extend(expires, gameId);

    private bool Extend(DateTime expires, string gameId, bool isFirst = false)
    {
        // The stored end is one second past the expiry, so a repeated answer stops here: an expiry
        // of 10:00:00 is stored as 10:00:01, and 10:00:00 is not later. No signal is raised a
        // second time.
        if (expires <= SubscriptCardEndTimeStamp) return false;
        end.Set(expires.AddSeconds(1));
        sellingGame.Value = gameId;
        Bought.Raise();
        StateChanged.Raise(isFirst);
        PlayerData.SetIsResetLevelDataByVip(false);
        return true;
    }
}
