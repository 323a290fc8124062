using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Characters;

/// <summary>
/// The models of one visit of the show scene: loaded on demand, parked out of sight, each with the pose that it was left in.
/// </summary>
internal sealed class CharacterShowModels(SceneObject container)
{
    /// <summary>A resumed greeting still has its last movement to make.</summary>
    private const float LatestPose = 0.85f;

    private static readonly Vector3 PetPlace = new(0.3f, 0, 0.16f);

    private readonly Dictionary<CharacterEnum, SceneObject> models = [];
    private readonly Dictionary<CharacterEnum, SceneObject> pets = [];
    private readonly Dictionary<CharacterEnum, (string State, float Time)> poses = [];
    private readonly HashSet<CharacterEnum> requested = [];
    private bool isCleared;

    public bool Has(CharacterEnum character) => models.ContainsKey(character);

    /// <summary>Loads a character and its pet, unless that was asked for before; tells whether the model came.</summary>
    public void Load(CharacterEnum character, Action<bool>? onLoaded = null)
    {
        if (!requested.Add(character)) return;

        LoadPet(character);
        CharacterLoadManager.Instance.LoadCharacterFromDisk(character, (_, template) =>
        {
            if (isCleared)
            {
                if (template != null) Unload(character);
                return;
            }

            if (template == null) requested.Remove(character);
            else models[character] = CharacterModel.CopyHidden(template, container);
            onLoaded?.Invoke(template != null);
        });
    }

    /// <summary>Loads a character over the next frames; <see cref="Load"/> still gives it at once meanwhile.</summary>
    public void Preload(CharacterEnum character)
    {
        if (requested.Contains(character)) return;

        BrenAssetBundleManager.PreloadModels(CharacterModel.BundleOf(character), () =>
        {
            if (!isCleared && container != null) Load(character);
        });
    }

    public void Show(CharacterEnum character, SceneObject slot)
    {
        var model = models[character];
        CharacterModel.PutUnder(model, slot);
        CharacterModel.ApplySoundSetting(model);
        CharacterModel.ShowForm(model, FormOf(character));
        model.SetActive(true);
        Resume(character, FormOf(character));
        ShowPet(character);
    }

    public void Park(CharacterEnum character)
    {
        RememberPose(character, FormOf(character));
        models[character].SetActive(false);
        CharacterModel.PutUnder(models[character], container);
        if (pets.TryGetValue(character, out var pet)) pet.SetActive(false);
    }

    /// <summary>The new form goes on in the pose of the other one.</summary>
    public void SwitchForm(CharacterEnum character, CharacterForm form)
    {
        RememberPose(character, form == CharacterForm.First ? CharacterForm.Second : CharacterForm.First);
        CharacterModel.ShowForm(models[character], form);
        Resume(character, form);
    }

    /// <summary>Stands the pet beside its shown owner if the player has it; true when it is there.</summary>
    public bool ShowPet(CharacterEnum character)
    {
        if (!pets.TryGetValue(character, out var pet) || !models.TryGetValue(character, out var owner) || !owner.ActiveSelf) return false;

        CharacterModel.PutUnder(pet, owner.Parent!);
        pet.LocalPosition = PetPlace;
        pet.SetActive(CharacterDataManager.Instance.GetCharacterDataById(character)?.OwnedPet is not null);
        return pet.ActiveSelf;
    }

    public void Clear()
    {
        isCleared = true;
        foreach (var (character, model) in models)
        {
            model.Destroy();
            Unload(character);
        }

        models.Clear();
    }

    private static CharacterForm FormOf(CharacterEnum character) => CharacterShowManager.Instance.GetCurrentShowCharacterLevel(character);

    private static void Unload(CharacterEnum character) => BrenAssetBundleManager.UnloadAssetBundle(character.ToString(), force: true);

    private void LoadPet(CharacterEnum character)
    {
        if (CharacterDataManager.Instance.GetCharacterDataById(character) is not { IsHavePet: true } data) return;

        PetLoadManager.Instance.LoadPetAndInstanceForShow((PetEnum)data.GetPetId, (_, template) =>
        {
            if (template == null || isCleared || pets.ContainsKey(character)) return;

            pets[character] = CharacterModel.CopyHidden(template, container);
            ShowPet(character);
        });
    }

    private void RememberPose(CharacterEnum character, CharacterForm form)
    {
        if (CharacterModel.FormOf(models[character], form).Get<Animator>()?.Current is { Name: not (null or "") } pose)
            poses[character] = (pose.Name, Math.Min(pose.Time, LatestPose));
    }

    private void Resume(CharacterEnum character, CharacterForm form)
    {
        var shown = CharacterModel.FormOf(models[character], form);
        if (!poses.TryGetValue(character, out var pose) || shown.Get<Animator>() is not { } animator || !animator.HasState(pose.State))
            return;

        animator.Play(pose.State, pose.Time);
        CharacterModel.SetVoicesActive(shown, false);
    }
}
