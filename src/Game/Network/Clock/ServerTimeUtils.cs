using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Network;

/// <summary>Asks the server what time it is. Answers are dates of the player's own time zone.</summary>
public static class ServerTimeUtils
{
    private static readonly AppLocal<Action<DateTimeOffset>?> serverTimeCallBack = new();
    private static readonly AppLocal<Action<bool, DateTime>?> realServerTimeCallBack = new();
    private static readonly AppLocal<bool> isRequesting = new();
    private static readonly TimeSpan TimeOut = TimeSpan.FromSeconds(3);

    private static DateTimeOffset DeviceTime => App.Current.Clock.Now;

    /// <summary>Blocks until the server answers, for three seconds at the most; then the device's time is used.</summary>
    public static DateTimeOffset GetServerTimeLocal() =>
        Read(HttpRequestHelper.HttpGetRequest(HttpUrlConfig.TimeURL, TimeOut)) ?? DeviceTime;

    /// <summary>Answers later, with the device's time if the server's is unknown.</summary>
    public static void GetServerTimeLocalAsync(Action<DateTimeOffset> callback)
    {
        serverTimeCallBack.Value += callback;
        Ask(answer => Take(ref serverTimeCallBack.Value)?.Invoke(Read(answer) ?? DeviceTime));
    }

    /// <summary>Answers later; false when the server's time is unknown.</summary>
    public static void GetRealServerTime(Action<bool, DateTime> callback)
    {
        realServerTimeCallBack.Value += callback;
        if (isRequesting.Value) return;

        isRequesting.Value = true;
        Ask(answer =>
        {
            isRequesting.Value = false;
            var time = Read(answer);
            Take(ref realServerTimeCallBack.Value)?.Invoke(time.HasValue, (time ?? DeviceTime).DateTime);
        });
    }

    /// <summary>For callers that go away before the answer comes.</summary>
    public static void RemoveRealServerTime(Action<bool, DateTime> callback) => realServerTimeCallBack.Value -= callback;

    private static void Ask(Action<string> callback) => _ = HttpRequestHelper.HttpGetRequestAsync(HttpUrlConfig.TimeURL, callback);

    private static T? Take<T>(ref T? waiting) where T : class
    {
        var taken = waiting;
        waiting = null;
        return taken;
    }

    /// <summary>A time without a zone is universal time.</summary>
    private static DateTimeOffset? Read(string text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time)
            ? TimeZoneInfo.ConvertTime(time, App.Current.Clock.Zone)
            : null;
}
