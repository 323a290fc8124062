namespace Brenvale.Engine;

/// <summary>What all signals share: the bindings that came with the template.</summary>
public abstract class SignalBase
{
    /// <summary>True when anybody would hear it.</summary>
    public abstract bool HasListeners { get; }

    internal Binding[] Bindings { get; set; } = [];

    /// <summary>Binds a method by name, as templates do.</summary>
    public void Bind(Component target, string method, object? argument = null) =>
        Bindings = [.. Bindings, new Binding(target, method, argument)];

    protected void RunBindings(object? value)
    {
        foreach (var binding in Bindings) binding.Run(value);
    }
}
