/*
 * Lets a test act as one logged-in player, adding the login's id and token to each request. Send
 * turns a message number into its path and hands over to Post, which passes everything to the
 * owning ServerTest. The remaining methods build on these two for common steps such as adding
 * goods. Nothing is remembered here, so each count is asked of the server anew.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

/// <summary>A logged-in player.</summary>
public sealed class TestPlayer(ServerTest test, LoginData login)
{
    public LoginData Login => login;

    public Task<MessageDataTemplate<object>> Post(string path, object? record = null, string uuid = "") => Post<object>(path, record, uuid);

    public Task<MessageDataTemplate<T>> Post<T>(string path, object? record = null, string uuid = "")
    {
        var headers = new List<(string, string)> { (NetHeaders.UserId, $"{login.UserId}"), (NetHeaders.Token, login.Token) };
        // Without a name the header is left out entirely, so the server cannot take the request
        // for a repeat of an earlier one.
        if (uuid != "") headers.Add((NetHeaders.Uuid, uuid));
        return test.Post<T>(path, record, [.. headers]);
    }

    public Task<MessageDataTemplate<T>> Send<T>(int messageId, object? record = null, string uuid = "") =>
        Post<T>("checkorder/" + NetMessagePaths.Of(messageId), record, uuid);

    public Task<MessageDataTemplate<GoodsSynInitSubData>> Add(int type, int amount, string uuid = "", int costAds = 0) =>
        Send<GoodsSynInitSubData>(
            NetMessageId.PLAYER_GOODS_SYNGOODS,
            new GoodsSynAddSubData { addResourceBodyList = [new() { type = type, addValues = amount }], costAds = costAds },
            uuid);

    public Task<MessageDataTemplate<object>> Spend(int type, int amount) =>
        Post("checkorder/resource/operation?operation=10002", new GoodsSynCostData { costType = type, costNum = amount });

    /// <summary>What the server says that the player owns.</summary>
    public async Task<int> Count(int type)
    {
        var state = await Send<GoodsSynInitSubData>(NetMessageId.PLAYER_GOODS_GOBAL, new GoodsSynSendInitSubData());
        // Goods missing from the server's list count as 0, so a test cannot tell "never owned"
        // from "used up".
        return state.data!.initResourceBodyList.Find(item => item.type == type)?.values ?? 0;
    }

    /// <summary>A count on the player's own profile card.</summary>
    public async Task<int> CountOnCard(AchievementCardType type)
    {
        var request = new OtherPlayerDataRequestKey([], $"{login.UserId}");
        var card = await Post<OtherPlayerDataMsgData>("checkorder/" + OtherPlayerDataRequestKey.Path, request);
        return card.data!.cardList.Find(count => count!.type == type)!.curNum;
    }

    /// <summary>Today's finished models, of which the daily task counts up to five.</summary>
    public async Task<int> FinishedModels()
    {
        var tasks = await Send<TaskListData>(NetMessageId.DAILYTASK_GLOBAL_CONFIG, new DailyTaskConfigReqData([], []));
        // Single throws unless exactly one daily task has taskId 104.
        return tasks.data!.dayTasks.Single(task => task.taskId == 104).num;
    }

    public Task Store(string key, string? value) => Post(AccountPaths.Save, new SaveUpload([new(key, value)]));
}
