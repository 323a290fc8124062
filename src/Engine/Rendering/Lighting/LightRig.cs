using System.Numerics;

namespace Brenvale.Engine;

/// <summary>The lighting uniforms, in the order of the shaders.</summary>
internal sealed class LightRig
{
    public const int Size = FirstLamp + MostLamps * 2;
    private const int MostLamps = 4;
    private const int FirstLamp = 11;

    // A lamp over the viewer's left shoulder and a bright room: how a model on a card is shown, whatever the hour in the scene.
    private static readonly Vector3 StudioLamp = Vector3.Normalize(new Vector3(-0.45f, 0.75f, -0.6f));
    private static readonly Color StudioColor = new(1, 0.97f, 0.92f);

    private readonly Vector4[] values = new Vector4[Size];

    public ReadOnlySpan<Vector4> Values => values;

    public void Begin(in CameraView view, Ambience around, float seconds)
    {
        var isFlat = around.Mode == AmbientMode.Flat;
        values[0] = new Vector4(view.Eye, seconds);
        values[1] = Linear(around.Sky, around.FogDensity);
        values[2] = Linear(isFlat ? around.Sky : around.Equator, 0);
        values[3] = Linear(isFlat ? around.Sky : around.Ground, 0);
        values[4] = Linear(around.FogColor, 0);
        SetMain(-Vector3.UnitY, Vector3.Zero);
    }

    public void AddStudio() => SetMain(StudioLamp, StrengthOf(StudioColor, 1));

    /// <summary>Adds a light; the first directional one is the main light.</summary>
    public void Add(Light light)
    {
        if (light.Kind == LightKind.Directional && values[6].LengthSquared() == 0) SetMain(light);
        else AddLamp(light);
    }

    public void SetMain(Light? light)
    {
        if (light is not null) SetMain(-light.Owner.Forward, StrengthOf(light.Color, light.Intensity));
    }

    /// <param name="toMap">World to shadow map.</param>
    /// <param name="strength">How dark the shadows are.</param>
    /// <param name="pixelSize">One pixel of the map in the world.</param>
    public void SetShadow(in Matrix4x4 toMap, float strength, float pixelSize)
    {
        GpuSpace.WriteMatrix(toMap, values.AsSpan(7));
        values[2].W = strength;
        values[5].W = pixelSize;
    }

    /// <summary>A further light; those beyond the fourth are left out.</summary>
    public void AddLamp(Light light)
    {
        var count = (int)values[3].W;
        if (count == MostLamps) return;
        var isPoint = light.Kind == LightKind.Point;
        values[3].W = count + 1;
        values[FirstLamp + count * 2] = new Vector4(isPoint ? light.Owner.Position : -light.Owner.Forward, isPoint ? 1 : 0);
        values[FirstLamp + count * 2 + 1] = new Vector4(StrengthOf(light.Color, light.Intensity), 1 / Math.Max(light.Range, 0.001f));
    }

    private static Vector3 StrengthOf(Color color, float intensity) =>
        new Vector3(color.R * color.R, color.G * color.G, color.B * color.B) * intensity;

    private static Vector4 Linear(Color color, float rest) => new(StrengthOf(color, 1), rest);

    private void SetMain(Vector3 towards, Vector3 color)
    {
        values[5] = new Vector4(towards, 0);
        values[6] = new Vector4(color, 0);
    }
}
