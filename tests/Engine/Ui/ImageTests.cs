/*
 * Checks the mesh that an Image builds when it is partly filled, sliced, tiled or grown, and
 * whether a touch meets a visible pixel. The mesh tests set up an image, take CurrentMesh and
 * compare the sum of its triangles from Surface with its corners or with the texture place that
 * TryFindUv gives for a point. The sum alone would not notice a picture in the wrong place, so the
 * other checks go with it. Points are counted from the middle of the image with y upwards, while v
 * runs down from the top of the texture.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Ui;

public sealed class ImageTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The picture is 100 x 100. A clock starts at the top: a quarter clockwise covers the upper
    /// right, a quarter the other way the upper left.
    /// </summary>
    [Theory]
    [InlineData(FillFrom.Left, 0.25f, -50, -50, -25, 50)]
    [InlineData(FillFrom.Right, 0.25f, 25, -50, 50, 50)]
    [InlineData(FillFrom.Bottom, 0.5f, -50, -50, 50, 0)]
    [InlineData(FillFrom.Top, 0.5f, -50, 0, 50, 50)]
    [InlineData(FillFrom.Clockwise, 0.25f, 0, 0, 50, 50)]
    [InlineData(FillFrom.Clockwise, 0.5f, 0, -50, 50, 50)]
    [InlineData(FillFrom.CounterClockwise, 0.25f, -50, 0, 0, 50)]
    public void APartlyFilledPictureCoversThatPart(FillFrom from, float amount, float left, float bottom, float right, float top)
    {
        var image = stage.Add<Image>("Bar");
        image.Sprite = new Sprite(new Texture(10, 10));
        (image.FillFrom, image.FillAmount) = (from, amount);
        var mesh = image.CurrentMesh();

        Assert.Equal(100 * 100 * amount, Surface(mesh), 1);
        var corners = mesh.Vertices.Select(vertex => new Vector2(vertex.Position.X, vertex.Position.Y)).ToArray();
        Assert.Equal((left, bottom), (MathF.Round(corners.Min(at => at.X)), MathF.Round(corners.Min(at => at.Y))));
        Assert.Equal((right, top), (MathF.Round(corners.Max(at => at.X)), MathF.Round(corners.Max(at => at.Y))));
        // The picture is cut, not squeezed: a corner at x = -25 must show u = 0.25, just as in the
        // full picture.
        foreach (var vertex in mesh.Vertices)
        {
            Assert.Equal(vertex.Position.X / 100 + 0.5f, vertex.Uv.X, 3);
            Assert.Equal(0.5f - vertex.Position.Y / 100, vertex.Uv.Y, 3);
        }
    }

    [Fact]
    public void MoreThanHalfAClockIsFilledWithoutHolesOrOverlaps()
    {
        var image = stage.Add<Image>("Clock");
        (image.FillFrom, image.FillAmount) = (FillFrom.Clockwise, 0.75f);
        // A hole would lower the sum and an overlap would raise it. The quarter left out is the
        // upper left, where the point below lies.
        Assert.Equal(7500, Surface(image.CurrentMesh()), 1);
        Assert.False(image.CurrentMesh().TryFindUv(new Vector2(-20, 20), out _));
    }

    [Fact]
    public void SlicedBordersKeepTheirWidthUntilThereIsNoRoom()
    {
        var image = stage.Add<Image>("Frame", width: 200, height: 20);
        image.Sprite = new Sprite(new Texture(60, 60)) { Border = new Vector4(20, 20, 20, 20) };
        image.Kind = ImageKind.Sliced;

        // Top and bottom borders want 40 units but the height is 20, so they shrink to 10 each,
        // while the sides keep their 20. The left border thus ends at x = -80, which is 20 / 60 of
        // the texture.
        var mesh = image.CurrentMesh();
        Assert.Equal(4000, Surface(mesh), 1);
        Assert.True(mesh.TryFindUv(new Vector2(-80, 0), out var uv));
        Assert.Equal(1 / 3f, uv.X, 3);
        Assert.True(mesh.TryFindUv(new Vector2(0, 9.9f), out uv));
        Assert.True(uv.Y < 0.01f);
    }

    [Theory]
    [InlineData(FillFrom.Right, 200, 60, 20, 0, 1 / 3f, 0.5f)]
    [InlineData(FillFrom.Bottom, 60, 200, 0, -20, 0.5f, 1 / 3f)]
    public void ABarThatIsPartlyFilledKeepsItsEnd(FillFrom from, float width, float height, float x, float y, float u, float v)
    {
        var image = stage.Add<Image>("Bar", width: width, height: height);
        image.Sprite = new Sprite(new Texture(60, 60)) { Border = new Vector4(20, 20, 20, 20) };
        (image.Kind, image.FillFrom, image.FillAmount) = (ImageKind.Sliced, from, 0.5f);

        // The filled half runs from 0 to 100 and has a border at its inner end too, so 20 units in
        // from there u is 20 / 60. A bar that was simply cut off would show about 0.54 at that
        // point.
        var mesh = image.CurrentMesh();
        Assert.Equal(6000, Surface(mesh), 1);
        Assert.True(mesh.TryFindUv(new Vector2(x, y), out var uv));
        Assert.True(Vector2.Distance(new Vector2(u, v), uv) < 0.001f, uv.ToString());
    }

    /// <summary>The left half of the picture is half transparent, its right half is clear.</summary>
    [Theory]
    [InlineData(20, 0.5f, false)]
    [InlineData(-20, 0.5f, true)]
    [InlineData(-20, 0.6f, false)]
    [InlineData(20, 0, true)]
    [InlineData(60, 0.5f, false)]
    [InlineData(50, 0.5f, false)]
    [InlineData(-50, 0.5f, true)]
    [InlineData(-20, 128 / 255f, true)]
    [InlineData(-20, 129 / 255f, false)]
    [InlineData(-20, 0.5f, true, -50)]
    [InlineData(-20, 0.5f, true, 50)]
    public void ATouchGoesThroughWhereThePictureIsClear(float x, float threshold, bool isHit, float y = 0)
    {
        var pixels = new byte[10 * 10 * 4];
        // An alpha of 128 is about 0.502: it passes a threshold of 0.5 and one of exactly 128 /
        // 255, but not 129 / 255. A threshold of 0 lets even the clear half be hit. Points at 50
        // lie right on the edge, where the lookup must still find a pixel of the texture.
        for (var i = 0; i < 100; i++) pixels[i * 4 + 3] = (byte)(i % 10 < 5 ? 128 : 0);
        var image = stage.Add<Image>("Cloud");
        (image.Sprite, image.HitThreshold) = (new Sprite(new Texture(10, 10, pixels)), threshold);
        Assert.Equal(isHit, image.IsHit(new Vector2(x, y)));
    }

    [Fact]
    public void TilesFillTheWholeAreaAtTheirOwnSize()
    {
        var image = stage.Add<Image>("Floor", width: 250, height: 100);
        image.Sprite = new Sprite(new Texture(100, 100));
        image.Kind = ImageKind.Tiled;
        Assert.Equal(25000, Surface(image.CurrentMesh()), 1);
        // This point is 225 from the left edge, or 2.25 tiles, so it shows a quarter of the third
        // one.
        Assert.True(image.CurrentMesh().TryFindUv(new Vector2(100, 0), out var uv));
        Assert.Equal(0.25f, uv.X, 3);
    }

    [Fact]
    public void AFrameThatGrowsShowsMoreOfItsTextureAndKeepsItsInside()
    {
        var image = stage.Add<Image>("Frame", width: 200, height: 100);
        image.Sprite = new Sprite(new Texture(80, 80), new Box2(20, 20, 40, 40)) { Border = new Vector4(10, 10, 10, 10) };
        image.Kind = ImageKind.Sliced;
        var mesh = image.CurrentMesh();
        mesh.TryFindUv(new Vector2(70, 0), out var inside);

        // Growing adds 8 on all sides. The border shows one pixel of texture per unit, so the new
        // left edge lies 8 before the sprite's own at 20, which is 12 of 80.
        mesh.Grow(8);
        Assert.Equal(216 * 116, Surface(mesh), 1);
        Assert.True(mesh.TryFindUv(new Vector2(-108, 0), out var uv));
        Assert.Equal(12 / 80f, uv.X, 3);
        Assert.True(mesh.TryFindUv(new Vector2(70, 0), out uv));
        Assert.Equal(inside, uv);
    }

    /// <summary>
    /// Adds half the length of the cross product of two sides for each triangle. A length has no
    /// sign, so the winding goes unnoticed, and parts that overlap count twice.
    /// </summary>
    private static float Surface(UiMesh mesh)
    {
        var sum = 0f;
        for (var i = 0; i < mesh.Indices.Count; i += 3)
        {
            var (a, b, c) = (At(i), At(i + 1), At(i + 2));
            sum += Vector3.Cross(b - a, c - a).Length() / 2;
        }

        return sum;

        Vector3 At(int index) => mesh.Vertices[mesh.Indices[index]].Position;
    }
}
