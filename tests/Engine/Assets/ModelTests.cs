/*
 * Puts model files into a temporary content folder, loads them through Resources and checks the
 * objects, materials and pictures that come of them. The folder is made by a field initializer,
 * before the constructor hands it to the App as its content folder. The last test goes past the
 * app and gives damaged bytes straight to ModelFile.Read.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Brenvale.Engine.Tests.Assets;

public sealed class ModelTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("models-").FullName;
    private readonly App app;

    public ModelTests() => app = new App(new AppOptions { ContentFolder = folder });

    public void Dispose()
    {
        // The app goes first, so that it no longer uses the folder when that is deleted with its
        // contents.
        app.Dispose();
        Directory.Delete(folder, true);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AModelBringsItsPicturesAndUsesTheMaterialsOfTheContent(bool isShown)
    {
        app.Get<AssetStore>().IsShown = isShown;
        Directory.CreateDirectory(Path.Combine(folder, "Mat"));
        foreach (var name in new[] { "Glass", "Wood" })
            File.WriteAllText(Path.Combine(folder, "Mat", name + ".xml"), "<material shader='Unlit/Color'/>");
        File.WriteAllBytes(Path.Combine(folder, "Lamp.model"), Write());

        var lamp = Resources.Load<SceneObject>("Lamp")!;
        // When the store is shown, the mesh may get its memory some frames after the load, so the
        // test waits for it.
        if (isShown) app.RunUntil(() => lamp.Get<MeshRenderer>()!.Mesh!.MemorySize > 0);
        Assert.Equal(new Vector3(1, 2, 3), lamp.FindChild("Bulb")!.LocalPosition);
        var (glass, wood) = (lamp.Get<MeshRenderer>()!.SharedMaterials[0], lamp.Get<MeshRenderer>()!.SharedMaterials[1]);
        // Both names have a material in the content, yet Glass comes with a picture of its own and
        // keeps the lit shader with that picture, 2 pixels high. Wood has no picture and takes the
        // material of the content.
        Assert.Equal(("Glass", Shaders.Lit, 2), (glass.Name, glass.Shader, glass.MainTexture!.Height));
        Assert.True(glass.MainTexture.Repeats);
        Assert.Equal(("Wood", "Unlit/Color", null), (wood.Name, wood.Shader, wood.MainTexture));
    }

    /// <summary>The model has one mesh, one material and no node before the first.</summary>
    [Theory]
    [InlineData(-1, 0, 0, 4, true)]
    [InlineData(0, 0, 0, 4, false)]
    [InlineData(-1, 1, 0, 4, false)]
    [InlineData(-1, 0, 1, 4, false)]
    [InlineData(-1, 0, 0, 8, false)]
    public void AModelWhoseNumbersReferToNothingIsNamed(int parent, int mesh, int material, int pictureBytes, bool isWhole)
    {
        // Each row but the first breaks one thing: a node that is its own parent, mesh 1 or
        // material 1 where 0 is the last, and 8 bytes for a picture of one pixel, which takes 4.
        var file = new MemoryStream();
        new ModelFile(
            [new("Glass", 1, 1, new byte[pictureBytes])],
            [new("Lamp", parent, mesh, Vector3.Zero, Quaternion.Identity, Vector3.One)],
            [new([new(material, 0, 3)], Vector3.Zero, Vector3.One)],
            new MeshData([new MeshBytes(default, default)])).Write(file);
        File.WriteAllBytes(Path.Combine(folder, "Lamp.model"), file.ToArray());
        Assert.Equal(isWhole, Resources.Load<SceneObject>("Lamp") is not null);
        Assert.Equal(isWhole ? 0 : 1, app.Log.Lines.Count(line => line.Text.Contains("Lamp.model")));
    }

    [Fact]
    public void AWrongByteNeverEndsTheGame()
    {
        var file = Write();
        for (var i = 0; i < file.Length; i++)
        {
            // A fresh copy for each place keeps the damage to one byte at a time.
            var damaged = file.ToArray();
            damaged[i] = 0xFF;
            // The vertices are fetched inside the recorded call because meshes are unpacked on
            // use; a failure there would otherwise escape the check.
            var failure = Record.Exception(() => ModelFile.Read(damaged, _ => { }).MeshData.Meshes[0].Vertices.ToArray());
            Assert.True(
                failure is null or IOException or InvalidDataException or OverflowException or OutOfMemoryException, $"{i}: {failure}");
        }
    }

    private static byte[] Write()
    {
        var corners = MemoryMarshal.AsBytes<MeshVertex>(new MeshVertex[3]).ToArray();
        var (still, none) = (Quaternion.Identity, ReadOnlyMemory<byte>.Empty);
        var written = new ModelFile(
            [new("Glass", 1, 2, new byte[] { 1, 2, 3, 4, 5, 6, 7, 8 }), new("Wood", 0, 0, none)],
            [new("Lamp", -1, 0, Vector3.Zero, still, Vector3.One), new("Bulb", 0, -1, new(1, 2, 3), still, Vector3.One)],
            [new([new(0, 0, 3), new(1, 0, 3)], Vector3.Zero, Vector3.One)],
            new MeshData([new MeshBytes(corners, new byte[6])]));
        var file = new MemoryStream();
        written.Write(file);
        return file.ToArray();
    }
}
