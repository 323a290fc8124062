/*
 * Builds the load that the measurements draw, with each shape, place and color worked out from an
 * index alone, so that every run draws the same scene.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Benchmarks.Window;

/// <summary>What both loops draw: 600 models of their own, 400 pictures over them.</summary>
internal static class MeasuredScene
{
    public const int Models = 600;
    public const int Pictures = 400;
    private const int Columns = 24;

    public static Mesh Model(int index) => (index % 3) switch
    {
        0 => Shapes.Sphere(0.4f, 16),
        1 => Shapes.Cylinder(0.3f, 0.8f, 16),
        _ => Shapes.Box(new Vector3(0.7f), 0.05f),
    };

    public static Vector3 PlaceOfModel(int index) => new(index % Columns - Columns / 2f, 0, index / Columns - Columns / 2f);

    /// <summary>Pixels from the upper left.</summary>
    public static Box2 PlaceOfPicture(int index) => new(index % 20 * 26 + 10, index / 20 * 46 + 20, 22, 40);

    public static Color ColorOf(int index) => new(0.4f + index % 5 * 0.1f, 0.5f + index % 3 * 0.1f, 0.7f - index % 7 * 0.05f);

    public static byte[] Checkers(int size)
    {
        var pixels = new byte[size * size * 4];
        // The fourth byte of a pixel is its alpha and stays 255. The others change every 8 pixels:
        // at size 16, pixel 8 gives 1 + 0, which is odd, so 200. Columns line up only when size is
        // a multiple of 16.
        for (var i = 0; i < pixels.Length; i++) pixels[i] = i % 4 == 3 || (i / 4 / 8 + i / 4 / size / 8) % 2 == 0 ? (byte)255 : (byte)200;
        return pixels;
    }
}
