/*
 * Turns the platform's JSON answer to a sign-in into either SDKManager's GameCenterId signal or an
 * error event. OnSendFirebaseLoginInfo only posts the text to the main thread; Take and then
 * Report run there, where signals are raised and settings are read and written.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Network;

/// <summary>Takes the outcome of a sign-in that the game has asked for, on whatever thread the platform brings it.</summary>
internal sealed class FirebaseLoginCallback
{
    private const string ReportedErrors = "FirebaseLoginErrorDatas";
    private const int LongestError = 100;
    /// <summary>
    /// Fetched at construction, so the platform's thread needs nothing but this field to hand the
    /// text over.
    /// </summary>
    private readonly MainThread mainThread = App.Current.Get<MainThread>();

    public void OnSendFirebaseLoginInfo(string jsonValue) => mainThread.Post(() => Take(jsonValue));

    private static void Take(string text)
    {
        var answer = Json.ReadMap(text);
        var status = UserDataManager.ToText(answer?.GetValueOrDefault("status"));
        if (status == "1" && answer!.GetValueOrDefault("value") is { } account)
            SDKManager.Instance.GameCenterId.Raise(UserDataManager.ToText(account));
        if (status == "-1" && answer!.GetValueOrDefault("code") is { } error) Report(UserDataManager.ToText(error));
    }

    /// <summary>Errors with a code are reported each time, others once.</summary>
    private static void Report(string error)
    {
        if (!int.TryParse(error, CultureInfo.InvariantCulture, out _))
        {
            // Cut before the comparison, because the stored list holds the cut form; an uncut long
            // text would never match it.
            error = error[..Math.Min(error.Length, LongestError)];
            var device = App.Current.Get<Settings>();
            var known = device.GetText(ReportedErrors);
            if (known.Split('_').Contains(error)) return;
            device.Set(ReportedErrors, known == "" ? error : $"{known}_{error}");
        }

        if (!PlayerDataManager.Instance.IsInitSuccessData) return;
        // An id that isn't a whole number is sent as 0.
        _ = int.TryParse(UserDataManager.Instance.GetUserId(), CultureInfo.InvariantCulture, out var userId);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_error_time, error, 9, userId);
    }
}
