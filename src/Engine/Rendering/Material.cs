using System.Numerics;

namespace Brenvale.Engine;

/// <summary>How a surface looks: a shader by name, with its colours, numbers and textures by property name.</summary>
public sealed class Material(string shader) : EngineObject
{
    private readonly Dictionary<string, object> values = [];

    public Material(Material original)
        : this(original.Shader)
    {
        Name = original.Name;
        foreach (var (key, value) in original.values) values[key] = value;
    }

    public string Shader { get; set; } = shader;

    public IReadOnlyDictionary<string, object> Values => values;

    public Color Color
    {
        get => Get("_Color", Color.White);
        set => Set("_Color", value);
    }

    public Texture? MainTexture
    {
        get => Get<Texture?>("_MainTex", null);
        set => Set("_MainTex", value);
    }

    public bool Has(string property) => values.ContainsKey(property);

    public T Get<T>(string property, T fallback) => values.TryGetValue(property, out var value) && value is T typed ? typed : fallback;

    public void Set(string property, object? value)
    {
        if (value is null) values.Remove(property);
        else values[property] = value;
    }

    /// <summary>Moves a texture over the surface: x and y offset, in parts of the texture.</summary>
    public void SetOffset(string property, Vector2 offset) => Set(property + "_Offset", offset);

    public void SetScale(string property, Vector2 scale) => Set(property + "_Scale", scale);

    public void Destroy() => IsDestroyed = true;
}
