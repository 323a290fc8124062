namespace Brenvale.Engine;

/// <summary>Keeps the listeners of a signal, in the order in which they came. One that is added twice is called twice.</summary>
public abstract class SignalBase<TListener> : SignalBase
    where TListener : Delegate
{
    public override bool HasListeners => Listeners is not null || Bindings.Length > 0;

    protected TListener? Listeners { get; private set; }

    public void Add(TListener listener) => Listeners = (TListener)Delegate.Combine(Listeners, listener);

    public void Remove(TListener listener) => Listeners = (TListener?)Delegate.Remove(Listeners, listener);
}
