using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Characters;

/// <summary>Celebrates a character, or a second form, that the player just got.</summary>
public sealed class GetCharactorManager : RevealManager<GetCharactorManager>
{
    /// <summary>Raised by the gallery before an unlock, so that screens can listen to the reveal's end again.</summary>
    public Signal GetCharactorAction { get; } = new();

    public CharacterEnum CurrentCharactor { get; set; }

    public CharactorLevel CurrentCharactorLevel { get; set; } = CharactorLevel.None;

    public void ShowCharctor(CharacterEnum character, CharactorLevel form)
    {
        (CurrentCharactor, CurrentCharactorLevel) = (character, form);
        GameApp.State.ActiveState(StateName.GetCharactorState);
    }

    public override void ExitGetCharactorState()
    {
        if (CameFrom != StateName.CharactorShowState)
        {
            ExitToMyWorld();
            return;
        }

        var show = CharactorShowManager.Instance;
        if (CurrentCharactorLevel == CharactorLevel.Second) show.SetCurrentShowCharactorLevel(CurrentCharactor, CharactorLevel.Second);

        // Without a download, which could fail and leave the player here; the show has its own way back.
        (show.CurrentCharactor, show.m_fromScene) = (CurrentCharactor, AchievementFromScene.NONE);
        GameApp.State.ActiveState(StateName.CharactorShowState);
    }
}
