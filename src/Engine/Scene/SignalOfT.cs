namespace Brenvale.Engine;

/// <summary>An event of a control that carries a value.</summary>
public sealed class Signal<T> : SignalBase
{
    private Action<T>? listeners;

    public void Add(Action<T> listener) => listeners += listener;

    public void Remove(Action<T> listener) => listeners -= listener;

    public override void Clear() => listeners = null;

    public void Raise(T value)
    {
        if (Bindings.Count > 0) RunBindings(value);
        listeners?.Invoke(value);
    }
}
