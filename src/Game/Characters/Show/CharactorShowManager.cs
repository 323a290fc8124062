using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Characters;

/// <summary>Opens the scene in which the player looks at characters, and passes the detail screen's commands on to it.</summary>
public sealed class CharactorShowManager : KeptSingleton<CharactorShowManager>, IShowManager
{
    /// <summary>Runs once when the player is back.</summary>
    public Action? EndCharactorShowAction;

    /// <summary>Raised by the gallery before a show, so that screens can listen to its end again.</summary>
    public Signal CharactorShowAction { get; } = new();
    public AchievementFromScene m_fromScene = AchievementFromScene.NONE;

    private CharactorShowSceneController? controller;
    private DataPanelBase? detailPanel;

    public CharacterEnum CurrentCharactor { get; set; }

    /// <summary>The gallery's tag, whose characters the arrows lead through.</summary>
    public CharactorEnterType CurrentCharactorEnterType { get; set; }

    public bool IsEnterScene => controller != null;

    public List<GameState> currentShowGameStates { get; } = [];

    Action? IShowManager.EndAction
    {
        get => EndCharactorShowAction;
        set => EndCharactorShowAction = value;
    }

    /// <summary>Opens the show, after downloading the character if need be.</summary>
    public void ShowCharctor(CharacterEnum character, AchievementFromScene fromScene = AchievementFromScene.NONE)
    {
        (CurrentCharactor, m_fromScene) = (character, fromScene);
        if (AssetProvider.IsLevelDownloaded(CharacterModel.BundleOf(character))) EnterShow();
        else DownloadAndShow(character, 0);
    }

    public void ClearWorld()
    {
        controller.OrNone()?.Clear();
        (controller, detailPanel) = (null, null);
    }

    public void SetCharactorShowController(CharactorShowSceneController scene) => controller = scene;

    public void SetCharatorDetailPanel(DataPanelBase? panel) => detailPanel = panel;

    public void RefreshCharactorDetailUI(CharacterEnum character) => detailPanel.OrNone()?.Init(character);

    public void MoveLeftCharactor() => controller.OrNone()?.Slide(-1);

    public void MoveRightCharactor() => controller.OrNone()?.Slide(1);

    /// <summary>Shows the form that <see cref="SetCurrentShowCharactorLevel"/> has just stored.</summary>
    public void SwitchCharactorLevel(CharacterEnum character, CharactorLevel form) => controller.OrNone()?.SwitchForm(character, form);

    public void RotateCurrentCharactor() => controller.OrNone()?.RotateCurrentCharactor();

    public CharactorLevel GetCurrentShowCharactorLevel(CharacterEnum character) => (CharactorLevel)ShownForm(character).Value;

    public void SetCurrentShowCharactorLevel(CharacterEnum character, CharactorLevel form) => ShownForm(character).Value = (int)form;

    /// <summary>A finished download enters the show again, also from within it.</summary>
    internal static void DownloadAndShow(CharacterEnum character, int direction) => AssetProvider.DownloadMultiAsset(
        CharactorDownloads.Around(character, direction),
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
