namespace Brenvale.Game.Characters;

/// <summary>What the save holds about the character of each level.</summary>
public sealed class CharacterSublimationData
{
    /// <summary>Whether a character with one form is shown.</summary>
    public bool GetLevelShowCharacter(PuzzleName level) => Shown(level).Value;

    public void SetLevelShowCharacterState(PuzzleName level, bool isShown) => Shown(level).Value = isShown;

    /// <summary>The form in which a character with two forms is shown.</summary>
    public CharacterForm GetLevelShowCharacterLevel(PuzzleName level) => (CharacterForm)Form(level).Value;

    public void SetLevelShowCharacterLevelState(PuzzleName level, CharacterForm form) => Form(level).Value = (int)form;

    /// <summary>Whether the character has been placed.</summary>
    public bool GetLevelSublimateState(PuzzleName level) => Placed(level).Value;

    public void SetLevelSublimateState(PuzzleName level, bool isPlaced) => Placed(level).Value = isPlaced;

    /// <summary>Whether the player was told once where to get the character.</summary>
    public bool GetLevelShowGoToActivity(PuzzleName level) => SourceTold(level).Value;

    public void SetLevelShowGoToActivity(PuzzleName level, bool wasTold) => SourceTold(level).Value = wasTold;

    /// <summary>Whether the player was told once that the character can no longer be got.</summary>
    public bool GetLevelShowCharacterNoWayGet(PuzzleName level) => EndTold(level).Value;

    public void SetLevelShowCharacterNoWayGet(PuzzleName level, bool wasTold) => EndTold(level).Value = wasTold;

    private static StoredBool Shown(PuzzleName level) => new($"QM_levelShowCharacterState_{level}");

    private static StoredInt Form(PuzzleName level) => new($"QM_levelShowCharacterLevelState_{level}", fallback: -1);

    private static StoredBool Placed(PuzzleName level) => new($"QM_levelShowCharacterSublimateState_{level}");

    private static StoredBool SourceTold(PuzzleName level) => new($"QM_showGoToActivity_{level}");

    private static StoredBool EndTold(PuzzleName level) => new($"QM_levelShowCharacterNoWayGet_{level}");
}
