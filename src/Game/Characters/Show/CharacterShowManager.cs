using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Characters;

/// <summary>Opens the scene in which the player looks at characters, and passes the detail screen's commands on to it.</summary>
public sealed class CharacterShowManager : KeptSingleton<CharacterShowManager>, IShowManager
{
    /// <summary>Runs once when the player is back.</summary>
    public Action? EndCharacterShowAction;

    /// <summary>Raised by the gallery before a show, so that screens can listen to its end again.</summary>
    public Signal CharacterShowAction { get; } = new();
    public AchievementFromScene FromScene = AchievementFromScene.NONE;

    private CharacterShowSceneController? controller;
    private DataPanelBase? detailPanel;

    public CharacterEnum CurrentCharacter { get; set; }

    /// <summary>The gallery's tag, whose characters the arrows lead through.</summary>
    public CharacterEnterType CurrentCharacterEnterType { get; set; }

    public bool IsEnterScene => controller != null;

    public List<GameState> CurrentShowGameStates { get; } = [];

    Action? IShowManager.EndAction
    {
        get => EndCharacterShowAction;
        set => EndCharacterShowAction = value;
    }

    /// <summary>Opens the show, after downloading the character if need be.</summary>
    public void ShowCharacter(CharacterEnum character, AchievementFromScene fromScene = AchievementFromScene.NONE)
    {
        (CurrentCharacter, FromScene) = (character, fromScene);
        if (AssetProvider.IsLevelDownloaded(CharacterModel.BundleOf(character))) EnterShow();
        else DownloadAndShow(character, 0);
    }

    public void ClearWorld()
    {
        controller.OrNone()?.Clear();
        (controller, detailPanel) = (null, null);
    }

    public void SetCharacterShowController(CharacterShowSceneController scene) => controller = scene;

    public void SetCharacterDetailPanel(DataPanelBase? panel) => detailPanel = panel;

    public void RefreshCharacterDetailUI(CharacterEnum character) => detailPanel.OrNone()?.Init(character);

    public void MoveLeftCharacter() => controller.OrNone()?.Slide(-1);

    public void MoveRightCharacter() => controller.OrNone()?.Slide(1);

    /// <summary>Shows the form that <see cref="SetCurrentShowCharacterLevel"/> has just stored.</summary>
    public void SwitchCharacterLevel(CharacterEnum character, CharacterForm form) => controller.OrNone()?.SwitchForm(character, form);

    public void RotateCurrentCharacter() => controller.OrNone()?.RotateCurrentCharacter();

    public CharacterForm GetCurrentShowCharacterLevel(CharacterEnum character) => (CharacterForm)ShownForm(character).Value;

    public void SetCurrentShowCharacterLevel(CharacterEnum character, CharacterForm form) => ShownForm(character).Value = (int)form;

    /// <summary>A finished download enters the show again, also from within it.</summary>
    internal static void DownloadAndShow(CharacterEnum character, int direction) => AssetProvider.DownloadMultiAsset(
        CharacterDownloads.Around(character, direction),
        () =>
        {
            HideLoading();
            EnterShow();
        },
        HideLoading);

    private static void EnterShow() => GameApp.State.ActiveState(StateName.CharactorShowState);

    private static void HideLoading() => UIManager.Instance.HideUI(GameState.Loading);

    private static StoredInt ShownForm(CharacterEnum character) => new($"CurCharactorShowLevel_{character}", KeyStore.Account);
}
