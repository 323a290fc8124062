using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>Keeps the cloud save up to date.</summary>
internal sealed partial class ServerSdk
{
    /// <summary>The data of the event that confirms changes.</summary>
    public const string Posted = "post successful!";

    private static readonly TimeSpan gathering = TimeSpan.FromSeconds(0.5);
    private static readonly TimeSpan pauseAfterFailure = TimeSpan.FromSeconds(5);
    private SaveQueue saves = null!;
    private Timer sending = null!;
    private Lockstep lockstep = null!;
    private int isSendingDue;
    private double dueInLockstep = double.PositiveInfinity;

    /// <summary>Damage to this device's files has cost changes that the server never got.</summary>
    public bool HasLostChanges => saves.HasLost;

    /// <summary>
    /// Stores a key in the cloud save, or removes it when there is no value. After code 0 the change can't get lost any more.
    /// </summary>
    public GameDataResponse DoOfflineOperationByKey(string key, string? value)
    {
        var code = session is null ? AccountCode.StaleLogin : Write(session, new SaveChange(key, value));
        if (code == NetWorkErrorCode.OK) SendSoon(gathering);
        return new GameDataResponse { EventId = (int)AccountEvent.GameData, Code = code };
    }

    /// <summary>Removes keys from the cloud save.</summary>
    public GameDataResponse DoOfflineOperationByList(IEnumerable<string> keys)
    {
        var answers = keys.Select(key => DoOfflineOperationByKey(key, null));
        return answers.FirstOrDefault(answer => answer.Code != NetWorkErrorCode.OK) ?? new GameDataResponse();
    }

    /// <summary>Runs an action whose changes of the cloud save must survive a kill all together or not at all.</summary>
    public void SaveTogether(Action change)
    {
        var isNested = saves.IsHolding;
        saves.IsHolding = true;
        try
        {
            change();
        }
        finally
        {
            saves.IsHolding = isNested;
            if (!isNested) WriteHeld();
        }
    }

    /// <summary>Drops changes that the server does not have yet.</summary>
    public void ResetGameData() => Enqueue(() =>
    {
        saves.Clear();
        return Task.CompletedTask;
    });

    /// <summary>Sends the waiting changes without the usual delay; the result is 0 when the server has them all.</summary>
    public Task<int> SendChangesNow()
    {
        WriteHeld();
        var sent = new TaskCompletionSource<int>();
        Enqueue(async () => sent.SetResult(await SendChanges().ConfigureAwait(false)));
        return sent.Task;
    }

    private void StartSaving()
    {
        lockstep = App.Get<Lockstep>();
        saves = new SaveQueue(Path.Combine(App.Files.Data, "cloud-save"), App.Log.Warning);
        sending = new Timer(_ => SendDueChanges());
        App.Each(FramePhase.Arrivals, () =>
        {
            if (App.Clock.RealTime >= dueInLockstep) SendDueChanges();
        });
    }

    private void SendDueChanges()
    {
        (isSendingDue, dueInLockstep) = (0, double.PositiveInfinity);
        Enqueue(SendChangesOrWait);
    }

    private int Write(AccountSession owner, SaveChange change)
    {
        try
        {
            if (saves.Add(owner, change)) return NetWorkErrorCode.OK;
            App.Log.Error($"{change.Key} is too large for the cloud save.");
            return NetWorkErrorCode.INVALID_PARAM;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            App.Log.Error($"The cloud save can't be written: {problem.Message}");
            return NetWorkErrorCode.IO_ERROR;
        }
    }

    private void WriteHeld()
    {
        try
        {
            saves.Flush();
            SendSoon(gathering);
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            App.Log.Error($"The cloud save can't be written: {problem.Message}");
        }
    }

    private void SendSoon(TimeSpan delay)
    {
        if (end.IsCancellationRequested || Interlocked.Exchange(ref isSendingDue, 1) != 0) return;

        // A timer also runs while the game is minimised; in lockstep only the frames may count.
        if (lockstep.IsOn) dueInLockstep = App.Clock.RealTime + delay.TotalSeconds;
        else sending.Change(delay, Timeout.InfiniteTimeSpan);
    }

    private async Task SendChangesOrWait()
    {
        if (await SendChanges().ConfigureAwait(false) != NetWorkErrorCode.OK) SendSoon(pauseAfterFailure);
    }

    /// <summary>Sends every batch under its own login. Anything but 0 says why some of them have to wait.</summary>
    private async Task<int> SendChanges()
    {
        try
        {
            foreach (var batch in saves.Take())
            {
                var upload = new SaveUpload(batch.Changes);
                var reply = await client.Ask<object>(AccountPaths.Save, upload, batch.Session, end.Token).ConfigureAwait(false);
                if (IsPassing(reply.code)) return reply.code;

                saves.Remove(batch);
                OnSettled(batch, reply.code);
            }

            return NetWorkErrorCode.OK;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            App.Log.Error($"The changes of the cloud save can't be read: {problem.Message}");
            return NetWorkErrorCode.IO_ERROR;
        }
    }

    /// <summary>Whether a retry of the same changes can succeed.</summary>
    private static bool IsPassing(int code) =>
        code is AccountClient.NoAnswer or NetWorkErrorCode.SERVER_ERROR or NetWorkErrorCode.SERVER_BUSY or NetWorkErrorCode.DB_ERROR;

    private void OnSettled(SaveBatch batch, int code)
    {
        if (code == NetWorkErrorCode.OK) Tell(AccountEvent.GameData, code, Posted);
        else App.Log.Warning($"{batch.Changes.Count} changes of the cloud save were refused: {code}");
        if (code == AccountCode.SaveTooLarge) Tell(AccountEvent.GameData, code);
        if (code == AccountCode.StaleLogin) EndSession(batch.Session);
    }
}
