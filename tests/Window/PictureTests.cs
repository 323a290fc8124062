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
    public void AStillSceneIsDrawnAgainWhereSomethingAppears()
    {
        using var scene = new WindowScene("Still");
        scene.ShowSteps();
        scene.Root.FindDeep("Spot")!.SetActive(true);
        scene.ShowSteps();
        SeenPicture.Check("Still");
    }

    [Fact]
    public void WhatACameraHasTakenLiesOverWhatItsEffectChanges()
    {
        using var scene = new WindowScene("Room");
        var camera = Camera.Main!;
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
        scene.Root.SetActive(false);
        var (whole, beyond, blue) = (new Box2(0, 0, 1, 1), new Box2(0, 0, 3, 3), Squares(0, 0, 255));
        var renewed = new Texture(2, 2, Squares(255, 0, 0));
        AddPicture(new Texture(2, 2, blue) { Repeats = true, IsSharp = true }, new Vector2(-180, 320), beyond);
        AddPicture(new Texture(2, 2, blue), new Vector2(180, 320), beyond);
        AddPicture(renewed, new Vector2(-180, -320), whole);
        AddPicture(new Texture(2, 2, blue) { HasMipmaps = true, IsSharp = true }, new Vector2(180, -320), whole);
        scene.ShowSteps();
        renewed.Pixels = Squares(0, 255, 0);
        renewed.MarkChanged();
        scene.ShowSteps();
        SeenPicture.Check("Textures");
    }

    /// <summary>A square of this colour among white ones.</summary>
    private static byte[] Squares(byte red, byte green, byte blue) =>
        [red, green, blue, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255, 255];

    private static void AddPicture(Texture texture, Vector2 place, Box2 area)
    {
        var picture = new SceneObject("Picture", new SceneObject("Canvas").Add<Canvas>().Owner).Add<RawImage>();
        (picture.Texture, picture.TextureArea) = (texture, area);
        (picture.Rect!.Size, picture.Rect.AnchoredPosition) = (new Vector2(300, 500), place);
    }

    private sealed class GrayEffect : ScreenEffect
    {
        private readonly Material gray = new("Custom/UI-Gray");

        public override void Draw(RenderTexture source, RenderTexture? destination) => Painter.Current.Copy(source, destination, gray);
    }
}
