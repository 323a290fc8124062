using Brenvale.Game.Framework;

namespace Brenvale.Game.SecondWorld;

/// <summary>The tasks of the first seven days.</summary>
[Pending("seven-day tasks")]
public sealed class SevenSignManager : InnerSingleton<SevenSignManager>
{
    public void Init()
    {
    }
}
