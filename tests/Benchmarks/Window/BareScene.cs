using System.Numerics;
using Brenvale.Engine;
using Camera3D = Raylib_cs.Camera3D;
using CameraProjection = Raylib_cs.CameraProjection;

namespace Brenvale.Benchmarks.Window;

/// <summary>What the bare loop draws, in the library's own space; pictures are given in pixels.</summary>
internal sealed record BareScene(Camera3D Camera, IReadOnlyList<(Mesh Mesh, Vector3 Place)> Models, IReadOnlyList<Box2> Pictures)
{
    private static readonly Vector3 Mirror = new(1, 1, -1);

    public static BareScene Measured() => new(
        new Camera3D(new Vector3(0, 14, 24), Vector3.Zero, Vector3.UnitY, 40, CameraProjection.Perspective),
        [.. Enumerable.Range(0, MeasuredScene.Models).Select(i => (MeasuredScene.Model(i), MeasuredScene.PlaceOfModel(i)))],
        [.. Enumerable.Range(0, MeasuredScene.Pictures).Select(MeasuredScene.PlaceOfPicture)]);

    /// <summary>The meshes that an orthographic camera of the running game sees.</summary>
    public static BareScene SeenBy(Camera camera, IEnumerable<MeshRenderer> meshes)
    {
        var (eye, ahead) = (camera.Owner.Position * Mirror, camera.Owner.Forward * Mirror);
        return new BareScene(
            new Camera3D(eye, eye + ahead, Vector3.UnitY, camera.OrthographicSize * 2, CameraProjection.Orthographic),
            [.. meshes.Select(item => (new Mesh(item.Mesh!.Vertices, item.Mesh.Indices), item.Owner.Position * Mirror))],
            []);
    }
}
