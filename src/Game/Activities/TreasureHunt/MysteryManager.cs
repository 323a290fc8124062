using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>Characters on secret errands.</summary>
[Pending("mystery dispatch")]
public sealed class MysteryManager : InnerSingleton<MysteryManager>
{
    public void Init()
    {
    }
}
