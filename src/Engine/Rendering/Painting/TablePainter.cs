namespace Brenvale.Engine;

/// <summary>Puts a table under the scene, for cameras that want one. Models cast their shadows on it.</summary>
internal sealed class TablePainter
{
    // The wood is gone in the distance long before its end.
    private const float Width = 30;

    // So that it never flickers through the models that stand on it.
    private const float Height = -0.003f;
    private readonly Painter painter;
    private readonly SolidPainter solids;
    private readonly MeshRenderer top;
    private readonly Material wood = new("Hidden/Table");

    public TablePainter(Painter painter, SolidPainter solids)
    {
        (this.painter, this.solids) = (painter, solids);
        const float half = Width / 2;
        var face = new MeshBuilder();
        face.AddFace(new(-half, Height, -half), new(-half, Height, half), new(half, Height, half), new(half, Height, -half));
        top = (MeshRenderer)new SceneObject(App.Current.World, "Table").Attach(new MeshRenderer());
        top.Mesh = face.ToMesh();
        top.SharedMaterial = wood;
    }

    public void Draw()
    {
        wood.Color = Ambience.Current.BackgroundTable;
        solids.Draw(new SolidDraw(top, 0, painter.LookOf(top, 0)));
    }
}
