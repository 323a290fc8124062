using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>The maker's own kit.</summary>
[Pending("kits")]
public sealed class PellixUtils : InnerSingleton<PellixUtils>
{
    public void DataEvent(string name, params object[] args)
    {
    }

    public void onGameExit()
    {
    }
}
