using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The turntable.</summary>
[Pending("turntable")]
public sealed class TurnTableManager : InnerSingleton<TurnTableManager>
{
    public void Init()
    {
    }
}
