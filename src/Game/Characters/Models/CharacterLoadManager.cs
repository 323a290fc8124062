/*
 * Loads character bundles and turns their templates into hidden copies that are layered, given the
 * sound setting, placed and then shown. Init reads the placement table and has to run before level
 * positions can be found. The level path keeps one model in CurrentGameObject, answers later
 * requests by changing its form and visibility, and uses levelRequest to drop late answers;
 * ClearCharacter ends that cycle. The screen path hands its copy to the callback and keeps no
 * reference. Pets are loaded beside both through PetLoadManager, with currentIsShowPet carrying
 * the wanted visibility to a level pet that arrives later.
 */
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Pets;
using Brenvale.Game.Profile;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Characters;

/// <summary>Loads the models of characters: bare for the character scenes, placed in a finished level, or placed in a screen.</summary>
public sealed class CharacterLoadManager : InnerSingleton<CharacterLoadManager>
{
    private const string LevelLayer = "PuzzleShow";
    private const string ScreenLayer = "UI";

    /// <summary>This pet is so large that it stands beside its owner in screens.</summary>
    private const int LargePet = 1;
    private const float LargePetX = -60;

    /// <summary>
    /// Vector3 and Quaternion keep their components in public fields, which System.Text.Json skips
    /// by default; without IncludeFields the placements would read as zeros.
    /// </summary>
    private readonly JsonSerializerOptions placementFormat = new() { IncludeFields = true, PropertyNameCaseInsensitive = true };

    private readonly Dictionary<CharacterEnum, Placements?> placements = [];
    private bool currentIsShowPet;

    /// <summary>Counts level requests, so that the answer to one that was replaced or cleared can be dropped.</summary>
    private int levelRequest;

    /// <summary>The model that stands in the level.</summary>
    public SceneObject? CurrentGameObject { get; private set; }

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    private static bool IsPreview => PuzzleManager.Instance.IsPreviewMode;

    public void Init()
    {
        placements.Clear();
        foreach (var row in LocalModelManager.Instance.CharactorsPostion_CharactorPos.GetAllBeans())
            placements[(CharacterEnum)row.Id] = JsonSerializer.Deserialize<Placements>(row.LevelPostion, placementFormat);
    }

    /// <summary>
    /// Null when the character has no row, its row holds no level map, or the map lacks the level;
    /// the model then keeps the pose it was copied with.
    /// </summary>
    public CharacterPositionInfo? GetCharacterPositionInfo(CharacterEnum character, PuzzleName level) =>
        placements.GetValueOrDefault(character)?.CharacterPositionToLevel?.GetValueOrDefault((int)level);

    /// <summary>Gives the template of a model, or null when its bundle can't be had. The caller unloads the bundle.</summary>
    public void LoadCharacterFromDisk(CharacterEnum character, Action<CharacterEnum, SceneObject?> finish) =>
        BrenAssetBundleManager.GetAsset<SceneObject>(character.ToString(), template =>
        {
            if (template == null) Log.Info("brenvale go == null");
            finish(character, template);
        });

    /// <summary>Shows a level's character. While a model stands there, only its visibility and form change.</summary>
    public void LoadCharacterAndInstantiate(CharacterEnum character, PuzzleName level, SceneObject? parent, bool isMy)
    {
        if (Characters.GetCharacterDataById(character) is not { } data) return;

        var choices = CharacterSublimationManager.Instance.CharacterSublimationData;
        var form = !data.IsLevelCharacter ? CharacterForm.None
            : isMy ? choices.GetLevelShowCharacterLevel(level)
            : OtherPlayerDataManager.Instance.GetLevelShowCharacterLevel();
        // Another player's character is always shown. The player's own follows the stored choice:
        // the form for a character with two forms, the flag for one with a single form.
        var isShown = !isMy || (data.IsLevelCharacter ? form != CharacterForm.None : choices.GetLevelShowCharacter(level));
        if (CurrentGameObject != null)
        {
            // The standing model is reused without comparing it with the requested character, so
            // ClearCharacter must come first when a different one is to appear.
            SetCurrentCharacterShowState(isShown, character, form);
            return;
        }

        // Both numbers are captured now and compared when the asset arrives. If request 4 is
        // pending and ClearCharacter moves the counter to 5, answer 4 places nothing; a scene
        // switch in between has the same effect.
        var (request, scenes) = (++levelRequest, App.Current.Get<Scenes>());
        var scene = scenes.SwitchCount;
        BrenAssetBundleManager.GetCachedAsset<SceneObject>(character.ToString(), template =>
        {
            if (template == null || request != levelRequest || scene != scenes.SwitchCount) return;

            PlaceInLevel(template, data, GetCharacterPositionInfo(character, level), parent, isMy);
            // PlaceInLevel has just set CurrentGameObject, which this call needs to show the
            // hidden copy. In the player's own preview false is passed, yet a character with two
            // forms still appears because the method overrides it.
            SetCurrentCharacterShowState(isShown && !(isMy && IsPreview), character, form);
        });
    }

    /// <summary>Places a model in a screen, with the player's own pet. The model then belongs to the caller.</summary>
    public void LoadCharacterAndInstantiate(
        CharacterEnum character, CharacterForm form, SceneObject? parent, Action<SceneObject, CharacterEnum>? callback, bool isMyself,
        Vector3 position, Quaternion rotation, Vector3 scale)
    {
        if (Characters.GetCharacterDataById(character) is not { } data) return;

        BrenAssetBundleManager.GetCachedAsset<SceneObject>(character.ToString(), template =>
        {
            // The parent is checked only when the asset arrives; without one, no copy is made and
            // the callback does not run.
            if (template == null || parent == null) return;

            var model = Copy(template, parent, ScreenLayer);
            (model.LocalPosition, model.LocalRotation, model.LocalScale) = (position, rotation, scale);
            CharacterModel.ShowForm(model, form);
            model.SetActive(true);
            // Only X changes: for the large pet, a position of (10, 5, 0) becomes (-60, 5, 0).
            var petPlace = data.GetPetId == LargePet ? position with { X = LargePetX } : position;
            if (isMyself) LoadPetModel(data, ScreenLayer, parent, new(petPlace, rotation, scale));
            callback?.Invoke(model, character);
        });
    }

    /// <summary>A preview always shows a character with two forms, in the first one.</summary>
    public void SetCurrentCharacterShowState(bool isShown, CharacterEnum character, CharacterForm form)
    {
        if (Characters.GetCharacterDataById(character) is not { } data) return;

        var isPreviewed = data.IsLevelCharacter && IsPreview;
        // Comes before the model check, so the pet's wanted visibility is stored even while no
        // model stands in the level.
        if (!isPreviewed) SetPetModelVisible(isShown);
        if (CurrentGameObject == null) return;

        CharacterModel.ShowForm(CurrentGameObject, isPreviewed ? CharacterForm.First : form);
        CurrentGameObject.SetActive(isShown || isPreviewed);
    }

    public void ClearCharacter()
    {
        // Raised even when no model exists, since a pending load would otherwise place its model
        // after the clear.
        levelRequest++;
        CurrentGameObject.OrNone()?.Destroy();
        CurrentGameObject = null;
    }

    public void SetSoundActive(bool isActive)
    {
        if (CurrentGameObject == null) return;

        CharacterModel.SetVoicesActive(CharacterModel.FormOf(CurrentGameObject, CharacterForm.First), isActive);
        CharacterModel.SetVoicesActive(CharacterModel.FormOf(CurrentGameObject, CharacterForm.Second), isActive);
    }

    private static SceneObject Copy(SceneObject template, SceneObject? parent, string layer)
    {
        var model = CharacterModel.CopyHidden(template, parent);
        model.SetLayerDeep(Layers.Find(layer));
        CharacterModel.ApplySoundSetting(model);
        return model;
    }

    private void PlaceInLevel(SceneObject template, CharacterData data, CharacterPositionInfo? place, SceneObject? parent, bool isMy)
    {
        var model = Copy(template, parent != null ? parent : PuzzleManager.Instance.Scene.OrNone()?.PuzzleEffectObj, LevelLayer);
        CurrentGameObject = model;
        if (place is not null) (model.Position, model.Rotation, model.LocalScale) = (place.Position, place.Rotation, place.Scale);

        if (!isMy) LoadOtherPlayersPet(data, parent, place);
        else if (!IsPreview) LoadPetModel(data, LevelLayer, parent, place);
        else if (data.Id == FortuneManager.Instance.CharacterID) model.GetOrAdd<PetraController>();
    }

    private static void LoadOtherPlayersPet(CharacterData data, SceneObject? parent, CharacterPositionInfo? place)
    {
        // The pet appears only if the other player's pet id is above 0 and matches the pet of this
        // character.
        if (OtherPlayerDataManager.Instance.GetPetId() is > 0 and var pet && pet == data.GetPetId)
            PetLoadManager.Instance.LoadPetAndInstantiate((PetEnum)pet, place, parent, LevelLayer, null);
    }

    private void LoadPetModel(CharacterData data, string layer, SceneObject? parent, CharacterPositionInfo? place)
    {
        if (data.OwnedPet is not { } pet) return;

        // The callback reads currentIsShowPet on arrival, so a level pet follows the latest
        // visibility even if it changed during loading; a screen pet is activated regardless.
        PetLoadManager.Instance.LoadPetAndInstantiate(
            pet, place, parent, layer, (_, model, _) => model.OrNone()?.SetActive(layer == ScreenLayer || currentIsShowPet));
    }

    private void SetPetModelVisible(bool isVisible)
    {
        currentIsShowPet = isVisible;
        PetLoadManager.Instance.SetPetVisible(isVisible);
    }

    /// <summary>A character's places, by the numbers of the levels.</summary>
    private sealed record Placements(
        [property: JsonPropertyName("CharacterPostionToLevel")] Dictionary<int, CharacterPositionInfo>? CharacterPositionToLevel);
}
