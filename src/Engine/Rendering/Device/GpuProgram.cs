namespace Brenvale.Engine;

/// <summary>A compiled shader program with the locations of its uniforms.</summary>
internal sealed class GpuProgram
{
    /// <summary>The texture slot of the shadows, after those of the look.</summary>
    public const int ShadowSlot = 7;

    public GpuProgram(IGraphicsDevice device, ShaderSource source, VertexKind kind, int pass)
    {
        var vertex = source.Assemble(Shaders.ReadOwn(kind == VertexKind.Flat ? "Include/FlatVertex" : "Include/SolidVertex")!, kind, pass);
        var fragment = source.Assemble(Shaders.ReadOwn(source.IsSolid ? "Include/Solid" : "Include/Flat")!, kind, pass);
        Id = device.CreateProgram(vertex, fragment);
        if (Id == 0) Log.Error($"The shader {source.Name} does not compile.");

        Camera = device.FindPlace(Id, "uCamera");
        Frame = device.FindPlace(Id, "uFrame");
        Object = device.FindPlace(Id, "uObject");
        Bones = device.FindPlace(Id, "uBones");
        Look = device.FindPlace(Id, "uLook");
        device.UseProgram(Id);
        device.SetSlot(device.FindPlace(Id, "uShadow"), ShadowSlot);
        foreach (var property in source.Properties)
        {
            if (property.IsTexture) device.SetSlot(device.FindPlace(Id, property.Name), property.Slot);
        }
    }

    public uint Id { get; }

    public int Camera { get; }

    public int Frame { get; }

    public int Object { get; }

    public int Bones { get; }

    public int Look { get; }

    /// <summary>The camera and lights whose values the program has, so that each gets them once.</summary>
    public int FrameVersion { get; set; }
}
