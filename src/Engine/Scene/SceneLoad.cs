namespace Brenvale.Engine;

/// <summary>An asynchronous scene load; routines can wait for it.</summary>
public sealed class SceneLoad(string name, bool isAdditive) : IWaitable
{
    /// <summary>Raised once, when the scene's objects have started.</summary>
    public Signal Done { get; } = new();

    public string Name { get; } = name;

    public bool IsAdditive { get; } = isAdditive;

    public float Progress { get; internal set; }

    public bool IsDone { get; private set; }

    internal void Finish()
    {
        Progress = 1;
        IsDone = true;
        Done.Raise();
    }
}
