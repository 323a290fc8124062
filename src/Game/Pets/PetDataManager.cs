/*
 * Answers lookups of pets from SamplePet alone, and gives empty or fixed results for the other
 * questions. Callers have to expect null for a pet, as the pass's tab does when it hides the
 * picture.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The player's pets.</summary>
public sealed class PetDataManager : InnerSingleton<PetDataManager>
{
    [Pending("pets")]
    public Sprite? GetGuidePetSprite() => null;

    [Pending("pets")]
    public void ClearSimplePetDatas()
    {
    }

    [Pending("pets")]
    public void UpdatePetDataFromServer(List<PetUnlockData> pets)
    {
    }

    [Pending("pets")]
    public Action<PetEnum>? PetAnimationEndAction;

    /// <summary>The only pet so far; a debug option adds it.</summary>
    [Pending("pets")]
    public PetData? SamplePet { get; set; }

    /// <summary>
    /// Without a SamplePet the left side is null, which equals no PetEnum, not even None, so the
    /// result is null just as for a different pet.
    /// </summary>
    [Pending("pets")]
    public PetData? GetPetDataByPetId(PetEnum pet) => SamplePet?.m_PetId == pet ? SamplePet : null;

    [Pending("pets")]
    public bool IsPetCanUnlock(PetEnum pet) => false;

    [Pending("pets")]
    public List<PetData> GetAllUnlockPetDatas() => [];

    [Pending("pets")]
    public Action<PetEnum>? PetUnlockActionSuc;

    [Pending("pets")]
    public (bool IsRunning, List<int> Ways) GetPetActivityIsActived(int petId) => (false, []);

    [Pending("pets")]
    public int GetOpenPetCount() => 0;
}
