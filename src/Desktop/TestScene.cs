/*
 * Builds a fixed scene from generated shapes and plain colours, without loading any content. Open
 * makes the camera, the light, the table with its house and trees, and a canvas. House and trees
 * are children of the table, and their parts are children of them, so every height below is
 * counted from the table's top.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Desktop;

/// <summary>A small house on the table under a few pictures: shows that window, light and canvases work before there is content.</summary>
internal static class TestScene
{
    private static readonly Color Wood = new(0.72f, 0.50f, 0.32f);
    private static readonly Color Plaster = new(0.97f, 0.90f, 0.78f);
    private static readonly Color Tile = new(0.80f, 0.36f, 0.26f);
    private static readonly Color Leaf = new(0.45f, 0.62f, 0.32f);

    public static void Open()
    {
        AddCamera();
        AddLight();
        var table = new SceneObject("Table") { LocalPosition = new Vector3(0, 0.12f, 0) };
        // The board is 0.12 high with its centre at -0.06, so its top is at the table's y = 0 and
        // its underside at 0 in the world.
        Add(table, "Board", Shapes.Cylinder(1.5f, 0.12f, 48), Wood, new Vector3(0, -0.06f, 0));
        AddHouse(table);
        // Angles 200, 234, 268, 302 and 336 have negative sines, which AddTree turns into positive
        // z: the trees stand behind the house as the camera sees it.
        for (var i = 0; i < 5; i++) AddTree(table, 200 + i * 34);
        AddCanvas();
    }

    private static void AddCamera()
    {
        var camera = new SceneObject("Main Camera")
        {
            LocalPosition = new Vector3(0, 4.7f, -9.4f),
            LocalAngles = new Vector3(20, 0, 0),
        }.Add<Camera>();
        camera.FieldOfView = 30;
        camera.Clear = ClearMode.Table;
    }

    private static void AddLight()
    {
        var sun = new SceneObject("Sun") { LocalAngles = new Vector3(48, 35, 0) }.Add<Light>();
        sun.Intensity = 1.1f;
    }

    private static void AddHouse(SceneObject parent)
    {
        var house = new SceneObject("House", parent) { LocalAngles = new Vector3(0, 25, 0) };
        Add(house, "Walls", Shapes.Box(new Vector3(1, 0.8f, 0.8f), 0.02f), Plaster, new Vector3(0, 0.4f, 0));
        // The walls end at 0.8, where the roof begins: 1.05 less half of 0.5. Two halves, each 0.5
        // deep, cover 1.0 and so stand out 0.1 beyond the walls at front and back.
        Add(house, "Front", Shapes.Wedge(new Vector3(1.2f, 0.5f, 0.5f)), Tile, new Vector3(0, 1.05f, -0.25f));
        // The same wedge turned half round mirrors the front slope.
        Add(house, "Back", Shapes.Wedge(new Vector3(1.2f, 0.5f, 0.5f)), Tile, new Vector3(0, 1.05f, 0.25f)).LocalAngles =
            new Vector3(0, 180, 0);
        // Centred on the wall's front at z = -0.4, the door stands out by 0.03, half its
        // thickness, instead of sharing the wall's surface.
        Add(house, "Door", Shapes.Box(new Vector3(0.2f, 0.4f, 0.06f), 0.01f), Wood, new Vector3(-0.2f, 0.2f, -0.4f));
        Add(house, "Window", Shapes.Box(new Vector3(0.22f, 0.22f, 0.06f), 0.01f), new Color(0.55f, 0.72f, 0.80f),
            new Vector3(0.22f, 0.45f, -0.4f));
        // It reaches from 1.0 to 1.5, so its foot is sunk into the roof and its top rises 0.2
        // above the ridge.
        Add(house, "Chimney", Shapes.Box(new Vector3(0.16f, 0.5f, 0.16f), 0.01f), Plaster, new Vector3(0.3f, 1.25f, 0.15f));
    }

    private static void AddTree(SceneObject parent, float angle)
    {
        // The radius of 1.15 keeps trees on the board, whose radius is 1.5. At 200 degrees a tree
        // stands at about x = -1.08, z = 0.39.
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        var tree = new SceneObject("Tree", parent) { LocalPosition = new Vector3(cos * 1.15f, 0, -sin * 1.15f) };
        Add(tree, "Trunk", Shapes.Cylinder(0.04f, 0.25f, 12), Wood, new Vector3(0, 0.125f, 0));
        Add(tree, "Crown", Shapes.Sphere(0.2f), Leaf, new Vector3(0, 0.4f, 0));
    }

    /// <summary>
    /// Each part gets a material of its own, so its colour touches no other part. The item is
    /// returned for callers that must still turn it.
    /// </summary>
    private static SceneObject Add(SceneObject parent, string name, Mesh mesh, Color color, Vector3 position)
    {
        var item = new SceneObject(name, parent) { LocalPosition = position };
        var renderer = item.Add<MeshRenderer>();
        renderer.Mesh = mesh;
        renderer.SharedMaterial = new Material("Lit") { Color = color };
        return item;
    }

    private static void AddCanvas()
    {
        var canvas = new SceneObject("Canvas").Add<Canvas>();
        var bar = new SceneObject("Bar", canvas.Owner).Add<Image>();
        bar.Color = new Color(0.30f, 0.20f, 0.14f, 0.85f);
        // The anchors span the parent's bottom edge, so the bar follows its width, and the offsets
        // alone give it its height of 140.
        bar.Rect!.AnchorMin = Vector2.Zero;
        bar.Rect.AnchorMax = new Vector2(1, 0);
        bar.Rect.Pivot = new Vector2(0.5f, 0);
        bar.Rect.OffsetMin = Vector2.Zero;
        bar.Rect.OffsetMax = new Vector2(0, 140);
    }
}
