/*
 * Shows the new pet's picture on the overlay's card. The sprite is read directly from the
 * resources, so the opening stage starts within Init, without a callback.
 */
using Brenvale.Engine;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Characters;

/// <summary>The card that turns over while a new pet's model loads.</summary>
public sealed class PetNewGetAnimationPanel : RevealPanel
{
    protected override IRevealManager Manager => GetPetManager.Instance;

    public override void Init(object? data)
    {
        if (PetDataManager.Instance.GetPetDataByPetId(GetPetManager.Instance.CurrentCharacter) is not { } pet) return;

        RoleImage.Sprite = Resources.Load<Sprite>(pet.PetImgFilePath);
        ChangeBgByRarityLevel(isSsr: pet.RarityLevel == PetRarityLevel.SSR);
        PlayAnimation();
    }

    /// <summary>
    /// Init loads no bundle, so there is none to release.
    /// </summary>
    public override void Reset()
    {
    }
}
