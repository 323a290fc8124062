/*
 * Turns the live particles into at most one quad each, in the space of the owning object. Build
 * brings the camera's right and up axes into that space, and Add spans each quad between them so
 * that it faces the camera. SpriteOf and ColorOf pick picture and tint from the particle's
 * progress. Nothing here changes the particle list.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine;

/// <summary>Draws the particles as billboards.</summary>
public sealed partial class ParticleEffect
{
    // A particle that is turned edge-on is shaded darker.
    private const float Shade = 0.35f;

    // A minimum width keeps edge-on particles visible.
    private const float Thickness = 0.14f;

    public override Box3 LocalBounds
    {
        get
        {
            // With no particles, the two extreme start values would reach Box3.Between.
            if (particles.Count == 0) return default;
            var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            foreach (ref readonly var particle in CollectionsMarshal.AsSpan(particles))
            {
                min = Vector3.Min(min, particle.Position - new Vector3(particle.Size));
                max = Vector3.Max(max, particle.Position + new Vector3(particle.Size));
            }

            return Box3.Between(min, max);
        }
    }

    /// <summary>
    /// The quads hang on the camera's axes and on moving particles, so a mesh kept from an earlier
    /// frame would not fit.
    /// </summary>
    private protected override bool IsStale(Camera camera) => true;

    protected override void Build(UiMesh mesh, Camera camera)
    {
        var toOwn = Quaternion.Inverse(Owner.Rotation);
        var right = Vector3.Transform(camera.Owner.Right, toOwn);
        var up = Vector3.Transform(camera.Owner.Up, toOwn);
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(particles)) Add(mesh, particle, right, up);
    }

    private void Add(UiMesh mesh, in Particle particle, Vector3 right, Vector3 up)
    {
        var progress = particle.Progress;
        if (SpriteOf(particle, progress).OrNone() is not { } sprite) return;

        var size = particle.Size * (Growth?.At(progress) ?? 1) / 2;
        // A trail lays the quad's height along the velocity as the camera sees it: flight along
        // right gives -90 degrees, which turns high to right.
        var angle = Trail > 0 ? AngleOf(particle.Speed, right, up) : particle.Angle * Angles.ToRadians;
        var (sin, cos) = MathF.SinCos(angle);
        var lean = MathF.Cos(particle.Lean * Angles.ToRadians);
        // The sign survives, so a picture turned past edge-on stays flipped: at 92 degrees, -0.03
        // becomes -0.14.
        if (Math.Abs(lean) < Thickness) lean = MathF.CopySign(Thickness, lean);
        var wide = (right * cos + up * sin) * size;
        // These are half lengths: at speed 4 a Trail of 0.1 adds 0.2, which lengthens the whole
        // quad by 0.4.
        var high = (up * cos - right * sin) * (size * lean * sprite.Size.Y / sprite.Size.X + Trail * particle.Speed.Length() / 2);
        var (near, far) = (particle.Position - wide, particle.Position + wide);
        mesh.Use(sprite.Texture);
        mesh.AddQuad(near - high, near + high, far + high, far - high, sprite.TextureArea, ColorOf(particle, progress, lean));
    }

    private static float AngleOf(Vector3 way, Vector3 right, Vector3 up) => MathF.Atan2(-Vector3.Dot(way, right), Vector3.Dot(way, up));

    private Sprite? SpriteOf(in Particle particle, float progress)
    {
        if (Sprites.Count == 0) return Painter.Current.SoftDot;
        // Of four sprites, progress 0.5 shows index 2; at progress 1 the index would be 4, and the
        // cap makes it 3.
        return Sprites[Math.Min(IsFilm ? (int)(progress * Sprites.Count) : particle.Picture, Sprites.Count - 1)];
    }

    private Color ColorOf(in Particle particle, float progress, float lean)
    {
        var color = EndColor is { } end ? Color.Mix(particle.Color, end, progress) : particle.Color;
        // A lean of 1 keeps all the light, the thinnest of 0.14 about 0.7.
        var light = 1 - Shade * (1 - Math.Abs(lean));
        return new Color(color.R * light, color.G * light, color.B * light, color.A * Fade.At(progress));
    }
}
