using System.Numerics;

namespace Brenvale.Engine;

/// <summary>A material's uniform values in the order of its shader.</summary>
internal sealed class UniformBlock
{
    private Vector4[] values = [];
    private Texture?[] textures = [];
    private Vector4[] placements = [];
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
        if (textures.Length != source.TextureCount)
        {
            textures = new Texture?[source.TextureCount];
            placements = new Vector4[source.TextureCount];
        }

        foreach (var property in source.Properties)
        {
            if (property.IsTexture) ReadTexture(property, material, over);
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
            values[property.Placement] = PlacementOf(property, texture);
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

    private void ReadTexture(ShaderProperty property, Material material, ShaderValues? over)
    {
        textures[property.Slot] = over?.Get(property.Name, null) ?? material.Get(property.Name, null);
        placements[property.Slot] = material.GetPlacement(property);
    }

    // Offsets count upward, textures downward; what a camera drew stands upside down.
    private Vector4 PlacementOf(ShaderProperty property, Texture? texture)
    {
        var placement = placements[property.Slot];
        var (scale, offset) = (placement.Y, placement.W);
        return texture is RenderTexture
            ? placement with { Y = -scale, W = scale + offset }
            : placement with { W = 1 - scale - offset };
    }
}
