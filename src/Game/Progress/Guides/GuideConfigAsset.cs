using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>The guide modules that have no row in the guide table, as two parallel lists.</summary>
[Data]
public sealed class GuideConfigAsset
{
    public List<string> ModuleKeys = [];
    public List<int> ModuleMaxSteps = [];

    /// <summary>The entries before the first bad one; none when the file is missing.</summary>
    public static IEnumerable<GuideData> ReadModules(string path)
    {
        if (Resources.Load<GuideConfigAsset>(path) is not { } asset) yield break;

        foreach (var (index, key) in asset.ModuleKeys.Index())
        {
            var steps = asset.ModuleMaxSteps.ElementAtOrDefault(index);
            if (string.IsNullOrEmpty(key) || steps <= 0)
            {
                U2Utils.DebugLog("引导数据错误！！！ index = " + index);
                yield break;
            }

            yield return new GuideData(key, steps, steps);
        }
    }
}
