using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>A pet's picture on the colour of its rarity.</summary>
public sealed class PetPortrait : Component
{
    private const int Grounds = 4;

    public Image Picture = null!;

    public void Show(PetData pet)
    {
        Picture.ShowPet(pet);
        Get<Image>()!.Sprite = Resources.Load<Sprite>($"ui/tile_{Math.Clamp((int)pet.RarityLevel, 0, Grounds - 1)}");
    }
}
