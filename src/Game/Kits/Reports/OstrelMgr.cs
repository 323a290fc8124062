namespace Brenvale.Game.Kits;

/// <summary>Reports to the game's makers: rows about what players do, and milestones to the service that counts installations.</summary>
public sealed partial class OstrelMgr : InnerSingleton<OstrelMgr>
{
    public void Init()
    {
    }

    public bool IsAllowedUseThinkingData() => true;

    public void Log(string message) => U2Utils.DebugLog(message);

    /// <summary>Reports an event under its own name.</summary>
    public void SendAfData(string afKey, string Value) => SendAfData(afKey, new Dictionary<string, string> { [afKey] = Value });

    public void SendAfData(string afmainKey, Dictionary<string, string> dic) => InstallAttribution.Instance.SendEvent(afmainKey, dic);

    /// <summary>Tracks an event without values.</summary>
    public void SendThinkDataInfo(string key) =>
        ThinkingMgr.Instance.Dispatch(key, new Dictionary<string, object> { ["Login_type"] = "", ["action"] = "", ["Userid"] = "" });

    /// <summary>This method and the next two do nothing: their reports are retired.</summary>
    public void SendFireBaseData(string afmainKey, string orderKey, string value)
    {
    }

    public void SendFireBaseDataDic(string afmainKey, Dictionary<string, string> dic)
    {
    }

    public void SendFireBaseAnyDict(string afmainKey, Dictionary<string, object> dic)
    {
    }
}
