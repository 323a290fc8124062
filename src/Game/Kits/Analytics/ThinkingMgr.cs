using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Tracks what happens in the game, once the player has agreed.</summary>
public sealed partial class ThinkingMgr : InnerSingleton<ThinkingMgr>
{
    /// <summary>Until this is true, nothing is tracked.</summary>
    public static bool IsEnable => Events.IsOpen;

    private static EventLog Events => App.Current.Get<EventLog>();

    public bool IsAllowedUseThinkingData() => true;

    public void Dispatch(ThinkingEventKey eventKey, int number) => Track(eventKey, ("number", number));

    public void Dispatch(ThinkingEventKey eventKey, int type, int number) => Track(eventKey, ("type", type), ("number", number));

    public void Dispatch(ThinkingEventKey eventKey, int type, int number, string varStr) =>
        Track(eventKey, ("type", type), ("number", number), ("varStr", varStr));

    public void Dispatch(ThinkingEventKey eventKey, int type, int number, float f_number) =>
        Track(eventKey, ("type", type), ("number", number), ("f_number", f_number));

    public void DispatchPurchase(ThinkingEventKey eventKey, int type, int number, float f_number) =>
        Dispatch(eventKey, type, number, f_number);

    public void Dispatch(ThinkingEventKey eventKey, int type, int state, int number) =>
        Track(eventKey, ("type", type), ("state", state), ("number", number));

    public void Dispatch(ThinkingEventKey eventKey, int type, int state, int number, float f_number) =>
        Track(eventKey, ("type", type), ("state", state), ("number", number), ("f_number", f_number));

    public void Dispatch(ThinkingEventKey eventKey, int type, int state, int number, int mode) =>
        Track(eventKey, ("type", type), ("state", state), ("number", number), ("mode", mode));

    public void Dispatch(ThinkingEventKey eventKey, int type, int state, int mode, int number, float f_number) =>
        Track(eventKey, ("type", type), ("state", state), ("mode", mode), ("number", number), ("f_number", f_number));

    public void Dispatch(ThinkingEventKey eventKey, int type, int number, int state, int mode, float f_time, int gradeLevel) =>
        Track(eventKey, ("type", type), ("state", state), ("mode", mode), ("number", number), ("level", gradeLevel), ("time", f_time));

    public void Dispatch(ThinkingEventKey eventKey, int type, int model, int level, int state, int number) =>
        Track(eventKey, ("type", type), ("model", model), ("level", level), ("state", state), ("number", number));

    public void Dispatch(ThinkingEventKey eventKey, string level_name, int type, int number) =>
        Track(eventKey, ("level_name", level_name), ("type", type), ("number", number));

    public void Dispatch(ThinkingEventKey eventKey, string level_name, int type, int number, int state) =>
        Track(eventKey, ("level_name", level_name), ("type", type), ("state", state), ("number", number));

    public void Dispatch(ThinkingEventKey eventKey, string level_name, int type, int number, int state, int mode, float f_number) => Track(
        eventKey,
        ("level_name", level_name),
        ("type", type),
        ("state", state),
        ("mode", mode),
        ("number", number),
        ("f_number", f_number));

    /// <summary>Tracks an event that has no key.</summary>
    public void Dispatch(string eventKey, Dictionary<string, object>? data) =>
        Track(eventKey, [.. (data ?? []).Select(pair => (pair.Key, pair.Value))]);

    /// <summary>Sets a user property.</summary>
    public void DispatchUserProperties(ThinkingPropertyKey propertyKey, object dataVal)
    {
        if (!IsEnable) return;
        var value = Convert.ToString(dataVal, CultureInfo.InvariantCulture);
        Log.Info($"<color=green>[ThinkingMgr] DispatchUserProperties Send ---->  key ={propertyKey}, val = {value} </color>");
        Events.Write("player", $"{propertyKey}={value}");
    }

    protected override void InitSingleton() => Log.Info("<color=green>[ThinkingMgr] InitSingleton ----> </color>");

    private static void Track(ThinkingEventKey eventKey, params ReadOnlySpan<(string Name, object Value)> values)
    {
        if (IsEnable) Track(eventKey.ToString(), values);
    }

    private static void Track(string eventName, ReadOnlySpan<(string Name, object Value)> values)
    {
        if (!IsEnable) return;
        var text = eventName;
        foreach (var (name, value) in values) text += string.Create(CultureInfo.InvariantCulture, $" {name}={value}");
        Log.Info($"<color=green>[ThinkingMgr]Send ---->  key ={text}</color>");
        Events.Write("event", text);
    }
}
