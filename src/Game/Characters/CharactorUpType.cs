namespace Brenvale.Game.Characters;

/// <summary>What the upgrade dialog raises.</summary>
public enum CharactorUpType
{
    Level = 1,
    Star = 2,
}
