/*
 * Hands pet models to a callback, which runs before the load method returns. The general load
 * passes on null in place of an object, while the load for showing takes a prefab named after the
 * enum member.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Pets;

/// <summary>Loads the models of pets.</summary>
public sealed class PetLoadManager : InnerSingleton<PetLoadManager>
{
    [Pending("pets")]
    public void LoadPetAndInstantiate(
        PetEnum pet, CharacterPostionInfo? place, SceneObject? parent, string layer, Action<PetEnum, SceneObject?, string>? finish) =>
        finish?.Invoke(pet, null, layer);

    /// <summary>
    /// Passes null for a pet that has no data, so the callback must cope with a missing object.
    /// Renaming a PetEnum member changes the path that is loaded.
    /// </summary>
    [Pending("pets")]
    public void LoadPetAndInstanceForShow(PetEnum pet, Action<PetEnum, SceneObject?> finish) =>
        finish(pet, PetDataManager.Instance.GetPetDataByPetId(pet) is null ? null : Resources.Load<SceneObject>($"prefab/Pets/{pet}"));

    [Pending("pets")]
    public void SetPetVisible(bool isVisible)
    {
    }
}
