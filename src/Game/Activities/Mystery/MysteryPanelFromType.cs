namespace Brenvale.Game.Activities.Mystery;

/// <summary>The tab on which the mysteries open.</summary>
public enum MysteryPanelFromType
{
    Level = 1,
    Star = 2,
}
