namespace Brenvale.Game.Characters;

/// <summary>What the upgrade dialog raises.</summary>
public enum CharacterUpType
{
    Level = 1,
    Star = 2,
}
