using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Home;

/// <summary>The character that a kit wins and its pet, grey until the player has them.</summary>
public sealed class KitCompanions : Component
{
    public Image charactorImg = null!;
    public Image petImg = null!;

    private BundlePicture? picture;

    public bool HasCharacter => charactorImg.Owner.ActiveSelf;

    public void Show(Kit kit)
    {
        var character = CharactorDataManager.Instance.GetCharactorDataByKit(kit) is { } found && found.IsOpen() ? found : null;
        charactorImg.Owner.SetActive(character is not null);
        picture ??= new BundlePicture(charactorImg);
        if (character is null) picture.Release();
        else picture.Show(character.IsUnLocked() ? CharactorPictures.Bust(character) : CharactorPictures.GrayBust(character));

        var pet = character is { IsHavePet: true } ? PetDataManager.Instance.GetPetDataByPetId((PetEnum)character.GetPetId) : null;
        petImg.Sprite = pet is null ? null : Resources.Load<Sprite>(pet.IsUnLock ? pet.PetImgKitFilePath : pet.PetImgKitGrayFilePath);
        petImg.Owner.SetActive(petImg.Sprite != null);
    }

    protected override void OnDestroyed() => picture?.Release();
}
