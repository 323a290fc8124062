/*
 * Answers, per level, whether a character was placed, whether it is shown and in which form. The
 * answers are constants, false or CharactorLevel.None, and the setters store nothing, so a value
 * set here is not read back.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Characters;

/// <summary>Which levels have been given their character.</summary>
public sealed class CharacterSublimationData
{
    [Pending("characters")]
    public bool GetLevelSublimateState(PuzzleName level) => false;

    [Pending("characters")]
    public bool GetLevelShowCharacter(PuzzleName level) => false;

    [Pending("characters")]
    public void SetLevelShowCharacterState(PuzzleName level, bool value)
    {
    }

    [Pending("characters")]
    public CharactorLevel GetLevelShowCharacterLevel(PuzzleName level) => CharactorLevel.None;

    [Pending("characters")]
    public void SetLevelShowCharacterLevelState(PuzzleName level, CharactorLevel form)
    {
    }
}
