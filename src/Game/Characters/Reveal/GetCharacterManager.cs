using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Characters;

/// <summary>Celebrates a character, or a second form, that the player just got.</summary>
public sealed class GetCharacterManager : RevealManager<GetCharacterManager>
{
    /// <summary>Raised by the gallery before an unlock, so that screens can listen to the reveal's end again.</summary>
    public Signal GetCharacterAction { get; } = new();

    public CharacterEnum CurrentCharacter { get; set; }

    public CharacterForm CurrentCharacterLevel { get; set; } = CharacterForm.None;

    public void ShowCharacter(CharacterEnum character, CharacterForm form)
    {
        (CurrentCharacter, CurrentCharacterLevel) = (character, form);
        GameApp.State.ActiveState(StateName.GetCharactorState);
    }

    public override void ExitGetCharacterState()
    {
        if (CameFrom != StateName.CharactorShowState)
        {
            ExitToMyWorld();
            return;
        }

        var show = CharacterShowManager.Instance;
        if (CurrentCharacterLevel == CharacterForm.Second) show.SetCurrentShowCharacterLevel(CurrentCharacter, CharacterForm.Second);

        // Without a download, which could fail and leave the player here; the show has its own way back.
        (show.CurrentCharacter, show.FromScene) = (CurrentCharacter, AchievementFromScene.NONE);
        GameApp.State.ActiveState(StateName.CharactorShowState);
    }
}
