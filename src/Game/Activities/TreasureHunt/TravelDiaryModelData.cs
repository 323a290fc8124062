using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>A level that the travel diary trades for mileage.</summary>
public sealed class TravelDiaryModelData
{
    [Pending("travel diary")]
    public int LevelExchangeNum;
}
