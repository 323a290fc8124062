namespace Brenvale.Engine;

/// <summary>An event that carries two values. A method that a template binds to it gets the first.</summary>
public sealed class Signal<T1, T2> : SignalBase<Action<T1, T2>>
{
    public void Raise(T1 a, T2 b)
    {
        if (Bindings.Length > 0) RunBindings(a);
        Listeners.Raise(a, b);
    }
}
