/*
 * Fills the character and pet images of a kit card; Show must run before HasCharacter is read,
 * because that property only reports whether Show left the character image active.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Home;

/// <summary>The character that a kit wins and its pet, unpainted until the player has them.</summary>
public sealed class KitCompanions : Component
{
    public Image CharacterImg = null!;
    public Image PetImg = null!;

    private BundlePicture? picture;

    public bool HasCharacter => CharacterImg.Owner.ActiveSelf;

    public void Show(Kit kit)
    {
        // A character that is not open counts as missing, so its pet is hidden as well.
        var character = CharacterDataManager.Instance.GetCharacterDataByKit(kit) is { } found && found.IsOpen() ? found : null;
        CharacterImg.Owner.SetActive(character is not null);
        picture ??= new BundlePicture(CharacterImg);
        // Without a character, the picture from the kit shown before is let go.
        if (character is null) picture.Release();
        else picture.Show(character.IsUnlocked() ? CharacterPictures.Bust(character) : CharacterPictures.GrayBust(character));

        var pet = character is { IsHavePet: true } ? PetDataManager.Instance.GetPetDataByPetId((PetEnum)character.GetPetId) : null;
        PetImg.Owner.SetActive(pet is not null);
        if (pet is not null) PetImg.ShowPetOfKit(pet);
    }

    protected override void OnDestroyed() => picture?.Release();
}
