namespace Brenvale.Engine;

/// <summary>A template's wish: when a control reports something, call this method of that component.</summary>
public sealed record Binding(Component Target, string Method, object? Argument = null)
{
    public void Run(object? value)
    {
        if (Target == null || Target.Call(Method, Argument ?? value)) return;
        Log.Warning($"{Target} has no method {Method} for its control.");
    }
}
