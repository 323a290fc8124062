namespace Brenvale.Protocol;

/// <summary>The home after an area was opened, or refused.</summary>
public sealed class UnlockAreaResData
{
    public List<AreaPoint> unlockAreaList = [];
    public List<FurniturePoint> unlockFurnitureList = [];

    /// <summary>An area can bring a place for a pet.</summary>
    public List<PetPoint> petPointList = [];
    public List<HomeLevelReward> homeLevelRewardList = [];
    public DecorateRes decorateRes = new();
}
