using System.Collections;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Progress;

/// <summary>What the player has achieved.</summary>
[Pending("achievements")]
public sealed class AchievementDataManager : InnerSingleton<AchievementDataManager>
{
    /// <summary>Raised with the number of a city whose achievement is complete.</summary>
    public Action<int>? OnCityAchieveComplete;

    public void Init()
    {
    }

    public IEnumerator SendAchieveDataToServer(int achieveId)
    {
        yield break;
    }
}
