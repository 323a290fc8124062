using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Pets;

/// <summary>Shows pets in colour, and as dolls of unpainted wood while they are locked.</summary>
public static class PetPictures
{
    private const string Sheet = "TextureUI/PetIcon/Pet_";

    public static void ShowPet(this Image image, PetData pet) => Show(image, pet, $"Icon_{pet.PetId}");

    /// <summary>The bust for cards of kits.</summary>
    public static void ShowPetOfKit(this Image image, PetData pet) =>
        Show(image, pet, $"level_kit_{pet.PetId.ToString().ToUpperInvariant()}");

    private static void Show(Image image, PetData pet, string name)
    {
        image.Sprite = Resources.Load<Sprite>(Sheet + name + (pet.IsUnlocked ? "" : "_gray"));
        image.Color = pet.IsUnlocked ? Color.White : BundlePicture.WoodLight;
    }
}
