namespace Brenvale.Engine;

/// <summary>One service of the running application (tweens, audio, pointer events...), made on first use, ended with it.</summary>
public abstract class AppPart : IDisposable
{
    protected App App { get; private set; } = null!;

    public void Dispose()
    {
        OnStop();
        GC.SuppressFinalize(this);
    }

    internal void Start(App app)
    {
        App = app;
        OnStart();
    }

    /// <summary>Registers the per-frame work: call <see cref="App.Each"/> here.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnStop() { }
}
