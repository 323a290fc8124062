namespace Brenvale.Game.Characters;

/// <summary>The screen on which a character's card lies.</summary>
public enum CharacterOpenFromEnum
{
    Achievement = 0,
    KitInfo = 1,
    MyWorld = 2,
}
