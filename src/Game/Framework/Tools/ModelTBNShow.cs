/*
 * Draws a red line along the normal of each of the model's first vertices, up to maxShowNum.
 * Refresh works out start and direction in world space, which keeps the length at tbnLen whatever
 * the object's scale. AddLine makes a rectangle of two triangles from them and brings its corners
 * back into the object's own space.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Draws the vertex normals and tangents of a model in a debug run.</summary>
public sealed class ModelTBNShow : FlatRenderer
{
    private const float Thickness = 0.05f;
    private static readonly Color normalColor = new(1, 0, 0);

    /// <summary>How long the lines are.</summary>
    public float tbnLen = 0.1f;

    /// <summary>How many vertices get a line.</summary>
    public int maxShowNum = 100;

    public bool showNormal = true;

    public override Box3 LocalBounds => Get<SolidRenderer>()?.LocalBounds ?? default;

    protected override void Refresh(UiMesh mesh, Camera camera)
    {
        mesh.Clear();
        if (!App.Current.Options.Debug || !showNormal || Get<SolidRenderer>()?.Mesh is not { } model) return;

        Matrix4x4.Invert(Owner.ToWorld, out var toLocal);
        // Normals need the transposed inverse to stay upright on unevenly scaled surfaces: with x
        // doubled, (1, 1, 0) turns into (0.5, 1, 0) before it is normalized.
        var normalsToWorld = Matrix4x4.Transpose(toLocal);
        foreach (ref readonly var vertex in model.Vertices[..Math.Min(maxShowNum, model.Vertices.Length)])
        {
            var from = Owner.PointToWorld(vertex.Position);
            var way = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, normalsToWorld)) * tbnLen;
            AddLine(mesh, from, way, Vector3.Cross(way, camera.Owner.Position - from));
        }
    }

    /// <summary>A thin rectangle that turns its broad side to the camera.</summary>
    private void AddLine(UiMesh mesh, Vector3 from, Vector3 way, Vector3 aside)
    {
        // The cross product vanishes when the line points straight at the camera, and normalizing
        // it would give NaN.
        if (aside.LengthSquared() < 1e-10f) return;
        // Half the width: 0.1 * 0.05 = 0.005, so a line is 0.01 wide by default.
        var half = Vector3.Normalize(aside) * tbnLen * Thickness;
        var first = mesh.Vertices.Count;
        foreach (var corner in (ReadOnlySpan<Vector3>)[from - half, from + half, from + way + half, from + way - half])
        {
            mesh.Vertices.Add(new UiVertex(Owner.PointToLocal(corner), Vector2.Zero, normalColor));
        }

        mesh.AddTriangle(first, first + 1, first + 2);
        mesh.AddTriangle(first, first + 2, first + 3);
    }
}
