using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Characters;

/// <summary>The stage of the show scene: one character stands on it, and the next one slides in on the other slot.</summary>
public sealed class CharacterShowSceneController : Component
{
    private const float LongestLoading = 5;

    public SceneObject CharacterContainer = null!;
    public List<SceneObject> CharacterSlots = [];
    public SceneObject GetPetEffect = null!;

    private CharacterShowModels models = null!;
    private StageSlots slots = null!;
    private List<CharacterEnum> characters = [];
    private int currentIndex;
    private bool isScreenOpened;

    private static CharacterShowManager Manager => CharacterShowManager.Instance;

    private CharacterEnum Current => characters[currentIndex];

    /// <param name="direction">-1 for the previous character, 1 for the next.</param>
    public void Slide(int direction)
    {
        if (characters.Count < 2 || slots.IsSliding || !models.Has(Current)) return;

        var target = Neighbour(direction);
        if (!AssetProvider.IsLevelDownloaded(CharacterModel.BundleOf(characters[target])))
        {
            CharacterShowManager.DownloadAndShow(characters[target], direction);
            return;
        }

        models.Load(characters[target]);
        if (!models.Has(characters[target])) return;

        slots.Slide(direction, slot => models.Show(characters[target], slot), () => FinishSlide(target));
    }

    public void SwitchForm(CharacterEnum character, CharacterForm form)
    {
        if (character == Current && models.Has(character)) models.SwitchForm(character, form);
    }

    public void RotateCurrentCharacter() => slots.Turn();

    public void Clear()
    {
        CancelCalls();
        slots.Stop();
        GetPetEffect.SetActive(false);
        models.Clear();
    }

    protected override void OnStart()
    {
        this.Listen(PetDataManager.Instance.AnimationEnded, OnPetAnimationEnded);
        Manager.SetCharacterShowController(this);
        (models, slots) = (new CharacterShowModels(CharacterContainer), new StageSlots(CharacterSlots));
        characters = ListAround(Manager.CurrentCharacter);
        currentIndex = characters.IndexOf(Manager.CurrentCharacter);

        // Making the stage, the model and the screen in one frame would take too long, and none of them is seen alone.
        Painter.Current.HideFrames(2);
        CallLater(LoadFirst, 0);
    }

    /// <summary>The owned characters of the gallery's tag, else all owned ones; a locked character is shown alone.</summary>
    private static List<CharacterEnum> ListAround(CharacterEnum character)
    {
        foreach (var tag in new[] { (int)Manager.CurrentCharacterEnterType, 0 })
        {
            var owned = CharacterDataManager.Instance.GetCharactorDatasByTag(tag).Where(data => data.IsUnlocked() && data.IsOpen())
                .Select(data => data.CharacterEnum).ToList();
            if (owned.Contains(character)) return owned;
        }

        return [character];
    }

    private static void Leave()
    {
        UIManager.Instance.HideUI(GameState.CharacterDetailsPanel);
        GameApp.State.ActiveState(StateName.SelectLevelState);
    }

    private void LoadFirst()
    {
        UIManager.Instance.ShowUI(GameState.Loading, UIGroup.SECOND);
        CallLater(OpenScreen, LongestLoading);
        models.Load(Current, isLoaded => CallLater(() => ShowFirst(isLoaded), 0));
    }

    /// <summary>Where the model takes long to come, the screen opens without it, so that the player can leave.</summary>
    private void OpenScreen()
    {
        if (isScreenOpened) return;
        isScreenOpened = true;
        var panel = UIManager.Instance.ShowUIWithInputData(GameState.CharacterDetailsPanel, UIGroup.SECOND, Current);
        Manager.SetCharacterDetailPanel(panel.OrNone()?.Get<DataPanelBase>());

        // Voices are heard only once the detail screen is on top.
        UIManager.Instance.HideUI(GameState.Loading);
    }

    private int Neighbour(int direction) => (currentIndex + direction + characters.Count) % characters.Count;

    private void ShowFirst(bool isLoaded)
    {
        OpenScreen();
        if (!isLoaded)
        {
            RevealPanel.ShowLoadError(Leave);
            return;
        }

        models.Show(Current, slots.Current);
        LoadNeighbours();
    }

    private void LoadNeighbours()
    {
        models.Preload(characters[Neighbour(-1)]);
        models.Preload(characters[Neighbour(1)]);
    }

    private void FinishSlide(int target)
    {
        models.Park(Current);
        currentIndex = target;
        LoadNeighbours();
        Manager.CurrentCharacter = Current;
        Manager.RefreshCharacterDetailUI(Current);
    }

    private void OnPetAnimationEnded(PetEnum pet)
    {
        if (PetDataManager.Instance.GetPetDataByPetId(pet)?.GetMannerCharacterId != (int)Current || !models.ShowPet(Current)) return;

        GetPetEffect.SetActive(true);
        GetPetEffect.Get<ParticleEffect>()?.Play();
    }
}
