using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Pets;

/// <summary>Gives Tock a sample pet for this run, which shows the pet button, its guide and the pet's reveal.</summary>
public sealed class PetDebugOptions : IDebugOptions
{
    private static PetDataManager Pets => PetDataManager.Instance;

    [Pending("pets")]
    public void AddLockedPet()
    {
        Pets.SamplePet = new PetData
        {
            m_PetId = PetEnum.PNCM,
            GetMannerCharacterId = (int)CharacterEnum.PNC,
            PetNormalUnlockType = GoodsType.PetHomeToken,
        };
        CharactorDataManager.Instance.SetIsPetPieceReceived(true);
    }

    [Pending("pets")]
    public void WinPet()
    {
        if (Pets.SamplePet is not { } pet) return;
        pet.IsUnLock = true;
        Pets.PetUnlockActionSuc.Raise(pet.m_PetId);
        GetPetManager.Instance.ShowPet(pet.m_PetId);
    }
}
