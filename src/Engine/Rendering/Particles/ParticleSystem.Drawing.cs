/*
 * Turns the living particles into quads in the effect's own space and measures the box around
 * them. Refresh brings the camera's axes into that space once, and Add builds one quad from them
 * for each particle.
 */
using System.Numerics;

namespace Brenvale.Engine;

/// <summary>How the pictures of an effect are seen: always facing the camera.</summary>
public sealed partial class ParticleSystem
{
    public override Box3 LocalBounds
    {
        get
        {
            if (particles.Count == 0) return default;
            var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            foreach (var particle in particles)
            {
                // The full size is a margin for turning: a square of 20 reaches about 14 from its
                // middle at any angle, unless Growth enlarges it.
                min = Vector3.Min(min, particle.Position - new Vector3(particle.Size));
                max = Vector3.Max(max, particle.Position + new Vector3(particle.Size));
            }

            return Box3.Between(min, max);
        }
    }

    protected override void Refresh(UiMesh mesh, Camera camera)
    {
        mesh.Clear();
        // The object's rotation is applied to the mesh later; undoing it here keeps the quads
        // facing the camera.
        var toOwn = Quaternion.Inverse(Owner.Rotation);
        var right = Vector3.Transform(camera.Owner.Right, toOwn);
        var up = Vector3.Transform(camera.Owner.Up, toOwn);
        foreach (var particle in particles) Add(mesh, particle, right, up);
    }

    private void Add(UiMesh mesh, in Particle particle, Vector3 right, Vector3 up)
    {
        // Picture is -1 when there were no sprites at birth, and the list may have shrunk since.
        var sprite = particle.Picture < 0 || particle.Picture >= Sprites.Count ? Painter.Current.SoftDot : Sprites[particle.Picture];
        if (sprite.OrNone() is null) return;
        mesh.Use(sprite.Texture);

        var progress = particle.Progress;
        var size = particle.Size * (Growth?.At(progress) ?? 1) / 2;
        var (sin, cos) = MathF.SinCos(particle.Angle * Angles.ToRadians);
        // Size is the width: 20 with a sprite of 64 by 32 gives half extents of 10 and 5.
        var (wide, high) = ((right * cos + up * sin) * size, (up * cos - right * sin) * size * (sprite.Size.Y / sprite.Size.X));
        var color = Color.Mix(StartColor, EndColor, progress);
        var middle = particle.Position;
        mesh.AddQuad(
            middle - wide - high, middle - wide + high, middle + wide + high, middle + wide - high,
            sprite.TextureArea, color.WithAlpha(color.A * Fade.At(progress)));
    }
}
