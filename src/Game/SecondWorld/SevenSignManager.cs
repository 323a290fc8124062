using Brenvale.Game.Framework;

namespace Brenvale.Game.SecondWorld;

/// <summary>The tasks of the first seven days.</summary>
public sealed class SevenSignManager : InnerSingleton<SevenSignManager>
{
    [Pending("seven-day tasks")]
    public void Init()
    {
    }

    [Pending("seven-day tasks")]
    public void LoadDataFromServer()
    {
    }
}
