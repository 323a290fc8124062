using Brenvale.Engine;

namespace Brenvale.Game.Network;

/// <summary>
/// What features say about their requests. A dialog with an answer that a screen waits for stays until the player gives it, whatever
/// other dialogs come in between. Another login drops it, as the screens of the last one have gone.
/// </summary>
internal static class RequestDialogs
{
    private static FailureDialogs Dialogs => CurrencyVerificationManager.Instance.Dialogs;

    private static bool IsOnline => App.Current.Get<Device>().IsOnline;

    private static SceneObject? OpenDialog => UIManager.Instance.GetObjByGameState(GameState.CommonDialog);

    /// <param name="reason">What it says, unless the device has no network: then it says that.</param>
    /// <param name="decline">The text of the button that gives up.</param>
    public static void AskToRetry(int reason, Action retry, Action? giveUp = null, int decline = TextId.Cancel) =>
        Ask(Texts.Get(IsOnline ? reason : TextId.NoNetwork), retry, giveUp, Texts.Get(TextId.Retry), Texts.Get(decline));

    public static void Ask(string question, Action onYes, Action? onNo = null, string yesText = "", string noText = "") =>
        Dialogs.Ask(question, onYes, onNo ?? DoNothing, yesText, noText, onOver: DoNothing);

    /// <summary>Says something in a dialog with one button.</summary>
    public static void Tell(string text, Action? onRead = null, string button = "") =>
        Dialogs.Ask(text, onRead, yesText: button, onOver: DoNothing);

    /// <summary>Tells a failure to its sender and then, unless that has opened a dialog of its own, to the player.</summary>
    public static void TellAfter(Action fail, string text, Action? onRead = null)
    {
        var before = (Dialogs.Count, OpenDialog);
        fail();
        if (onRead is not null || before == (Dialogs.Count, OpenDialog)) Tell(text, onRead);
    }

    /// <summary>Sends now, or when the player tries again with a network.</summary>
    public static void WhenOnline(Action send, Action? giveUp = null)
    {
        if (IsOnline) send();
        else AskToRetry(TextId.NoNetwork, () => WhenOnline(send, giveUp), giveUp);
    }

    private static void DoNothing()
    {
    }
}
