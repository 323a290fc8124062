namespace Brenvale.Game.Characters;

/// <summary>An activity or a shop in which a character, its pieces or its kit can be won.</summary>
internal interface ICharacterGiver
{
    /// <summary>Whether a way to a character leads here.</summary>
    bool IsBehind(CharacterGetManner manner);

    /// <summary>Null for a character of which it knows nothing.</summary>
    WayStatus? StatusOf(CharacterGetManner manner, CharacterData data);

    /// <summary>Whether the way can be taken from a dialog.</summary>
    bool IsAvailable(CharacterGetManner manner, CharacterData data, WayOrigin origin) => StatusOf(manner, data) is { IsRunning: true };

    /// <summary>False while it gives another character.</summary>
    bool ListsWay(CharacterData data) => true;

    /// <summary>Whether it gives pieces of the character's second form now.</summary>
    bool GivesSecondForm(CharacterData data) => false;

    /// <summary>Whether it is running or over for the source that a table names; null for a source that is not its own.</summary>
    (bool IsRunning, bool IsEnded)? StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) => null;
}
