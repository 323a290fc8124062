namespace Brenvale.Engine;

/// <summary>An event that carries a value.</summary>
public sealed class Signal<T> : SignalBase<Action<T>>
{
    public void Raise(T value)
    {
        if (Bindings.Length > 0) RunBindings(value);
        Listeners.Raise(value);
    }
}
