/*
 * Answers calls for events, remote settings and the game's exit without acting on them: three
 * bodies are empty, and getStringValue returns the caller's own default.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>The maker's own kit.</summary>
[Pending("kits")]
public sealed class PellixUtils : InnerSingleton<PellixUtils>
{
    public void DataEvent(string name, params object[] args)
    {
    }

    public void PullCloudConfigData(string language)
    {
    }

    public string getStringValue(int func_type, string section, string key, string defValue) => defValue;

    public void onGameExit()
    {
    }
}
