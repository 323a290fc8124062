namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The tab on which the mysteries open.</summary>
public enum MysteryPanelFromType
{
    Level = 1,
    Star = 2,
}
