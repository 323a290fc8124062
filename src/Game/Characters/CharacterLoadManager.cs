/*
 * Gives one shared entry point for preparing, placing, showing and clearing character models and
 * their sound. The methods return at once with no effect, and currentGameObject is null even after
 * a load, so callers must handle having no model. The two load overloads are told apart by the
 * PuzzleName argument.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>Loads the models of characters.</summary>
public sealed class CharacterLoadManager : InnerSingleton<CharacterLoadManager>
{
    [Pending("characters")]
    public void SetSoundActive(bool isActive)
    {
    }

    [Pending("characters")]
    public void Init()
    {
    }

    [Pending("characters")]
    public void ClearCharacter()
    {
    }

    [Pending("characters")]
    public void LoadCharacterAndInstantiate(CharacterEnum character, SceneObject parent, bool isFromMyself)
    {
    }

    [Pending("characters")]
    public SceneObject? currentGameObject => null;

    [Pending("characters")]
    public void SetCurrentCharacterShowState(bool state, CharacterEnum character, CharactorLevel form)
    {
    }

    /// <summary>Places the character as the player has chosen for that level.</summary>
    [Pending("characters")]
    public void LoadCharacterAndInstantiate(CharacterEnum character, PuzzleName puzzleName, SceneObject? parent, bool isMy)
    {
    }
}
