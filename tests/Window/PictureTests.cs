/*
 * Draws scenes in a real window and compares the screen with saved pictures through SeenPicture.
 * Each test loads a scene, changes it where needed, lets ShowSteps bring it to the screen and only
 * then calls Check with the name of the picture. AddPicture, Dot, Squares and MaterialOf build the
 * textures and materials that the scenes lack. Their colours, sizes and places are part of the
 * saved pictures, so a change to them calls for new ones.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.WindowTests;

/// <summary>What the window draws.</summary>
public sealed class PictureTests
{
    [Theory]
    [InlineData("Cards")]
    [InlineData("Controls")]
    [InlineData("Lights")]
    [InlineData("Pictures")]
    [InlineData("Room")]
    [InlineData("Texts")]
    [InlineData("Window")]
    public void ASceneIsSeenAsItsPictureShows(string name)
    {
        using var scene = new WindowScene(name);
        scene.ShowSteps();
        SeenPicture.Check(name);
    }

    [Fact]
    public void AMirroredCardIsSeenBehindItsModel()
    {
        using var scene = new WindowScene("Cards");
        var card = scene.Root.FindDeep("Second")!;
        (card.Rect!.Pivot, card.Rect.AnchoredPosition) = (new Vector2(0.5f), new Vector2(-180, -240));
        card.LocalScale = new Vector3(-1, 1, 1);
        scene.ShowSteps();
        SeenPicture.Check("Mirrored");
    }

    [Fact]
    public void AStillSceneIsDrawnAgainWhereSomethingAppears()
    {
        using var scene = new WindowScene("Still");
        // The scene has to be shown once without the spot. Otherwise the spot would belong to the
        // first drawing, and the test would not show that a still scene is drawn again.
        scene.ShowSteps();
        scene.Root.FindDeep("Spot")!.SetActive(true);
        scene.ShowSteps();
        SeenPicture.Check("Still");
    }

    [Fact]
    public void WhatACameraHasTakenLiesOverWhatItsEffectChanges()
    {
        using var scene = new WindowScene("Room");
        scene.ShowSteps();
        var camera = Camera.Main!;
        // Taken before the effect is added, so the photo keeps its colours while the camera's
        // later pictures turn gray.
        var photo = camera.TakePicture(WindowScene.Width / 2, WindowScene.Height / 2);
        camera.Owner.Add<GrayEffect>();
        scene.Find<Camera>("Map").Viewport = new Box2(0, 0, 1, 0.25f);
        AddPicture(photo, new Vector2(0, -320), new Box2(0, 0, 1, 1));
        scene.ShowSteps();
        SeenPicture.Check("Photo");
    }

    [Fact]
    public void TexturesAreRepeatedSharpSmoothAndRenewed()
    {
        using var scene = new WindowScene("Window");
        // Hides the scene itself. The pictures stay visible, as AddPicture gives each a canvas of
        // its own that is not put under Root.
        scene.Root.SetActive(false);
        // An area of 3 by 3 reaches past the texture's edge, which shows the difference between a
        // texture that repeats and one that does not.
        var (whole, beyond, blue) = (new Box2(0, 0, 1, 1), new Box2(0, 0, 3, 3), Squares(0, 0, 255));
        var renewed = new Texture(2, 2, Squares(255, 0, 0));
        AddPicture(new Texture(2, 2, blue) { Repeats = true, IsSharp = true }, new Vector2(-180, 320), beyond);
        AddPicture(new Texture(2, 2, blue), new Vector2(180, 320), beyond);
        AddPicture(renewed, new Vector2(-180, -320), whole);
        AddPicture(new Texture(2, 2, blue) { HasMipmaps = true, IsSharp = true }, new Vector2(180, -320), whole);
        scene.ShowSteps();
        // The red squares have been on the screen already, so green can appear only if a texture
        // in use is renewed. New pixels are followed by MarkChanged before the next drawing.
        renewed.Pixels = Squares(0, 255, 0);
        renewed.MarkChanged();
        scene.ShowSteps();
        SeenPicture.Check("Textures");
    }

    /// <summary>Pictures with each shader above, models below.</summary>
    [Fact]
    public void EveryShaderLooksAsItsPictureShows()
    {
        string[] flat =
        [
            "Custom/UI-Gray", "Custom/UI-GrayToColor", "Custom/UI-OutlineEx", "Custom/LiveCamera", "Custom/PictureStamp",
            "Custom/TreeCouplets", "Glow", "Unlit/Transparent",
        ];
        using var scene = new WindowScene("Lights");
        foreach (var name in (string[])["House", "Cloud", "Sign", "Leaves"]) scene.Root.FindDeep(name)!.SetActive(false);
        foreach (var (i, shader) in flat.Index())
        {
            // Four pictures a row, 170 apart: the columns lie at -255, -85, 85 and 255, the rows
            // at 250 and 420. Number 5 comes to -85, 420. The size of 160 set below leaves a gap
            // of 10 between them.
            var picture = AddPicture(Dot(255, 128, 0), new Vector2(i % 4 * 170 - 255, i / 4 * 170 + 250), new Box2(0, 0, 1, 1));
            picture.Rect!.Size = new Vector2(160, 160);
            picture.Material = MaterialOf(shader);
        }

        foreach (var (i, shader) in ((string[])["Lit", "Ghost", "Mark", "Custom/Backdrop"]).Index())
        {
            // The four models stand 0.8 apart, at -1.2, -0.4, 0.4 and 1.2, so that they lie evenly
            // about the middle.
            var model = new SceneObject(shader) { LocalPosition = new Vector3(i * 0.8f - 1.2f, -0.5f, 0) }.Add<MeshRenderer>();
            (model.Mesh, model.SharedMaterial) = (Shapes.Sphere(0.38f), MaterialOf(shader));
        }

        scene.ShowSteps();
        SeenPicture.Check("Shaders");
    }

    /// <summary>With a value for all that any of the shaders asks for.</summary>
    private static Material MaterialOf(string shader)
    {
        // Each material gets the whole set, whether its shader uses a value or not. A shader that
        // asks for a further name needs it added here, and a changed value can alter several of
        // the pictures at once.
        var material = new Material(shader);
        material.Set("_Progress", 0.4f);
        material.Set("_Width", 5);
        material.Set("_Shadow", new Vector4(0, 12, 0, 0));
        material.Set("_OutlineColor", new Color(1, 0, 0));
        material.Set("_RotatingZ", 90);
        material.Set("_Glow", new Color(0.2f, 0.2f, 0.6f));
        material.Set("_LogoBox", new Vector4(0, 0, 0.3f, 0.3f));
        material.Set("_QRCodeBox", new Vector4(0.7f, 0, 0.3f, 0.3f));
        material.Set("_SignBox", new Vector4(0.3f, 0.7f, 0.4f, 0.3f));
        foreach (var (name, color) in ((string, byte)[])[("_GrayTex", 90), ("_GridTexGrid", 0), ("_QRCodeTex", 160), ("_Sign", 255)])
            material.Set(name, Dot(color, color, 255));
        // The three differ only in the strength of their green, so that pictures put in each
        // other's place are noticed.
        foreach (var (name, color) in ((string, byte)[])[("_HorizontalBatch", 0), ("_Left", 128), ("_Right", 255)])
            material.Set(name, Dot(0, color, 0));
        return material;
    }

    /// <summary>A rectangle on a transparent ground, lower in its upper left corner.</summary>
    private static Texture Dot(byte red, byte green, byte blue)
    {
        const int side = 32;
        var pixels = new byte[side * side * 4];
        for (var i = 0; i < side * side; i++)
        {
            var (x, y) = (i % side, i / side);
            // Seen are columns and rows 6 to 25, without the 7 by 7 corner where both are at most
            // 12; that leaves 400 - 49 = 351 pixels. Pixel 200 is column 8 of row 6 and stays
            // clear, pixel 210 is column 18 of the same row and is seen. The missing corner gives
            // away a picture that is turned or mirrored.
            var isSeen = x is > 5 and < 26 && y is > 5 and < 26 && (x > 12 || y > 12);
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]) = (red, green, blue, isSeen ? (byte)255 : (byte)0);
        }

        return new Texture(side, side, pixels);
    }

    /// <summary>A square of this colour among white ones.</summary>
    private static byte[] Squares(byte red, byte green, byte blue) =>
        [red, green, blue, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255];

    /// <summary>
    /// Makes a canvas for each picture, so the calls do not depend on a scene or on each other. The
    /// area is the part of the texture to show, where 0 to 1 is the whole of it. The size of 300 by
    /// 500 is a start that the caller may change.
    /// </summary>
    private static RawImage AddPicture(Texture texture, Vector2 place, Box2 area)
    {
        var picture = new SceneObject("Picture", new SceneObject("Canvas").Add<Canvas>().Owner).Add<RawImage>();
        (picture.Texture, picture.TextureArea) = (texture, area);
        (picture.Rect!.Size, picture.Rect.AnchoredPosition) = (new Vector2(300, 500), place);
        return picture;
    }

    /// <summary>
    /// Copies the camera's picture through a gray material, an effect that is easy to tell from the
    /// untouched photo.
    /// </summary>
    private sealed class GrayEffect : ScreenEffect
    {
        private readonly Material gray = new("Custom/UI-Gray");

        public override void Draw(RenderTexture source, RenderTexture? destination) => Painter.Current.Copy(source, destination, gray);
    }
}
