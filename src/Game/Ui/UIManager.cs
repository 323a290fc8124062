using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Ui;

/// <summary>Shows and hides all panels.</summary>
[Pending("ui")]
public sealed class UIManager : KeptSingleton<UIManager>
{
    private static readonly AppLocal<Action<GameState>?> stateChanged = new();
    private GameState mainPanel = GameState.MyWorld;

    /// <summary>Raised before a panel is made.</summary>
    public static ref Action<GameState>? OnGameStateChanged => ref stateChanged.Value;

    /// <summary>The open panels, the latest one last.</summary>
    public List<GameState> UIStateList { get; } = [];

    public void Init()
    {
    }

    public void DestroyCallBack()
    {
    }

    public SceneObject? ShowUI(GameState state, UIGroup group = UIGroup.FIRST, bool lockState = false)
    {
        HideUI(state);
        OnGameStateChanged?.Invoke(state);
        UIStateList.Add(state);
        return null;
    }

    public SceneObject? ShowUIWithInputData(GameState state, UIGroup group = UIGroup.FIRST, object? data = null, bool lockState = false) =>
        ShowUI(state, group, lockState);

    public void HideUI(GameState state = GameState.NONE, bool force = false) => UIStateList.Remove(state);

    public void HideAllUI() => UIStateList.Clear();

    public void HideAllUIWithoutGameState(GameState gameState) => UIStateList.RemoveAll(state => state != gameState);

    public bool IsOpenPanel(GameState state) => UIStateList.Contains(state);

    public bool IsContainSomeUi(GameState gameState) => UIStateList.Contains(gameState);

    public bool IsContainSomeUiList(List<GameState> gameStates) => UIStateList.Exists(gameStates.Contains);

    public GameState GetCurrentState() => UIStateList.LastOrDefault();

    public SceneObject? GetObjByGameState(GameState state) => null;

    public void ActiveSpecifyUiObj(GameState state)
    {
    }

    public void ActiveUIObj(List<GameState> states)
    {
    }

    public void UnActiveUIObj(List<GameState> states)
    {
    }

    public GameState GetCurrentSelectMainPanel() => mainPanel;

    public void SetCurrentSelectMainPanel(GameState selectMainPanel) => mainPanel = selectMainPanel;

    public void SetAdapterScreen(AdapterScreen widthAdapter, UIGroup group = UIGroup.FIRST, float matchWidthOrHeight = 0, bool SafeAreaStretch = false)
    {
    }

    public SceneObject? ShowCommonDialog(
        CommonDialogEnumType commonDialogEnumType,
        string yesText = "",
        string cancleText = "",
        string bodyInfoText = "",
        Action? onClickYes = null,
        Action? onClickNo = null) => ShowUI(GameState.CommonDialog, UIGroup.SECOND);

    /// <summary>One of the dialogs whose texts are known.</summary>
    public void ShowCommonDialog(
        CommonDialogEnum commonDlgEnum,
        Action? sureAction = null,
        Action? cancleAction = null,
        UIGroup group = UIGroup.SECOND,
        bool isChangeZorder = false) => ShowUI(GameState.CommonDialog, group);
}
