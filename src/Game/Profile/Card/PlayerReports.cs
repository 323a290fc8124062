/*
 * Sends a report about a player after checking the waiting time and asking for confirmation. Ask
 * compares the stored time of the account's last report with now, and the dialog's yes calls Send.
 * The new time is stored only on an OK reply, just before the caller's callback, so a cancelled or
 * failed report starts no wait.
 */
using Brenvale.Protocol;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Reports a player, at most once in ten minutes.</summary>
public static class PlayerReports
{
    private const string LastReport = "lastReportPlayerTimeKey";
    private static readonly TimeSpan Interval = TimeSpan.FromMinutes(10);

    /// <summary>Asks the player first; <paramref name="onReported"/> runs when the server has taken the report.</summary>
    public static void Ask(string userId, ReportType place, Action? onReported = null)
    {
        if (userId == "" || place == ReportType.None) return;

        var last = UserDataManager.Instance.GetDataTime(LastReport, DateTime.MinValue, KeyStore.Account) ?? DateTime.MinValue;
        var wait = Interval - (TimeManager.Now - last);
        // A report 4 minutes ago leaves 6 to wait. With no stored time the wait is far below zero.
        // A stored time that lies in the future gives more than ten minutes, and the upper bound
        // lets that through instead of blocking until the clock catches up.
        if (wait > TimeSpan.Zero && wait <= Interval)
        {
            Tell(Texts.Get(TextId.ReportMustWait, wait.Minutes, wait.Seconds));
            return;
        }

        Panels.ShowDialog(new(Texts.Get(TextId.ReportQuestion))
        {
            IsQuestion = true,
            YesText = Texts.Get(TextId.Ok),
            NoText = Texts.Get(TextId.Cancel),
            OnYes = () => Send(new(userId, (int)place), onReported),
        });
    }

    private static void Send(ReportPlayerReq report, Action? onReported) =>
        NetWorkManager.Instance.Send(NetMessageId.GAME_REPORT_PLAYER, report, reply =>
        {
            if (!reply.IsOk)
            {
                RequestDialogs.AskToRetry(TextId.NoNetwork, reply.SendAgain);
                return;
            }

            UserDataManager.Instance.SetDataTime(LastReport, TimeManager.Now, KeyStore.Account);
            Toast(TextId.ReportThanks);
            onReported?.Invoke();
        }, new() { AlertOnFailure = false });
}
