namespace Brenvale.ContentBuilder.Models.Recipes;

/// <summary>The values that recipes can name inside braces: what a part was given, and the number of a repeated thing.</summary>
internal sealed class Scope(Scope? outer = null)
{
    private readonly Dictionary<string, string> values = [];

    public string? this[string name]
    {
        get => values.GetValueOrDefault(name) ?? outer?[name];
        set => values[name] = value!;
    }
}
