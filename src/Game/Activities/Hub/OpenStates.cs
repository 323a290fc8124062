/*
 * Sends the open-state request and spreads the reply. Each record is stored by its kind, then
 * passed to the local open state, the round rewards, the goods totals and finally the receivers of
 * that kind. Once the records are in, the earliest change time becomes the deadline behind
 * IsOutdated, and the home entrances are told.
 */
using System.Text.Json;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Fetches the activities' open states, keeps the latest record of each and hands it to its receivers.</summary>
internal sealed class OpenStates
{
    /// <summary>
    /// Start and end times below this become 0: 999,999,999 is dropped, 1,000,000,000 stays.
    /// </summary>
    private const long FirstTenDigitTime = 1_000_000_000;

    private readonly AccountLocal<Dictionary<ActivityOpenStateType, OverAllActivityOpenStateRetDataConfig>> records = new(() => []);
    private readonly AccountLocal<Deadline?> nextChange = new();
    /// <summary>
    /// A count and not a flag, because requests may overlap: with two under way, the first answer
    /// still leaves IsRequesting true.
    /// </summary>
    private int requests;

    public bool IsRequesting => requests > 0;

    public bool IsOutdated => nextChange.Value is { IsOver: true };

    private static List<IOpenStateReceiver> Receivers => ActivityManagers.All<IOpenStateReceiver>();

    public OverAllActivityOpenStateRetDataConfig? Of(ActivityOpenStateType type) => records.Value.GetValueOrDefault(type);

    public void Request(bool isShowLoading, Action<RemoteCallBackState> onDone)
    {
        var request = OpenStateRequest.Build(Receivers);
        requests++;
        NetWorkManager.Instance.Send<List<JsonElement>>(NetMessageId.ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, request, reply =>
        {
            requests--;
            // After a failure the old records and deadline stay, so IsOutdated remains true and
            // the hub can ask again. The caller hears of the outcome either way.
            if (reply.IsOk) Apply(reply.Data);
            onDone(reply.State);
        }, SendOptions.Silent with { ShowLoading = isShowLoading, InTurn = true });
    }

    /// <summary>Each record is read by itself, so that an unreadable one loses only its activity.</summary>
    public void Apply(IEnumerable<JsonElement> reply)
    {
        var receivers = Receivers;
        foreach (var json in reply) ActivityManagers.Guard("record", () => Apply(json, receivers));
        // Looks at all kept records, including those that this reply did not mention. The cast to
        // a nullable makes Min return null instead of throwing when none has a change time; times
        // of 500, 0 and 300 give 300.
        var changeTime = records.Value.Values.Where(record => record.changeTime > 0).Min(record => (long?)record.changeTime);
        nextChange.Value = changeTime is { } time ? Deadline.AtTimestamp(time) : null;
        GiftManager.Instance.IsLoadDataFromServer = true;
        HomeEntrances.Instance.Changed.Raise();
    }

    private void Apply(JsonElement json, List<IOpenStateReceiver> receivers)
    {
        if (json.Deserialize<OverAllActivityOpenStateRetDataConfig>(WireJson.Options) is not { } record) return;

        if (record.startTime < FirstTenDigitTime) record.startTime = 0;
        if (record.endTime < FirstTenDigitTime) record.endTime = 0;
        var type = (ActivityOpenStateType)record.activityType;
        records.Value[type] = record;
        OverallActivityManager.Instance.SetActivityLocalOpenState(type, record.activityId, record.openState);
        RoundRewards.Keep(record);
        var concerned = receivers.FindAll(receiver => receiver.OpenStateType == type);
        var scenes = concerned.Select(receiver => receiver.PayoutScenes).FirstOrDefault(each => each is not null);
        // Must come before the receivers run, since they are promised that the goods of a paid
        // round are already there.
        GoodsTotals.Adopt(record.changeItemList, scenes);
        concerned.ForEach(receiver => receiver.ApplyOpenState(record));
    }
}
