using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>
/// The scene as its main light sees it. It is drawn again only when something in it moved: a still scene costs nothing.
/// </summary>
internal sealed class ShadowMap(GpuStore gpu, SolidPainter painter, Shaders shaders)
{
    private const float Margin = 1.04f;
    private readonly LightRig noLights = new();
    private uint target;
    private uint texture;
    private int size;
    private int drawnKey;
    private float width;
    private Matrix4x4 toMap;

    /// <summary>Brings the map up to date and tells the lights of it.</summary>
    public void Update(Light light, ReadOnlySpan<Caster> casters, LightRig rig)
    {
        if (casters.IsEmpty) return;
        MakeTarget(Quality.Current.ShadowSize);
        var key = KeyOf(light, casters);
        if (key != drawnKey)
        {
            drawnKey = key;
            toMap = Fit(light.Owner.Rotation, casters);
            DrawMap(casters);
        }

        rig.SetShadow(toMap, light.ShadowStrength, 1f / size, width / size);
        gpu.Device.UseTexture(GpuProgram.ShadowSlot, texture);
    }

    private static int KeyOf(Light light, ReadOnlySpan<Caster> casters)
    {
        var key = new HashCode();
        key.Add(light.Owner.Rotation);
        foreach (ref readonly var caster in casters)
        {
            key.Add(caster.IsSeen);
            key.Add(caster.Draw.Renderer.Mesh!.Id);
            var place = caster.Draw.Renderer.Owner.ToWorld;
            key.AddBytes(MemoryMarshal.AsBytes(new ReadOnlySpan<Matrix4x4>(ref place)));
            if (caster.Draw.Renderer is SkinnedMeshRenderer) key.Add(App.Current.Clock.Frame);
        }

        return key.ToHashCode();
    }

    private void MakeTarget(int wanted)
    {
        if (size == wanted) return;
        if (size > 0) gpu.Discard(GpuKind.Target, target);
        size = wanted;
        drawnKey = 0;
        (target, texture) = gpu.Device.CreateDepthTarget(size);
    }

    // The map covers what the camera sees, and is deep enough for all that may throw a shadow on it. Its place and size change
    // in whole steps, so that edges stand still while something moves.
    private Matrix4x4 Fit(Quaternion rotation, ReadOnlySpan<Caster> casters)
    {
        var toLight = Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(rotation));
        Box3? seen = null;
        Box3? all = null;
        foreach (ref readonly var caster in casters)
        {
            var box = caster.Bounds.Transform(toLight);
            all = all?.Join(box) ?? box;
            if (caster.IsSeen) seen = seen?.Join(box) ?? box;
        }

        var (area, depth) = (seen ?? all!.Value, all!.Value);
        width = Math.Max(Math.Max(area.Size.X, area.Size.Y), 0.01f) * Margin;
        var step = MathF.Pow(2, MathF.Floor(MathF.Log2(width))) / 4;
        width = MathF.Ceiling(width / step) * step;
        var pixel = width / size;
        var (x, y) = (MathF.Round(area.Centre.X / pixel) * pixel, MathF.Round(area.Centre.Y / pixel) * pixel);
        var (near, far) = (depth.Min.Z - width * 0.01f, depth.Max.Z + width * 0.01f);
        return toLight
            * Matrix4x4.CreateTranslation(-x, -y, -near)
            * Matrix4x4.CreateScale(2 / width, 2 / width, 2 / (far - near))
            * Matrix4x4.CreateTranslation(0, 0, -1);
    }

    private void DrawMap(ReadOnlySpan<Caster> casters)
    {
        gpu.Device.UseTarget(target, new PixelBox(0, 0, size, size));
        gpu.Device.Clear(null);
        painter.Begin(toMap, noLights.Values);
        var shade = shaders.Find("Hidden/Shadow")!;
        foreach (ref readonly var caster in casters) painter.Draw(caster.Draw, only: shade);
    }
}
