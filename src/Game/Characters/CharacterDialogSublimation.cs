using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>Offers to place a character on its level.</summary>
public sealed class CharacterDialogSublimation : Component
{
    /// <summary>Leaves the level for the place where the character is won.</summary>
    [Pending("characters")]
    public Action<bool>? OnClickCallBack;

    [Pending("characters")]
    public Action? OnClickLoadCharacter;

    /// <summary>Starts the level.</summary>
    [Pending("characters")]
    public Action? OnClickGoToLevel;
}
