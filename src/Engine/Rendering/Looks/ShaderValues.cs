/*
 * Keeps numbers and textures in two dictionaries; floats and colours are widened to Vector4, so a
 * name holds one number whichever overload wrote it. The setters raise Version, which
 * UniformBlock.Refresh compares with the one it last saw before it reads the values again. Getters
 * hand back the caller's fallback for a name that is not set, which lets a renderer's values give
 * way to the material's, and those to the shader's default.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>
/// Colours, numbers and textures by property name, as shaders read them: those of a material, or the few that one renderer
/// sets for itself.
/// </summary>
public class ShaderValues : EngineObject
{
    private readonly Dictionary<string, Vector4> numbers = [];
    private readonly Dictionary<string, Texture> textures = [];

    public Color Color
    {
        get => Get("_Color", Color.White);
        set => Set("_Color", value);
    }

    public Texture? MainTexture
    {
        get => Get("_MainTex", null);
        set => Set("_MainTex", value);
    }

    /// <summary>Is incremented by every change.</summary>
    internal int Version { get; private protected set; }

    public virtual bool Has(string property) => numbers.ContainsKey(property) || textures.ContainsKey(property);

    public float Get(string property, float fallback) => numbers.TryGetValue(property, out var value) ? value.X : fallback;

    public Vector4 Get(string property, Vector4 fallback) => numbers.GetValueOrDefault(property, fallback);

    public Color Get(string property, Color fallback)
    {
        var value = numbers.GetValueOrDefault(property, fallback.ToVector());
        return new Color(value.X, value.Y, value.Z, value.W);
    }

    public Texture? Get(string property, Texture? fallback) => textures.GetValueOrDefault(property).OrNone() ?? fallback;

    /// <summary>
    /// Fills all four components, so that 0.5 reads back as 0.5 through X.
    /// </summary>
    public void Set(string property, float value) => Set(property, new Vector4(value));

    public void Set(string property, Color value) => Set(property, value.ToVector());

    public void Set(string property, Vector4 value)
    {
        // An equal value leaves Version alone and spares a rebuild.
        if (numbers.TryGetValue(property, out var old) && old == value) return;
        numbers[property] = value;
        Version++;
    }

    /// <summary>Null takes the texture away.</summary>
    public void Set(string property, Texture? value)
    {
        if (value is null) textures.Remove(property);
        else textures[property] = value;
        Version++;
    }

    /// <summary>
    /// Names that the original lacks stay. Version does not move; Material calls this while
    /// constructing, before its block has read anything.
    /// </summary>
    private protected void CopyFrom(ShaderValues original)
    {
        foreach (var (key, value) in original.numbers) numbers[key] = value;
        foreach (var (key, value) in original.textures) textures[key] = value;
    }
}
