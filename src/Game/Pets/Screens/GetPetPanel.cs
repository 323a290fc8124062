using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Pets;

/// <summary>The notice of the gacha. Its input is the character to whom the pet belongs.</summary>
public sealed class GetPetPanel : PetPieceNotice
{
    protected override GameState State => GameState.GetPetPanel;

    private CharacterData? Character => CharacterDataManager.Instance.GetCharacterDataById(Pet?.GetMannerCharacterId ?? 0);

    protected override PetData? Find(object? data) =>
        CharacterUi.RecordOf(data) is { IsHavePet: true } owner ? base.Find(owner.GetPetId) : null;

    protected override void Go()
    {
        if (Character is { } owner) Ui.ShowCharactersPanelByEnterType(owner.Id);
    }

    protected override void OnClosed() => GachaManager.Instance.UnlockScreenClosed.Raise();
}
