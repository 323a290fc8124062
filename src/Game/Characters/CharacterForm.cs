namespace Brenvale.Game.Characters;

/// <summary>The forms of a character.</summary>
public enum CharacterForm
{
    None = -1,
    First = 0,
    Second = 1,
}
