namespace Brenvale.Engine;

/// <summary>Shows any texture: a picture that was loaded, a camera's view, a film.</summary>
public sealed class RawImage : Graphic, IPreferredSize
{
    public Texture? Texture
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>The part of the texture that is shown, 0 to 1 from its lower left corner; textures that repeat go on beyond.</summary>
    public Box2 TextureArea
    {
        get;
        set => Change(ref field, value);
    } = new(0, 0, 1, 1);

    public float PreferredWidth => Texture.OrNone()?.Width ?? 0;

    public float PreferredHeight => Texture.OrNone()?.Height ?? 0;

    protected override void Build(UiMesh mesh)
    {
        mesh.Use(Texture.OrNone());
        var shown = new Box2(TextureArea.Min.X, 1 - TextureArea.Max.Y, TextureArea.Width, TextureArea.Height);
        mesh.AddQuad(Rect!.Area, shown, Color);
    }
}
