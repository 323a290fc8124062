namespace Brenvale.Engine;

/// <summary>How a surface looks: a shader by name, with its colours, numbers and textures by property name.</summary>
public sealed class Material : ShaderValues
{
    private string shader;

    public Material(string shader) => this.shader = shader;

    public Material(Material original)
        : this(original.Shader)
    {
        Name = original.Name;
        CopyFrom(original);
    }

    public string Shader
    {
        get => shader;
        set
        {
            shader = value;
            Version++;
        }
    }

    /// <summary>The values as its shader takes them, put together when it is first drawn and after changes.</summary>
    internal UniformBlock Block { get; } = new();

    /// <summary>True for what was set and for all that the shader knows.</summary>
    public override bool Has(string property) => base.Has(property) || App.Current.Get<Shaders>().Find(shader)?.Has(property) == true;
}
