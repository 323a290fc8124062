/*
 * Runs a stage on which one character at a time is looked at and swapped for its neighbour in a
 * circular list. OnStart builds the list, opens the detail panel and then the loading screen, and
 * loads the first model, which ShowFirst puts into a slot. Slide brings a neighbour in on the next
 * slot, and FinishSlide makes it the current one when the movement ends. Until then Current still
 * names the leaving character, although currentSlot is already that of the coming one.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Framework;
using Brenvale.Game.Pets;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Characters;

/// <summary>The stage of the show scene: one character stands on it, and the next one slides in on the other slot.</summary>
public sealed class CharactorShowSceneController : Component
{
    private const float OffsetX = 2.23f;
    private const float RotateSpeed = 5;
    private const float SlideSeconds = 0.5f;
    private const float LongestLoading = 5;

    public SceneObject m_CharactorContainer = null!;
    public List<SceneObject> m_CharactorSlots = [];
    public SceneObject m_GetPetEffect = null!;

    private CharactorShowModels models = null!;
    private List<CharacterEnum> characters = [];
    private int currentIndex;
    private int currentSlot;
    private bool isSliding;
    /// <summary>
    /// The angle turned so far, shared by the slots. Slide sets the coming slot straight but leaves
    /// this value, so the next turn goes on from it.
    /// </summary>
    private float hadRotate;

    private static CharactorShowManager Manager => CharactorShowManager.Instance;

    private CharacterEnum Current => characters[currentIndex];

    /// <param name="direction">-1 for the previous character, 1 for the next.</param>
    public void Slide(int direction)
    {
        // With two slots, a second slide during the movement would take the slot that is still
        // leaving.
        if (characters.Count < 2 || isSliding || !models.Has(Current)) return;

        var target = Neighbour(direction);
        if (!AssetProvider.IsLevelDownloaded(CharacterModel.BundleOf(characters[target])))
        {
            CharactorShowManager.DownloadAndShow(characters[target], direction);
            return;
        }

        // No callback is passed, so the slide goes on only if the model is there right after this
        // call; otherwise it ends before any state has changed.
        models.Load(characters[target]);
        if (!models.Has(characters[target])) return;

        isSliding = true;
        var leaving = m_CharactorSlots[currentSlot];
        // Slots take turns: with two, 0 leads to 1 and 1 back to 0. For direction 1 the coming
        // slot starts at x = -2.23 and the leaving one ends at 2.23; for -1 the sides are swapped.
        currentSlot = (currentSlot + 1) % m_CharactorSlots.Count;
        var coming = m_CharactorSlots[currentSlot];
        (coming.LocalPosition, coming.LocalRotation) = (new Vector3(-direction * OffsetX, 0, 0), Quaternion.Identity);
        models.Show(characters[target], coming);
        Animate.LocalX(leaving, direction * OffsetX, SlideSeconds).Ease(Ease.InOutSine);
        // Both movements last equally long, and just this one carries the callback, so that
        // FinishSlide runs once for a slide.
        Animate.LocalX(coming, 0, SlideSeconds).Ease(Ease.InOutSine).OnDone(() => FinishSlide(target));
    }

    public void SwitchForm(CharacterEnum character, CharactorLevel form)
    {
        if (character == Current && models.Has(character)) models.SwitchForm(character, form);
    }

    public void RotateCurrentCharactor()
    {
        hadRotate -= App.Current.Get<InputState>().AxisX * RotateSpeed;
        m_CharactorSlots[currentSlot].Rotation = Angles.ToRotation(0, hadRotate, 0);
    }

    public void Clear()
    {
        // The delayed call is still waiting if the stage is cleared before the first model came or
        // the time ran out.
        CancelCalls(HideLoading);
        m_CharactorSlots.ForEach(Animate.Kill);
        m_GetPetEffect.SetActive(false);
        models.Clear();
    }

    protected override void OnStart()
    {
        this.Listen(() => ref PetDataManager.Instance.PetAnimationEndAction, PetAnimationEndAction);
        Manager.SetCharactorShowController(this);
        models = new CharactorShowModels(m_CharactorContainer);
        characters = ListAround(Manager.CurrentCharactor);
        // ListAround returns a list that holds the character in every case, so the index can't be
        // -1.
        currentIndex = characters.IndexOf(Manager.CurrentCharactor);

        var panel = UIManager.Instance.ShowUIWithInputData(GameState.CharacterDetailsPanel, UIGroup.SECOND, Current);
        Manager.SetCharatorDetailPanel(panel.OrNone()?.Get<DataPanelBase>());
        UIManager.Instance.ShowUI(GameState.Loading, UIGroup.SECOND);
        // Uncovers the detail panel after 5 seconds even if the model is still loading; ShowFirst
        // cancels this when the model comes sooner.
        CallLater(HideLoading, LongestLoading);
        models.Load(Current, ShowFirst);
    }

    /// <summary>The owned characters of the gallery's tag, else all owned ones; a locked character is shown alone.</summary>
    private static List<CharacterEnum> ListAround(CharacterEnum character)
    {
        foreach (var tag in new[] { (int)Manager.CurrentCharactorEnterType, 0 })
        {
            var owned = CharactorDataManager.Instance.GetCharactorDatasByTag(tag).Where(data => data.IsUnLocked() && data.IsOpen())
                .Select(data => data.characterEnum).ToList();
            if (owned.Contains(character)) return owned;
        }

        return [character];
    }

    private static void Leave()
    {
        UIManager.Instance.HideUI(GameState.CharacterDetailsPanel);
        GameApp.State.ActiveState(StateName.SelectLevelState);
    }

    private void HideLoading() => UIManager.Instance.HideUI(GameState.Loading);

    /// <summary>
    /// Wraps at both ends: with 3 characters, index 0 and direction -1 give (0 - 1 + 3) % 3 = 2.
    /// Without the added count the remainder would be -1.
    /// </summary>
    private int Neighbour(int direction) => (currentIndex + direction + characters.Count) % characters.Count;

    private void ShowFirst(bool isLoaded)
    {
        // Voices are heard only once the detail screen is on top.
        CancelCalls(HideLoading);
        HideLoading();
        if (!isLoaded)
        {
            RevealPanel.ShowLoadError(Leave);
            return;
        }

        models.Show(Current, m_CharactorSlots[currentSlot]);
        LoadNeighbours();
    }

    private void LoadNeighbours()
    {
        models.Preload(characters[Neighbour(-1)]);
        models.Preload(characters[Neighbour(1)]);
    }

    private void FinishSlide(int target)
    {
        // Has to come before currentIndex changes, because Current is read from it and would then
        // name the character that has just slid in.
        models.Park(Current);
        (currentIndex, isSliding) = (target, false);
        LoadNeighbours();
        Manager.CurrentCharactor = Current;
        Manager.RefreshCharactorDetailUI(Current);
    }

    private void PetAnimationEndAction(PetEnum pet)
    {
        // Missing pet data gives null, which differs from every id and ends here too. ShowPet is
        // reached only for a pet that belongs to the current character.
        if (PetDataManager.Instance.GetPetDataByPetId(pet)?.GetMannerCharacterId != (int)Current || !models.ShowPet(Current)) return;

        m_GetPetEffect.SetActive(true);
        m_GetPetEffect.Get<ParticleEffect>()?.Play();
    }
}
