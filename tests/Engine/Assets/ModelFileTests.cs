/*
 * Writes models to memory, reads them back and compares, then cuts or damages the bytes to see how
 * reading fails. MakeCorners gives the same pseudo-random corners on each call, and Write joins
 * them with the shared Triangles into a whole file. ModelFile.Read takes a callback for reports of
 * damage; where none is expected it is Assert.Fail, so that a report fails the test.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine.Tests.Assets;

public sealed class ModelFileTests
{
    private const int CornerCount = 3000;
    /// <summary>
    /// Steps of 7 wrap around at 3000: 0, 7, 14 and so on to 2996, then 3. As 7 and 3000 have no
    /// common factor, each corner is used exactly once.
    /// </summary>
    private static readonly ushort[] Triangles = [.. Enumerable.Range(0, CornerCount).Select(i => (ushort)(i * 7 % CornerCount))];

    [Fact]
    public void MeshesAreReadAsTheyWereWritten()
    {
        var (first, second) = (MakeCorners(Vector3.Zero), MakeCorners(new Vector3(-3, 0.5f, 100)));
        var read = ModelFile.Read(Write(first, second), Assert.Fail).MeshData.Meshes;
        Assert.Equal(2, read.Count);
        foreach (var (written, mesh) in new[] { first, second }.Zip(read))
        {
            var vertices = MemoryMarshal.Cast<byte, MeshVertex>(mesh.Vertices.Span).ToArray();
            Assert.All(written.Zip(vertices), pair =>
            {
                // A position may shift by less than 0.0002 on its way through the file.
                Assert.True(Vector3.Distance(pair.First.Position, pair.Second.Position) < 0.0002f);
                // With the position taken over from the corner that was read, this compares the
                // remaining fields exactly.
                Assert.Equal(pair.First with { Position = pair.Second.Position }, pair.Second);
            });
            Assert.Equal(Triangles, MemoryMarshal.Cast<byte, ushort>(mesh.Indices.Span).ToArray());
        }
    }

    [Fact]
    public void NamesPlacesAndPartsAreReadAsTheyWereWritten()
    {
        var turn = Quaternion.CreateFromYawPitchRoll(1, 2, 3);
        // Covers the empty cases too: Wood has no picture, Bulb has no mesh (-1) and Lamp has no
        // parent (-1). The picture of Glass has 1 x 2 pixels of 4 bytes, so 8 bytes.
        var written = new ModelFile(
            [new("Glass", 1, 2, new byte[] { 1, 2, 3, 4, 5, 6, 7, 8 }), new("Wood", 0, 0, default)],
            [new("Lamp", -1, 0, new(1, 2, 3), turn, new(4, 5, 6)), new("Bulb", 0, -1, new(7, 8, 9), Quaternion.Identity, Vector3.One)],
            [new([new(1, 0, 6), new(0, 6, 3)], new(-1, -2, -3), new(3, 2, 1))],
            new MeshData([new MeshBytes(default, default)]));
        var file = new MemoryStream();
        written.Write(file);
        var read = ModelFile.Read(file.ToArray(), Assert.Fail);

        Assert.Equal(written.Nodes, read.Nodes);
        // ReadOnlyMemory compares by the memory it points to and not by its contents, so the
        // materials are compared as text with the picture in hex.
        Assert.Equal(written.Materials.Select(Describe), read.Materials.Select(Describe));
        var (mesh, same) = (written.Meshes.Single(), read.Meshes.Single());
        Assert.Equal(mesh.Parts, same.Parts);
        Assert.Equal((mesh.Min, mesh.Max), (same.Min, same.Max));

        static string Describe(ModelFile.MaterialEntry material) =>
            $"{material.Name} {material.Width} x {material.Height}: {Convert.ToHexString(material.Picture.Span)}";
    }

    [Fact]
    public void ACopyAtAnotherPlaceOfTheGridTakesHardlyAnySpace()
    {
        var mesh = MakeCorners(Vector3.Zero);
        // The same seed gives the same shape, and the offset lies on the grid itself. The second
        // mesh may then add at most a tenth to the size of the file.
        var copy = MakeCorners(ModelFile.ToGrid(new Vector3(0.37f, 1.2f, -0.61f)));
        Assert.InRange(Write(mesh, copy).Length, 0, Write(mesh).Length * 1.1);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(40)]
    [InlineData(2000)]
    public void ACutFileIsRefused(int length)
    {
        var failure = Record.Exception(() => ModelFile.Read(Write(MakeCorners(Vector3.Zero))[..length], Assert.Fail));
        // EndOfStreamException is an IOException and passes as well. No exception at all fails
        // here, since null matches neither type.
        Assert.True(failure is IOException or InvalidDataException);
    }

    [Fact]
    public void DamagedTrianglesAreReportedWhenTheyAreNeededAndHaveNoExtent()
    {
        var file = Write(MakeCorners(Vector3.Zero));
        file.AsSpan(file.Length / 2, 100).Fill(0xFF);
        var reports = new List<string>();
        var data = ModelFile.Read(file, reports.Add).MeshData;
        // This has to stand before the first use of Vertices or Indices: reading the file alone
        // does not unpack the meshes, so the damage is not known yet.
        Assert.Empty(reports);
        Assert.All(MemoryMarshal.Cast<byte, MeshVertex>(data.Meshes[0].Vertices.Span).ToArray(), vertex => Assert.Equal(default, vertex));
        // The number of indices stays 3000 despite the damage, and using both vertices and indices
        // leads to one report, not two.
        Assert.Equal(CornerCount, data.Meshes[0].Indices.Length / sizeof(ushort));
        Assert.Single(reports);
    }

    private static MeshVertex[] MakeCorners(Vector3 place)
    {
        // The fixed seed makes two calls differ by their place alone, which the size comparison
        // relies on.
        var random = new Random(1);
        return
        [
            .. Enumerable.Range(0, CornerCount).Select(_ => new MeshVertex(
                ModelFile.ToGrid(new Vector3(random.NextSingle(), random.NextSingle(), random.NextSingle())) + place,
                new Vector2(random.NextSingle()), (uint)random.Next(), (uint)random.Next(1 << 24))),
        ];
    }

    private static byte[] Write(params MeshVertex[][] meshes)
    {
        var file = new MemoryStream();
        var triangles = MemoryMarshal.AsBytes(Triangles.AsSpan()).ToArray();
        var bytes = meshes.Select(vertices => new MeshBytes(MemoryMarshal.AsBytes(vertices.AsSpan()).ToArray(), triangles));
        // Each mesh needs an entry beside its bytes; these entries have no parts and no extent, as
        // the tests using them look at the bytes alone.
        new ModelFile([], [], [.. meshes.Select(_ => new ModelFile.MeshEntry([], default, default))], new MeshData([.. bytes])).Write(file);
        return file.ToArray();
    }
}
