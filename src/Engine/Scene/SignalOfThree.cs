namespace Brenvale.Engine;

/// <summary>An event that carries three values. A method that a template binds to it gets the first.</summary>
public sealed class Signal<T1, T2, T3> : SignalBase<Action<T1, T2, T3>>
{
    public void Raise(T1 a, T2 b, T3 c)
    {
        if (Bindings.Length > 0) RunBindings(a);
        Listeners.Raise(a, b, c);
    }
}
