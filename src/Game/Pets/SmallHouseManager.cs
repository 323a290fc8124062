using Brenvale.Game.Framework;

namespace Brenvale.Game.Pets;

/// <summary>The player's room.</summary>
[Pending("small house")]
public sealed class SmallHouseManager : KeptSingleton<SmallHouseManager>
{
    public bool IsSmallHouseSceneNeedLow;

    public void Init()
    {
    }

    public void LoadOtherSmallHosueBuildItemInfoFromInit()
    {
    }

    public void LoadSmallHosueBuildItemInfoFromInit()
    {
    }

    public void ClearDownLoadingDecorateList()
    {
    }

    public void LoadSmallHouseSecneCompleted()
    {
    }

    public void UpdateSmallInfoDataFromOtherScene()
    {
    }

    public void LoadSmallHouseInfo()
    {
    }
}
