using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>
/// The scene as its main light sees it, blurred so that shadows have soft edges. It is drawn again only when something in it
/// moved: a still scene costs nothing.
/// </summary>
internal sealed class ShadowMap(GpuStore gpu, SolidPainter solids, PicturePainter pictures, Shaders shaders)
{
    private const float Margin = 1.04f;
    private static readonly Color NothingThere = new(1, 1, 0, 0);
    private readonly LightRig noLights = new();
    private readonly Material blur = new("Hidden/Blur");
    private RenderTexture? map;
    private RenderTexture? spare;
    private Matrix4x4 toMap;
    private float pixelSize;

    /// <summary>A hash of what the map shows.</summary>
    public int DrawnKey { get; private set; }

    /// <summary>Brings the map up to date and tells the lights of it.</summary>
    public void Update(Light light, ReadOnlySpan<ShadowCaster> casters, LightRig rig)
    {
        if (casters.IsEmpty) return;
        MakeRoom(Quality.Current.ShadowSize);
        var key = KeyOf(light, casters);
        if (key != DrawnKey)
        {
            toMap = Fit(light.Owner.Rotation, casters);
            DrawMap(casters);

            // A model that is still being read throws no shadow yet.
            DrawnKey = gpu.HasGaps ? 0 : key;
        }

        rig.SetShadow(toMap, light.ShadowStrength, pixelSize);
        gpu.Device.UseTexture(GpuProgram.ShadowSlot, gpu.Find(map));
    }

    private static int KeyOf(Light light, ReadOnlySpan<ShadowCaster> casters)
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

    private void MakeRoom(int size)
    {
        if (map?.Width == size) return;
        map?.Destroy();
        spare?.Destroy();
        map = new RenderTexture(size, size) { Format = TextureFormat.Numbers };
        spare = new RenderTexture(size, size) { Format = TextureFormat.Numbers, HasDepth = false };
        blur.Set("_Pixel", 1f / size);
        DrawnKey = 0;
    }

    // The map covers what the camera sees, and is deep enough for all that may throw a shadow on it. Its place and size change
    // in whole steps, so that edges stand still while something moves.
    private Matrix4x4 Fit(Quaternion rotation, ReadOnlySpan<ShadowCaster> casters)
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
        var width = Math.Max(Math.Max(area.Size.X, area.Size.Y), 0.01f) * Margin;
        var step = MathF.Pow(2, MathF.Floor(MathF.Log2(width))) / 4;
        width = MathF.Ceiling(width / step) * step;
        pixelSize = width / map!.Width;
        var (x, y) = (MathF.Round(area.Centre.X / pixelSize) * pixelSize, MathF.Round(area.Centre.Y / pixelSize) * pixelSize);
        var (near, far) = (depth.Min.Z - width * 0.01f, depth.Max.Z + width * 0.01f);
        return toLight
            * Matrix4x4.CreateTranslation(-x, -y, -near)
            * Matrix4x4.CreateScale(2 / width, 2 / width, 2 / (far - near))
            * Matrix4x4.CreateTranslation(0, 0, -1);
    }

    private void DrawMap(ReadOnlySpan<ShadowCaster> casters)
    {
        pictures.Clear(map!, NothingThere);
        solids.Begin(toMap, noLights.Values);
        var shade = shaders.Find("Hidden/Shadow")!;
        foreach (ref readonly var caster in casters) solids.Draw(caster.Draw, only: shade);
        pictures.Copy(map, spare, blur, 0);
        pictures.Copy(spare, map, blur, 1);
    }
}
