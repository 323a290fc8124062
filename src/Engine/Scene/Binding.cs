namespace Brenvale.Engine;

/// <summary>Binds a control's signal to a component's method, as a template declares.</summary>
public sealed record Binding(Component Target, string Method, object? Argument = null)
{
    public void Run(object? value)
    {
        if (Target == null || Target.Call(Method, Argument ?? value)) return;
        Log.Warning($"{Target} has no method {Method} for its control.");
    }
}
