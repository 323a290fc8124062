using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Takes the platform's answer about the notch, on whatever thread it comes.</summary>
internal sealed class NotchJavaCallback(Action<string> take)
{
    private readonly MainThread mainThread = App.Current.Get<MainThread>();

    /// <summary>Called by the platform.</summary>
    /// <param name="result">"1" for a screen with a notch.</param>
    /// <param name="notchRectsInfo">Its place, which the panels don't need.</param>
    public void onResult(string result, string notchRectsInfo) => mainThread.Post(() => take(result));
}
