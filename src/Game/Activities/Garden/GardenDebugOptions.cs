using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>The debug tab of the garden.</summary>
public sealed class GardenDebugOptions : IDebugOptions
{
    private const int FlowersToTheTop = 3600;

    /// <summary>Raises every property as far as the garden, or the greenhouse, allows.</summary>
    public void RaiseAllLevels()
    {
        foreach (var property in MainProperties.All)
        {
            PlayerDataManager.Instance.AddGoods(property.FlowerOf(CivilizationTreeManager.Instance.IsGreenhouse), FlowersToTheTop);
            Raise(property);
        }
    }

    private static void Raise(CTreeMainPropertiesType property) => CivilizationTreeManager.Instance.LevelUp(property, reply =>
    {
        if (reply.IsOk && reply.Data.currLevelNum < reply.Data.maxLevelNum) Raise(property);
    });
}
