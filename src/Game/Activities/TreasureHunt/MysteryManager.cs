using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>Characters on secret errands.</summary>
public sealed class MysteryManager : InnerSingleton<MysteryManager>
{
    [Pending("mystery dispatch")]
    public void Init()
    {
    }

    [Pending("mystery dispatch")]
    public void ChangeMysteryLevelUnlockStatus()
    {
    }
}
