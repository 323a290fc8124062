namespace Brenvale.Game.Player;

/// <summary>Sends changes of goods one after another: replies out of order would leave a stale count.</summary>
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
        if (send is null) return;

        var isDone = false;
        try
        {
            send(GoOn);
        }
        catch
        {
            // No reply will come, and the others must not wait for it.
            GoOn();
            throw;
        }

        void GoOn()
        {
            if (isDone) return;

            isDone = true;
            SendNext();
        }
    }
}
