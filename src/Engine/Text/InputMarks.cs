namespace Brenvale.Engine;

/// <summary>The caret and the selection highlight of an input field.</summary>
internal sealed class InputMarks : Graphic
{
    private static readonly Color Selection = new(0.25f, 0.55f, 0.95f, 0.35f);

    /// <summary>Everything in it counts from the first character that the field shows.</summary>
    public (int Caret, int Start, int End) Place
    {
        get;
        set => Change(ref field, value);
    }

    public bool ShowsCaret
    {
        get;
        set => Change(ref field, value);
    }

    public InputMarks() => TakesHits = false;

    protected override void Build(UiMesh mesh)
    {
        if (Owner.Parent?.Get<Text>() is not { } label) return;
        mesh.Use(null);
        if (Place.End > Place.Start) label.AddSelection(mesh, Place.Start, Place.End, Selection);
        if (ShowsCaret) mesh.AddQuad(label.CaretAt(Place.Caret), default, label.Color);
    }
}
