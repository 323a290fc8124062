namespace Brenvale.Engine;

/// <summary>The scales that pictures are drawn at when the content is built, in pixels for each unit of a canvas 720 units wide.</summary>
public static class PictureScales
{
    private const float CanvasWidth = 720;

    // A picture may be stretched a little before anybody sees it.
    private const float Tolerance = 1.08f;

    /// <summary>For windows 540, 720 and up to 1440 pixels wide.</summary>
    public static IReadOnlyList<float> All { get; } = [0.75f, 1, 2];

    /// <summary>The number of the smallest scale that is sharp in a window of that width.</summary>
    public static int Choose(int windowWidth)
    {
        for (var i = 0; i < All.Count; i++)
        {
            if (windowWidth <= CanvasWidth * All[i] * Tolerance) return i;
        }

        return All.Count - 1;
    }
}
