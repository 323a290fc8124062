/*
 * Draws submeshes and leaves out program, camera and look changes that the previous draw already
 * made. Begin stores camera and lights, and each Draw then selects a program through Use, applies
 * the look if it is another one, and sends the object's place. What was last set is remembered
 * here, so Forget must follow any drawing by others.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>Draws parts of models under one camera and one set of lights at a time.</summary>
internal sealed class SolidPainter(GpuStore gpu)
{
    private readonly IGraphicsDevice device = gpu.Device;
    private readonly Vector4[] camera = new Vector4[4];
    private readonly Vector4[] frame = new Vector4[LightRig.Size];
    private readonly Vector4[] place = new Vector4[6];
    /// <summary>
    /// Counts the calls of Begin. Each program notes the count it last received, so camera and
    /// lights are sent to it once per Begin.
    /// </summary>
    private int frameVersion;
    private GpuProgram? program;
    private UniformBlock? look;

    /// <summary>Everything from now on is seen like this.</summary>
    public void Begin(in Matrix4x4 toClip, ReadOnlySpan<Vector4> lights)
    {
        GpuSpace.WriteMatrix(toClip, camera);
        lights.CopyTo(frame);
        frameVersion++;
        Forget();
    }

    /// <summary>To be called after others have drawn: the GPU no longer has our program and textures.</summary>
    public void Forget() => (program, look) = (null, null);

    /// <summary>
    /// A shader given as "only" replaces the look's own, and the look's values are then not
    /// applied.
    /// </summary>
    public void Draw(in SolidDraw draw, ShaderSource? only = null)
    {
        if (draw.Renderer.Mesh is not { } mesh || gpu.Find(mesh) is not { } id) return;
        var bones = draw.Renderer.BonePlaces;
        Use(gpu.Find(only ?? draw.Look.Source!, bones.IsEmpty ? VertexKind.Solid : VertexKind.Bones));
        if (!ReferenceEquals(look, draw.Look) && only is null)
        {
            look = draw.Look;
            look.Apply(gpu, program!);
        }

        var isMirrored = WritePlace(draw);
        device.SetValues(program!.Object, place);
        if (!bones.IsEmpty) device.SetValues(program.Bones, bones);
        device.UseState(StateOf(draw) | (isMirrored ? DrawState.Mirrored : 0));
        var part = mesh.Parts[draw.Part];
        gpu.Draw(id, part.FirstIndex, part.IndexCount);
    }

    private static DrawState StateOf(in SolidDraw draw) => draw.Look.State | (draw.Alpha < 1 ? DrawState.Blend : 0);

    private bool WritePlace(in SolidDraw draw)
    {
        var toWorld = draw.Renderer.Owner.ToWorld;
        GpuSpace.WriteRows(toWorld, place);
        var isMirrored = GpuSpace.WriteNormalRows(toWorld, place.AsSpan(3));
        // The normals start at row 3; the last places of rows 3 and 4 carry opacity and the shadow
        // switch.
        place[3].W = draw.Alpha;
        place[4].W = draw.Renderer.TakesShadows ? 1 : 0;
        return isMirrored;
    }

    private void Use(GpuProgram next)
    {
        if (ReferenceEquals(program, next)) return;
        program = next;
        // The look was applied to the previous program, so even the same one has to be applied
        // again.
        look = null;
        device.UseProgram(next.Id);
        if (next.FrameVersion == frameVersion) return;
        next.FrameVersion = frameVersion;
        device.SetValues(next.Camera, camera);
        device.SetValues(next.Frame, frame);
    }
}
