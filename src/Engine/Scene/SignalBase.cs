namespace Brenvale.Engine;

/// <summary>What signals with and without a value share: the bindings that came with the template.</summary>
public abstract class SignalBase
{
    internal List<Binding> Bindings { get; set; } = [];

    /// <summary>Binds a method by name, as templates do.</summary>
    public void Bind(Component target, string method, object? argument = null) => Bindings.Add(new Binding(target, method, argument));

    /// <summary>Drops the listeners that code added; bindings of the template stay.</summary>
    public abstract void Clear();

    /// <summary>Drops everything, bindings of the template too.</summary>
    public void ClearAll()
    {
        Clear();
        Bindings = [];
    }

    protected void RunBindings(object? value)
    {
        for (var i = 0; i < Bindings.Count; i++) Bindings[i].Run(value);
    }
}
