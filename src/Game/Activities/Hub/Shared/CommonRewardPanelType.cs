namespace Brenvale.Game.Activities.Hub;

/// <summary>What the reward dialog is shown for.</summary>
public enum CommonRewardPanelType
{
    Common = 0,
    ChampShipTokenReward = 1,
    ChampShipRankReward = 2,
}
