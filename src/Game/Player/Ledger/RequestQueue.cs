namespace Brenvale.Game.Player;

/// <summary>Sends changes of goods one after another: replies that overtook each other would leave an old count standing.</summary>
internal sealed class RequestQueue
{
    private readonly Queue<Action<Action>> waiting = [];
    private bool isBusy;

    /// <param name="send">Given the action to call when its reply has come.</param>
    public void Enqueue(Action<Action> send)
    {
        waiting.Enqueue(send);
        if (!isBusy) SendNext();
    }

    private void SendNext()
    {
        isBusy = waiting.TryDequeue(out var send);
        send?.Invoke(SendNext);
    }
}
