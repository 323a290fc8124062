/*
 * Moves a camera's aim point up by some screen pixels, so that the model itself appears lower.
 * Raise works the new point out from the camera's present pose and returns it as a separate
 * object, leaving the given target where it is. It does not consult the exempt list, so a caller
 * has to ask IsNotOffsetLevel itself.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Shows a model a little lower on the home screens, to clear the bars at the top.</summary>
internal static class TargetOffset
{
    private const float MostPixels = 100;
    private const float ReferenceHeight = 1280;
    private const float FullDistance = 100;

    /// <summary>
    /// Level numbers in ascending order, which the binary search relies on: a number added out of
    /// order could hide entries that are present.
    /// </summary>
    private static readonly int[] Exempt =
    [
        58, 116, 132, 188, 358, 427, 441, 450, 470, 580, 582, 586, 617, 765, 964, 1210, 1219, 1256, 1257, 1359, 1388, 1389, 1390, 1395,
        1399, 1400, 1412, 1424, 1437, 1452, 1453, 1456, 1473, 1487, 1490, 1501, 1512, 1515, 1518, 1530, 1538, 1601, 1631, 1633, 1634,
        1643, 1644, 1669, 1677, 1678, 1694, 1696, 1730, 1751, 1752, 1758, 1759, 1772, 1773, 1777, 1782, 1793, 1806, 1807, 1808, 1809,
        1821, 1825, 1826, 1827, 1828, 1830, 1831, 1832, 1833, 1834, 1854, 1860, 1861, 1862, 1863, 1876, 1877, 1929, 1963, 1977, 1983,
        1985, 2003, 2020, 2021, 2022, 2026, 2147, 2161, 2171, 2184, 2195, 2198, 2199, 2204, 2206, 2207, 2234, 2235, 2329, 2406, 2448,
        2450, 2552, 2666, 2668, 2671, 2673, 2676, 2748, 2749, 2750, 2751, 2819, 2820, 2864, 2874, 2929, 2930, 2931, 2933, 2951, 2958,
        2987, 3115, 3116, 3225, 3295, 3298, 3299, 3301, 3304, 3309, 3313, 3315, 3322, 3323, 3361, 3419, 3477, 3510, 3512, 3520, 3523,
        3626, 3655, 3657, 3687, 4023, 4024, 4025, 4026, 4217, 4218, 4449, 4458, 4471, 4627, 4693, 4695, 4708, 4995, 5018, 5153, 5155,
        5156, 5159, 5236, 5237, 5238, 5265, 5266, 5268, 5271, 5281, 5328, 5333, 5379, 5401, 5407, 5410, 5436, 5440, 5444, 5476, 5543,
        5548, 5550, 5577, 5578, 5585, 5586, 5615, 5627, 5631, 5655, 5713, 5723, 5769, 5811, 5813, 5816, 5818, 5821, 5935, 5943, 6013,
        6019, 6045, 6048, 6051, 6054, 6056, 6059, 6062, 6064, 6067, 6086, 6104, 6105, 6139, 6183, 6232, 6233, 6235, 6242, 6243, 6244,
        6311, 6312, 6350, 6366, 6381, 6401, 6414, 6421, 6433, 6492, 6540, 6542, 6545, 6584, 6663, 6895, 6901, 6902, 6904, 6907, 6908,
        6911, 6928, 6929, 6995, 7698, 7700, 7702, 7703, 7706, 7707, 7710, 7712, 7713, 7721, 7853, 7856, 7857, 7858, 7860, 7902, 8029,
        8336, 8338, 8339, 8341, 8348, 8375, 8567, 8624, 8626, 8627, 8629, 8630, 8632, 8633, 8665, 8766, 8788, 8789, 8793, 8794, 8795,
        8798,
    ];

    public static bool IsNotOffsetLevel(PuzzleName level) => Array.BinarySearch(Exempt, (int)level) >= 0;

    /// <summary>A new target above the given one.</summary>
    public static SceneObject Raise(SceneObject target, Camera camera)
    {
        // The share grows with the camera's distance up to FullDistance: 50 units away gives 0.5,
        // and 100 or more gives 1.
        var share = Math.Min(Vector3.Distance(camera.Owner.Position, target.Position) / FullDistance, 1);
        // Scaling by the height keeps the shift the same fraction of every screen: a share of 0.5
        // at height 2560 gives 0.5 * 2560 / 1280 * 100 = 100 pixels.
        var pixels = share * App.Current.Screen.Height / ReferenceHeight * MostPixels;
        // The depth from WorldToScreen is kept, so the new point lies as deep in the view as the
        // target.
        var place = camera.ScreenToWorld(camera.WorldToScreen(target.Position) + Vector3.UnitY * pixels);
        return new SceneObject("NewTarget") { Position = place };
    }
}
