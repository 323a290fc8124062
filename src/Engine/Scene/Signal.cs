namespace Brenvale.Engine;

/// <summary>An event, such as a click. A listener that throws is logged, and the others are still called.</summary>
public sealed class Signal : SignalBase<Action>
{
    public void Raise()
    {
        RunBindings(null);
        Listeners.Raise();
    }
}
