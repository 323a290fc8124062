using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// Shows and hides all panels: whatever is drawn over the scene has a <see cref="GameState"/>, opens and closes through this, and
/// is open once at the most.
/// </summary>
public sealed partial class UIManager : KeptSingleton<UIManager>
{
    private static readonly AppLocal<Action<GameState>?> stateChanged = new();
    private static readonly AppLocal<Action<GameState, GameState>?> uiHideChanged = new();
    private static readonly AppLocal<Action<GameState>?> stateChangeFinished = new();

    /// <summary>The layers in the order of <see cref="UIGroup"/>.</summary>
    public List<Canvas> uiCanvasList = [];

    // The usual dialogs refer to the player's data, so they wait until it is there.
    private bool _canShowNormal;

    /// <summary>Raised with a state that is about to be shown, before its panel is made.</summary>
    public static event Action<GameState>? OnGameStateChanged
    {
        add => stateChanged.Value += value;
        remove => stateChanged.Value -= value;
    }

    /// <summary>Raised with the state that is on top now and the one that was removed.</summary>
    public static event Action<GameState, GameState>? OnUIHideChanged
    {
        add => uiHideChanged.Value += value;
        remove => uiHideChanged.Value -= value;
    }

    /// <summary>Raised with a state whose panel has just been made.</summary>
    public static event Action<GameState>? OnGameStateChangeFinished
    {
        add => stateChangeFinished.Value += value;
        remove => stateChangeFinished.Value -= value;
    }

    /// <summary>The panels that exist: all open ones, and the kept ones also while they are hidden.</summary>
    public Dictionary<GameState, SceneObject> UIDic { get; } = [];

    /// <summary>The open states, the latest one last.</summary>
    public List<GameState> UIStateList { get; } = [];

    /// <summary>The states that stay open when all are hidden.</summary>
    public List<GameState> UILockList { get; } = [];

    public void Init()
    {
        UserDataManager.LoadDataComplate -= OnLoadDataComplate;
        UserDataManager.LoadDataComplate += OnLoadDataComplate;
    }

    /// <summary>Panels are destroyed with the application.</summary>
    public void DestroyCallBack()
    {
    }

    private void OnLoadDataComplate(bool isLoaded) => _canShowNormal = true;
}
