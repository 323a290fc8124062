namespace Brenvale.Game.Kits;

/// <summary>Takes the anti-addiction kit's answers, on whatever thread they come.</summary>
internal sealed class AntiAddictionCallback(Action<int, string> take)
{
    private readonly PELLIXThreadDispatcher mainThread = PELLIXThreadDispatcher.Instance;

    /// <summary>Called by the kit.</summary>
    public void onAntiAddictionResult(int code, string message) => mainThread.Queue(() => take(code, message));
}
