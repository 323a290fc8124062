namespace Brenvale.Game.Activities.Fortune;

/// <summary>The kinds of floors, as the reward tables number them.</summary>
internal enum FortuneFloorType
{
    Common = 0,

    /// <summary>Without a bomb.</summary>
    SafeHouse = 1,
    Top = 2,
}
