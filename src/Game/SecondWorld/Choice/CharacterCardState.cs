namespace Brenvale.Game.SecondWorld;

/// <summary>What a character's card says in a choice of characters.</summary>
[Flags]
public enum CharacterCardState
{
    None = 0,
    Chosen = 1,

    /// <summary>One of the best for the level.</summary>
    Recommended = 2,

    /// <summary>The character can't come now.</summary>
    Blocked = 4,
}
