/*
 * Supplies the scene that the records play: Prepare stores the pictures and shapes under fixed
 * names and opens a bundle in memory with the template in it, and Open then loads that template
 * and returns a copy. Prepare has to run first, because Open finds the template only through the
 * bundle.
 */
using System.Numerics;
using System.Text;

namespace Brenvale.Engine.Tests.Records;

/// <summary>A template of the records, and the pictures and models that it may use.</summary>
internal static class SampleScene
{
    private const int Side = 64;

    public static void Prepare(App app, string template)
    {
        AddAssets(app.Get<AssetStore>());
        var bundle = new MemoryStream();
        BundleFile.Write(bundle, [("prefab/Sample.xml", Encoding.UTF8.GetBytes(template))]);
        Bundle.Open(bundle.ToArray(), "sample");
    }

    public static SceneObject Open() => Resources.Load<SceneObject>("prefab/Sample")!.Copy();

    private static void AddAssets(AssetStore store)
    {
        // Each pixel differs from its neighbours. Green wraps at 256 and blue is the row, so pixel
        // 300 is 9, 44, 4, 255.
        var pixels = Enumerable.Range(0, Side * Side).SelectMany(i => new[] { (byte)9, (byte)i, (byte)(i / Side), byte.MaxValue });
        var texture = new Texture(Side, Side, [.. pixels]);
        store.Put("frame", new Sprite(texture, new Box2(0, 0, 40, 32)) { Border = new Vector4(6, 8, 10, 12) });
        store.Put("leaf", new Sprite(texture, new Box2(40, 32, 24, 16)) { Pivot = new Vector2(0.25f, 0.5f) });
        store.Put("speck", new Sprite(texture, new Box2(0, 0, 1, 1)));
        store.Put("wood", texture);
        store.Put("cube", Shapes.Box(new Vector3(1, 2, 3)));
        store.Put("cone", Shapes.Cone());
    }
}
