using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>On a pet that is part of a scene: hides it while locked.</summary>
public sealed class PetShowController : Component
{
    /// <summary>Holds unless the object's name, such as "PNCM_show", says otherwise.</summary>
    public PetEnum petId = PetEnum.PNCM;

    protected override void OnStart()
    {
        if (Owner.Name.Split('_') is [var name, _] && Enum.TryParse<PetEnum>(name, out var named)) petId = named;
        Owner.SetActive(PetDataManager.Instance.GetPetDataByPetId(petId) is { IsUnLock: true });
    }
}
