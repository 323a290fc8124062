using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>
/// Shows and hides all panels: whatever is drawn over the scene has a <see cref="GameState"/>, opens and closes through this, and
/// is open once at the most.
/// </summary>
public sealed partial class UIManager : KeptSingleton<UIManager>
{
    private static readonly AppLocal<Signal<GameState>> panelOpening = new(() => new());
    private static readonly AppLocal<Signal<GameState, GameState>> panelHidden = new(() => new());
    private static readonly AppLocal<Signal<GameState>> panelOpened = new(() => new());

    /// <summary>The layers in the order of <see cref="UIGroup"/>.</summary>
    public List<Canvas> UiCanvasList = [];

    // The usual dialogs refer to the player's data, so they wait until it is there.
    private bool canShowNormal;

    /// <summary>Raised with a state that is about to be shown, before its panel is made.</summary>
    public static Signal<GameState> PanelOpening => panelOpening.Value;

    /// <summary>Raised with the state that is on top now and the one that was removed.</summary>
    public static Signal<GameState, GameState> PanelHidden => panelHidden.Value;

    /// <summary>Raised with a state whose panel has just been made.</summary>
    public static Signal<GameState> PanelOpened => panelOpened.Value;

    /// <summary>Goods should fly to their counters in the top bar.</summary>
    public Signal<ShowAnimationData> GoodsArrived { get; } = new();

    /// <summary>The panels that exist: all open ones, and the kept ones also while they are hidden.</summary>
    public Dictionary<GameState, SceneObject> PanelsByState { get; } = [];

    /// <summary>The open states, the latest one last.</summary>
    public List<GameState> OpenStates { get; } = [];

    /// <summary>The states that stay open when all are hidden.</summary>
    public List<GameState> LockedStates { get; } = [];

    public void Init()
    {
        UserDataManager.LoadDataComplete.Remove(OnLoadDataComplete);
        UserDataManager.LoadDataComplete.Add(OnLoadDataComplete);
    }

    private void OnLoadDataComplete(bool isLoaded) => canShowNormal = true;
}
