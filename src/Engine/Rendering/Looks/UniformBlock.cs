using System.Numerics;

namespace Brenvale.Engine;

/// <summary>A material's uniform values in the order of its shader.</summary>
internal sealed class UniformBlock
{
    /// <summary>The scale and the offset of a texture's coordinates. What a camera drew stands upside down.</summary>
    private static readonly Vector4 AsStored = new(1, 1, 0, 0), UpsideDown = new(1, -1, 0, 1);

    private Vector4[] values = [];
    private Texture?[] textures = [];
    private int version = -1;
    private int ownVersion = -1;
    private ShaderValues? own;

    public ShaderSource? Source { get; private set; }

    /// <summary>Is transparent, by its shader or because it was faded.</summary>
    public bool IsBlended { get; private set; }

    public DrawState State { get; private set; }

    /// <summary>Rebuilds the values if the material or its overrides have changed.</summary>
    public void Refresh(Shaders shaders, Material material, ShaderValues? over, bool isSolid)
    {
        if (version == material.Version && ReferenceEquals(own, over) && ownVersion == (over?.Version ?? 0)) return;
        (version, own, ownVersion) = (material.Version, over, over?.Version ?? 0);

        var source = Source = shaders.FindOrPlain(material.Shader, isSolid);
        if (values.Length != source.ValueCount) values = new Vector4[source.ValueCount];
        if (textures.Length != source.TextureCount) textures = new Texture?[source.TextureCount];

        foreach (var property in source.Properties)
        {
            if (property.IsTexture) textures[property.Slot] = over?.Get(property.Name, null) ?? material.Get(property.Name, null);
            else values[property.Slot] = ReadNumbers(property, material, over);
        }

        var isFaded = ReadNumbers(ShaderProperty.Color, material, over).W < 1;
        IsBlended = source.IsBlended || isFaded;
        State = DrawState.TestDepth
            | (IsBlended ? DrawState.Blend : 0)
            | (source.IsBlended ? 0 : DrawState.WriteDepth)
            | (source.IsTwoSided ? 0 : DrawState.OneSided);
    }

    /// <summary>Uploads all values to the current program; a sprite supplies its own main texture.</summary>
    public void Apply(GpuStore gpu, GpuProgram program, Texture? main = null)
    {
        foreach (var property in Source!.Properties)
        {
            if (!property.IsTexture) continue;
            var texture = property.Name == ShaderProperty.MainTexture ? main ?? textures[property.Slot] : textures[property.Slot];
            gpu.Device.UseTexture(property.Slot, gpu.Find(texture));
            values[property.Placement] = texture is RenderTexture ? UpsideDown : AsStored;
        }

        gpu.Device.SetValues(program.Look, values);
    }

    /// <summary>Adds the look to a hash; false when its shader moves with time or it has a texture, whose pixels may change.</summary>
    public bool TryAddTo(ref HashCode key)
    {
        key.Add(Source);
        foreach (var property in Source!.Properties)
        {
            if (!property.IsTexture) key.Add(values[property.Slot]);
            else if (textures[property.Slot] is not null) return false;
        }

        return !Source.IsAnimated;
    }

    private static Vector4 ReadNumbers(ShaderProperty property, Material material, ShaderValues? over) =>
        over?.Get(property.Name, material.Get(property.Name, property.Default)) ?? material.Get(property.Name, property.Default);
}
