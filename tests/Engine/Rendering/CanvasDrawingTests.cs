/*
 * Checks in which order and in how many calls a canvas reaches the graphics card. Each test fills
 * a Table with pictures and cubes, draws, and compares a short summary of the calls. In it "1x20"
 * is a call with texture 1 and twenty triangles, two for each picture, and "m" is a model. The
 * calls stand in the order in which they are drawn, so a changed summary means other batches or
 * another order.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Rendering;

public sealed class CanvasDrawingTests : IDisposable
{
    private static readonly Texture Sheet = Table.NewTexture(1);
    private static readonly Texture Text = Table.NewTexture(2);
    private readonly Table table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void RowsOfPicturesAndTextsTakeOneCallForEachTexture()
    {
        // The two columns lie 200 apart and don't overlap, so the ten pictures of a texture can
        // share a call although they were added in turn.
        for (var i = 0; i < 10; i++)
        {
            table.AddPicture(Sheet, 0, i * 60);
            table.AddPicture(Text, 200, i * 60);
        }

        Assert.Equal("1x20 2x20", table.Draw());
    }

    [Fact]
    public void WhatOverlapsKeepsItsOrder()
    {
        // Each picture covers a part of the one before. Were the third joined to the first, it
        // would end up below the second.
        table.AddPicture(Sheet, 0, 0);
        table.AddPicture(Text, 10, 0);
        table.AddPicture(Sheet, 20, 0);
        Assert.Equal("1x2 2x2 1x2", table.Draw());
    }

    [Fact]
    public void AModelIsDrawnAtItsPlaceBetweenPictures()
    {
        var card = table.AddPicture(Sheet, 0, 0, 200);
        Table.AddCube(0, -450, card.Owner);
        table.AddPicture(Sheet, 300, 0);
        Assert.Equal("1x2 m 1x2", table.Draw());

        // The model belongs to the card and not to the scene, so it has to stay when the camera is
        // switched off.
        table.Camera.Owner.SetActive(false);
        Assert.Equal("1x2 m 1x2", table.Draw());
    }

    [Fact]
    public void NothingOfTheFrameBeforeShinesThroughPanelsWithoutAScene()
    {
        table.Camera.Owner.SetActive(false);
        table.AddPicture(Sheet, 0, 0);
        table.Draw();
        // Only a second frame can show remains of the first.
        table.Draw();
        Assert.True(table.Device.IsWindowClean);
    }

    [Fact]
    public void NothingIsDrawnBehindAnOpaqueBackdropThatFillsTheScreen()
    {
        Table.AddCube(0);
        table.AddPicture(Sheet, 0, 0);
        var backdrop = table.AddPicture(Text, 0, 0, 1280);
        table.AddPicture(Sheet, 0, 0);
        Assert.Equal("m 1x2 2x2 1x2", table.Draw());
        // The model and the first picture lie wholly behind the backdrop, so only the backdrop and
        // the picture after it are left.
        backdrop.IsOpaque = true;
        Assert.Equal("2x2 1x2", table.Draw());

        backdrop.Alpha = 0.9f;
        Assert.Equal("m 1x2 2x2 1x2", table.Draw());
        (backdrop.Alpha, backdrop.Rect!.Size) = (1, new Vector2(1280, 1200));
        // The window is 1280 high, so a backdrop of 1200 leaves strips above and below through
        // which the scene is seen.
        Assert.Equal("m 1x2 2x2 1x2", table.Draw());
    }

    [Fact]
    public void ALightOnACardLightsItsModelAndNoOther()
    {
        Table.AddCube(0, -450, table.AddPicture(Sheet, 0, 0).Owner);
        var card = table.AddPicture(Sheet, 200, 0);
        Table.AddCube(0, -450, card.Owner);
        new SceneObject("CharacterLight", card.Owner).Add<Light>().Color = new Color(0, 1, 0);
        Table.AddCube(0);
        table.Draw();

        // The cube of the scene is drawn first although it was added last, and gets no light here.
        // The first card has no light of its own, yet its cube is lit with red above 0.9. Only the
        // cube on the second card is green.
        var lights = table.Device.Strokes.Where(stroke => stroke.IsModel).Select(stroke => stroke.Light with { W = 0 }).ToArray();
        Assert.Equal((Vector4.Zero, Vector4.UnitY), (lights[0], lights[2]));
        Assert.True(lights[1].X > 0.9f);
    }

    [Fact]
    public void MasksCutAndMaterialsAndSwitchedOffPicturesStandApart()
    {
        var window = table.AddPicture(Sheet, 0, 0, 100);
        window.Owner.Add<RectMask>();
        table.AddPicture(Sheet, 40, 0, parent: window.Owner).Material = new Material("Custom/UI-Gray");
        table.AddPicture(Sheet, 0, 0).Enabled = false;
        table.Draw();

        Assert.Equal(2, table.Device.Strokes.Count);
        // The middle of the window is at 360, 640, so a mask of 100 begins 50 before it, at 310,
        // 590.
        Assert.Equal(new PixelBox(310, 590, 100, 100), table.Device.Strokes[1].Clip);
    }

    [Fact]
    public void WhatNobodyCouldSeeIsNotDrawn()
    {
        table.AddPicture(Text, 0, 0).Owner.Add<PanelGroup>().Alpha = 0;
        var window = table.AddPicture(Sheet, 0, 0);
        window.Owner.Add<RectMask>();
        // A mask of size zero cuts away all of its child, so only the picture of the window is
        // left to draw.
        var closed = table.AddPicture(Text, 0, 0, 0, window.Owner);
        closed.Owner.Add<RectMask>();
        table.AddPicture(Text, 0, 0, parent: closed.Owner);
        Assert.Equal("1x2", table.Draw());
    }

    [Fact]
    public void AScriptCanLeaveOutFrames()
    {
        table.AddPicture(Sheet, 0, 0);
        Painter.Current.FrameInterval = 3;
        var frames = 0;
        for (var frame = 0; frame < 9; frame++)
        {
            // Strokes of an earlier frame must not make a frame that was left out count as drawn.
            table.Device.Strokes.Clear();
            if (table.Draw() == "1x2") frames++;
        }

        Assert.Equal(3, frames);
    }

    /// <param name="tiles">Two patterns have more corners than a buffer can number, or more triangles than it has room for.</param>
    [Theory]
    [InlineData(10_000, 1)]
    [InlineData(1, 25_000)]
    public void WhatABufferHasNoRoomForGoesIntoTheNext(int tiles, int layers)
    {
        foreach (var x in new[] { -100, 100 })
        {
            var pattern = table.AddPicture(Sheet, x, 0).Owner.Add<Pattern>();
            (pattern.Tiles, pattern.Layers) = (tiles, layers);
        }

        // Two triangles for each quad: 20,000 in the first case and 50,000 in the second, for each
        // of the two patterns.
        var triangles = tiles * layers * 2;
        Assert.Equal($"1x{triangles} 1x{triangles}", table.Draw());
        // The pictures are 50 wide, so their left edges lie at 360 - 100 - 25 = 235 and 360 + 100
        // - 25 = 435. Wrong indices in the second buffer would fetch corners of the other pattern.
        Assert.Equal([235, 435], table.Device.Strokes.Select(stroke => MathF.Round(stroke.Corners.Min(corner => corner.Place.X))));
    }

    [Fact]
    public void ASteadyFrameTakesNoMemory()
    {
        for (var i = 0; i < 50; i++)
        {
            table.AddPicture(i % 2 == 0 ? Sheet : Text, i * 10 - 250, 0);
            Table.AddCube(i % 10 - 5);
        }

        Painter.Current.UseDevice(new NullDevice());
        // These frames come before the measurement, so that what is set up once, such as buffers
        // that grow, isn't counted.
        for (var i = 0; i < 30; i++) table.App.Step(1f / 60);

        Memory.AssertCostsNone(() =>
        {
            for (var i = 0; i < 10; i++) table.App.Step(1f / 60);
        });
    }

    /// <summary>Draws a picture many times over.</summary>
    private sealed class Pattern : Component, IMeshModifier
    {
        public int Tiles;

        /// <summary>How often the same corners are drawn.</summary>
        public int Layers;

        public void Modify(UiMesh mesh)
        {
            // Copies are needed, because both lists of the mesh grow below.
            var (corners, indices) = (mesh.Vertices.ToList(), mesh.Indices.ToList());
            for (var layer = 1; layer < Layers; layer++) mesh.Indices.AddRange(indices);
            for (var tile = 1; tile < Tiles; tile++)
            {
                // The indices have to come before the corners: the count is then the place where
                // the corners of the new tile begin, 4 for the second tile of a picture with four
                // corners.
                mesh.Indices.AddRange(indices.Select(index => index + mesh.Vertices.Count));
                mesh.Vertices.AddRange(corners);
            }
        }
    }
}
