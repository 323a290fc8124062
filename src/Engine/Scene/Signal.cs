namespace Brenvale.Engine;

/// <summary>An event of a control, such as a click.</summary>
public sealed class Signal : SignalBase
{
    private Action? listeners;

    public void Add(Action listener) => listeners += listener;

    public void Remove(Action listener) => listeners -= listener;

    public override void Clear() => listeners = null;

    public void Raise()
    {
        RunBindings(null);
        listeners?.Invoke();
    }
}
