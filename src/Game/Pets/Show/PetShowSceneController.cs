/*
 * Runs the stage of the showcase. OnStart lists the unlocked pets, hands itself to PetShowManager
 * and loads the chosen pet with its two neighbours, so that a slide usually finds its model ready.
 * Take receives each model, keeps it hidden in the container and places it only if it is the
 * current pet. Slide moves to a neighbour, loads around the new place and tells the manager who is
 * shown. Clear ends the visit, and models that arrive afterwards are released.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Pets;

/// <summary>The cushion of the showcase: one of the player's pets sits on it, and the next one slides in.</summary>
public sealed class PetShowSceneController : Component
{
    private const float ModelScale = 2.5f;
    private const float LongestLoading = 5;

    public SceneObject PetContainer = null!;
    public List<SceneObject> PetSlots = [];
    public SceneObject GetPetEffect = null!;

    private readonly Dictionary<PetEnum, SceneObject> models = [];
    /// <summary>
    /// Pets whose load is under way or done. It keeps a model from being loaded twice, and a failed
    /// load takes its pet out again.
    /// </summary>
    private readonly HashSet<PetEnum> requested = [];
    private List<PetEnum> pets = [];
    private StageSlots slots = null!;
    private int index;
    private bool isCleared;

    private static PetShowManager Manager => PetShowManager.Instance;

    /// <param name="direction">-1 for the previous pet, 1 for the next.</param>
    public void Slide(int direction)
    {
        if (index < 0 || pets.Count < 2 || slots.IsSliding) return;

        // Asks again for a model that couldn't be had.
        LoadAround();
        var target = Neighbour(direction);
        // Both models must be there. Otherwise the press is ignored, and a later one works once
        // the loads have finished.
        if (!models.ContainsKey(pets[index]) || !models.TryGetValue(pets[target], out var next)) return;

        slots.Slide(direction, slot => Place(pets[target], next, slot), () =>
        {
            // Parks the old pet while index still points at it; loading and Show then rely on the
            // new index.
            Park(models[pets[index]]);
            index = target;
            LoadAround();
            Manager.Show(pets[index]);
        });
    }

    public void RotateCurrentPet() => slots.Turn();

    /// <summary>Plays what the pet does; after a single movement it rests again.</summary>
    public void ChangeAnimatorState(PetEnum pet, PetAiState state)
    {
        if (!models.TryGetValue(pet, out var model) || model.Get<Animator>() is not { } animator) return;
        // While the Arder movement plays, further states are ignored, so that it isn't cut short
        // or restarted.
        if (animator.Current.Name != nameof(PetAiState.Arder)) animator.Play(state.ToString());
    }

    public void Clear()
    {
        isCleared = true;
        // Without this the pending timer could close a Loading screen that belongs to whatever
        // comes next.
        CancelCalls(HideLoading);
        slots.Stop();
        GetPetEffect.SetActive(false);
        foreach (var (pet, model) in models)
        {
            model.Destroy();
            Unload(pet);
        }

        models.Clear();
    }

    protected override void OnStart()
    {
        this.Listen(PetDataManager.Instance.AnimationEnded, Celebrate);
        slots = new StageSlots(PetSlots);
        pets = PetDataManager.Instance.GetAllUnlockPetDatas().ConvertAll(pet => pet.PetId);
        // This is -1 when the chosen pet isn't among the unlocked ones; nothing is loaded then,
        // and Slide does nothing.
        index = pets.IndexOf(Manager.CurrentPet);
        Manager.Begin(this);
        if (index < 0)
        {
            HideLoading();
            return;
        }

        UIManager.Instance.ShowUI(GameState.Loading, UIGroup.SECOND);
        // Lifts the Loading screen at the latest after this delay, even if the model never comes.
        CallLater(HideLoading, LongestLoading);
        LoadAround();
    }

    private static void HideLoading() => UIManager.Instance.HideUI(GameState.Loading);

    private static void Unload(PetEnum pet) => BrenAssetBundleManager.UnloadAssetBundle(pet.ToString(), force: true);

    private static void Place(PetEnum pet, SceneObject model, SceneObject slot)
    {
        CharacterModel.PutUnder(model, slot);
        // Sizes are relative to PNCM, which always gets 2.5. If its PrefabSize were 0.8, a pet of
        // 1.2 would get 2.5 * 1.2 / 0.8 = 3.75.
        model.LocalScale = new Vector3(ModelScale * SizeOf(pet) / SizeOf(PetEnum.PNCM));
        model.SetActive(true);
    }

    private static float SizeOf(PetEnum pet) => PetDataManager.Instance.GetPetDataByPetId(pet)?.PrefabSize ?? 1;

    /// <summary>
    /// Adding the count keeps the sum from going negative: of three pets, -1 from place 0 gives 2,
    /// and 1 from place 2 gives 0.
    /// </summary>
    private int Neighbour(int direction) => (index + direction + pets.Count) % pets.Count;

    private void Park(SceneObject model)
    {
        model.SetActive(false);
        model.SetParent(PetContainer);
    }

    private void LoadAround()
    {
        // The current pet is asked for first. With one or two pets some of these places coincide,
        // and the requested set drops the repeats.
        foreach (var place in new[] { index, Neighbour(-1), Neighbour(1) })
        {
            if (requested.Add(pets[place])) PetLoadManager.Instance.LoadPetAndInstanceForShow(pets[place], Take);
        }
    }

    private void Take(PetEnum pet, SceneObject? template)
    {
        if (template == null)
        {
            requested.Remove(pet);
            return;
        }

        // The stage was cleared while this pet was loading, so its bundle is released here; Clear
        // only knew the models that had already arrived.
        if (isCleared)
        {
            Unload(pet);
            return;
        }

        models[pet] = CharacterModel.CopyHidden(template, PetContainer);
        // Neighbours stay hidden until a slide; only the current pet's arrival ends the loading
        // screen.
        if (pet != pets[index]) return;

        Place(pet, models[pet], slots.Current);
        CancelCalls(HideLoading);
        HideLoading();
    }

    private void Celebrate(PetEnum pet)
    {
        if (!models.TryGetValue(pet, out var model)) return;

        GetPetEffect.SetActive(true);
        GetPetEffect.Get<ParticleEffect>()?.Play();
        model.SetActive(true);
    }
}
