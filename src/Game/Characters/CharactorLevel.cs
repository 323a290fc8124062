namespace Brenvale.Game.Characters;

/// <summary>The forms of a character.</summary>
public enum CharactorLevel
{
    None = -1,
    First = 0,
    Second = 1,
}
