namespace Brenvale.Game.Activities.Garden;

/// <summary>The buttons whose use analytics counts.</summary>
internal enum GardenButton
{
    Character = 1,
    CharacterBonuses = 2,
    MonthCard = 3,
    Levels = 4,
}
