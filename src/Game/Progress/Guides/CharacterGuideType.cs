namespace Brenvale.Game.Progress;

/// <summary>The guides that the characters screen can be part of.</summary>
public enum CharacterGuideType
{
    Default = 0,
    UpgradeCharacterAtSecondWorldGuideStep = 1,
}
