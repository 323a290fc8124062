using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>Links a level to the character that can be placed on it.</summary>
public sealed class LevelToCharacterConfig
{
    [Pending("characters")]
    public CharacterEnum charactorId;

    [Pending("characters")]
    public bool isOpen;

    [Pending("characters")]
    public ActivityTypeCharacterEnum activityTypeCharacterEnum;

    /// <summary>The character level that placing needs.</summary>
    [Pending("characters")]
    public int limitLevel;
}
