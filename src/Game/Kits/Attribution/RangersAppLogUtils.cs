using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Tells the Douyin channel what its players do. On all other channels nothing happens.</summary>
[ObjectName("RangersAppLogUtils")]
public sealed class RangersAppLogUtils : KitBridge<RangersAppLogUtils>
{
    /// <summary>Raised with the advertising id of the device.</summary>
    public Signal<string> OnOaidLoadedResultAction { get; } = new();

    /// <summary>The advertising id has arrived in this run.</summary>
    public bool HadGetOaid { get; private set; }

    protected override string ClassName => "com.vizavodo.cnchannel.channel.analytics.RangersAppLogWrapper";

    public void InitSdk(string appId, string channelName) => Tell("Init", Activity, appId, channelName, true);

    public void EventRegister(string platform) => Tell(nameof(EventRegister), platform);

    public void EventLogin(string method, bool is_success) => Tell(nameof(EventLogin), method, is_success);

    public void EventPurchase(
        string content_type,
        string content_name,
        string content_id,
        int content_num,
        string payment_channel,
        string currency,
        bool is_success,
        int currency_amount) => Tell(
            nameof(EventPurchase),
            content_type,
            content_name,
            content_id,
            content_num,
            payment_channel,
            currency,
            is_success,
            currency_amount);

    public void EventAdButtonClick(string ad_type, string ad_position_type, string ad_position, string jsonStr) =>
        Tell(nameof(EventAdButtonClick), ad_type, ad_position_type, ad_position, jsonStr);

    public void EventAdShow(string ad_type, string ad_position_type, string ad_position, string jsonStr) =>
        Tell(nameof(EventAdShow), ad_type, ad_position_type, ad_position, jsonStr);

    public void EventAdShowEnd(string ad_type, string ad_position_type, string ad_position, string result, string jsonStr) =>
        Tell(nameof(EventAdShowEnd), ad_type, ad_position_type, ad_position, result, jsonStr);

    public void EventLevelUp(int lev, int get_exp, string method, int aflev, string jsonStr) =>
        Tell(nameof(EventLevelUp), lev, get_exp, method, aflev, jsonStr);

    public void EventStartPlay(string ectype_name, string jsonStr) => Tell(nameof(EventStartPlay), ectype_name, jsonStr);

    public void EventEndPlay(string ectype_name, int result, int duration, string jsonStr) =>
        Tell(nameof(EventEndPlay), ectype_name, result, duration, jsonStr);

    public void EventGetCoins(string coin_type, string method, int coin_num, string jsonStr) =>
        Tell(nameof(EventGetCoins), coin_type, method, coin_num, jsonStr);

    public void EventCostCoins(string coin_type, string method, int coin_num, string jsonStr) =>
        Tell(nameof(EventCostCoins), coin_type, method, coin_num, jsonStr);

    public void EventGameInitInfo(int lev, string coin_type, int coin_left, string jsonStr) =>
        Tell(nameof(EventGameInitInfo), lev, coin_type, coin_left, jsonStr);

    public void EventCheckOut(
        string content_type,
        string content_name,
        string content_id,
        int content_num,
        bool is_virtual_currency,
        string virtual_currency,
        string currency,
        bool is_success,
        int currency_amount) => Tell(
            nameof(EventCheckOut),
            content_type,
            content_name,
            content_id,
            content_num,
            is_virtual_currency,
            virtual_currency,
            currency,
            is_success,
            currency_amount);

    public void EventCreateGameRole(string gamerole_id) => Tell(nameof(EventCreateGameRole), gamerole_id);

    public void EventUpdateLevel(int level) => Tell(nameof(EventUpdateLevel), level);

    /// <summary>The kit does not want to know the quest's id.</summary>
    public void EventQuest(string quest_id, string quest_type, string quest_name, int quest_no, bool is_success, string description) =>
        Tell(nameof(EventQuest), quest_type, quest_name, quest_no, is_success, description);

    public void EventCustom(string event_name, string event_json) => Tell(nameof(EventCustom), event_name, event_json);

    public void SetUserUniqueID(string userId) => Tell(nameof(SetUserUniqueID), userId);

    /// <summary>Called by the kit.</summary>
    public void OnOaidLoadedResult(string oaid)
    {
        Log.Info("OnOaidLoadedResult");
        HadGetOaid = true;
        OnOaidLoadedResultAction.Raise(oaid);
    }

    private void Tell(string method, params object?[] arguments)
    {
        if (CNChannelTools.Instance.IsDouyinChannel()) Kit?.Call(method, arguments);
    }
}
