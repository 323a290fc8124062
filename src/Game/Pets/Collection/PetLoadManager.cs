using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Pets;

/// <summary>Loads the models of pets: bare for the scenes that show them, or placed in a level or a screen.</summary>
public sealed class PetLoadManager : InnerSingleton<PetLoadManager>
{
    private const string ScreenLayer = "UI";

    /// <summary>In a level a pet stands this far from its owner, as a share of their size.</summary>
    private const float Distance = 0.2f;

    private SceneObject? current;

    /// <summary>Counts the calls of <see cref="ClearPet"/>, so that a model that arrives after one is dropped.</summary>
    private int clearings;

    /// <summary>Places a pet's model. Nothing happens, and nobody is told, when there is no model or its place is gone.</summary>
    public void LoadPetAndInstantiate(
        PetEnum pet, CharacterPositionInfo? place, SceneObject? parent, string layer, Action<PetEnum, SceneObject, string>? finish)
    {
        if (PetDataManager.Instance.GetPetDataByPetId(pet) is null) return;

        var (cleared, isInLevel, scenes) = (clearings, parent == null, App.Current.Get<Scenes>());
        var scene = scenes.SwitchCount;
        BrenAssetBundleManager.GetCachedAsset<SceneObject>(pet.ToString(), template =>
        {
            var isGone = isInLevel ? scene != scenes.SwitchCount : parent == null;
            if (template == null || isGone || cleared != clearings) return;

            current = template.Copy(isInLevel ? PuzzleManager.Instance.Scene.OrNone()?.PuzzleEffectObj : parent);
            current.SetLayerDeep(Layers.Find(layer));
            if (place is not null) Put(current, place, layer);
            finish?.Invoke(pet, current, layer);
        });
    }

    /// <summary>Gives the template of a pet's model, or null when its bundle can't be had.</summary>
    public void LoadPetAndInstanceForShow(PetEnum pet, Action<PetEnum, SceneObject?> finish) =>
        BrenAssetBundleManager.GetAsset<SceneObject>(pet.ToString(), template => finish(pet, template));

    public void SetPetVisible(bool isVisible) => current.OrNone()?.SetActive(isVisible);

    public void ClearPet()
    {
        clearings++;
        current.OrNone()?.Destroy();
        current = null;
    }

    private static void Put(SceneObject model, CharacterPositionInfo place, string layer)
    {
        model.LocalScale = place.Scale;
        if (layer == ScreenLayer)
        {
            (model.LocalPosition, model.LocalRotation) = (place.Position, place.Rotation);
            return;
        }

        var aside = Distance * place.Scale.X;
        (model.Position, model.Rotation) = (place.Position - new Vector3(aside, 0, aside), place.Rotation);
    }
}
