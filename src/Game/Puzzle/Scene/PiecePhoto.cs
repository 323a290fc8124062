using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The picture of a piece that is carried to the model: it looks as the level's camera will see it there.</summary>
internal sealed class PiecePhoto
{
    private const float Distance = 20;
    private static readonly int Layer = Layers.Find("Spare1");
    private (SceneObject Piece, Quaternion View, float Scale)? taken;

    public Sprite? Picture { get; private set; }

    /// <summary>In pixels of the window.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Draws the piece, unless the picture shows it already as the camera sees it now.</summary>
    public void Take(SceneObject piece, Camera viewer)
    {
        var now = (piece, viewer.Owner.Rotation, viewer.PixelHeight / (2 * viewer.OrthographicSize));
        if (taken == now) return;
        Discard();
        taken = now;
        var half = HalfSizeIn(viewer, piece);
        Size = half * 2 * now.Item3;
        var target = new RenderTexture((int)Size.X + 1, (int)Size.Y + 1) { IsSmooth = true };
        Draw(piece, viewer, target, half.Y);
        Picture = new Sprite(target);
    }

    public void Discard()
    {
        Picture.OrNone()?.Texture.Destroy();
        (Picture, taken) = (null, null);
    }

    private static Vector2 HalfSizeIn(Camera viewer, SceneObject piece)
    {
        var (view, centre) = (viewer.View, ModelBounds.Of(piece).Centre);
        var middle = Vector3.Transform(centre, view);
        return ModelBounds.Corners(piece).Select(corner => Vector3.Abs(Vector3.Transform(corner, view) - middle).AsVector2())
            .Aggregate(Vector2.Zero, Vector2.Max);
    }

    // A copy on a layer of its own, because the piece itself is hidden until it is placed.
    private static void Draw(SceneObject piece, Camera viewer, RenderTexture target, float halfHeight)
    {
        var stage = new SceneObject("PiecePhoto");
        foreach (var mesh in piece.GetAllBelow<MeshRenderer>(withInactive: true))
        {
            var copy = new SceneObject(mesh.Name, stage) { Layer = Layer, LocalScale = mesh.Owner.WorldScale };
            Pose.Of(mesh.Owner).ApplyTo(copy);
            var renderer = copy.Add<MeshRenderer>();
            (renderer.Mesh, renderer.SharedMaterials) = (mesh.Mesh, mesh.SharedMaterials);
        }

        var eye = new SceneObject("Eye", stage)
        {
            Rotation = viewer.Owner.Rotation,
            Position = ModelBounds.Of(piece).Centre - viewer.Owner.Forward * Distance,
        };
        var camera = eye.Add<Camera>();
        camera.Enabled = false;
        camera.IsOrthographic = true;
        camera.OrthographicSize = halfHeight;
        camera.Mask = 1 << Layer;
        (camera.Target, camera.Clear, camera.Background) = (target, ClearMode.Color, Color.Clear);
        camera.Draw();
        stage.DestroyNow();
    }
}
