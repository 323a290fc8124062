/*
 * Connects the scene of a reveal with its overlay. The scene registers itself as the controller,
 * TellIfLoaded raises Loaded once that scene has its model, and OnAnimationEnded passes the
 * overlay's end on to the scene. ClearWorld drops the controller, after which IsCharacterLoad is
 * false until another scene has registered and loaded.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>What the reveals of characters and pets share.</summary>
public abstract class RevealManager<T> : KeptSingleton<T>, IShowManager, IRevealManager
    where T : RevealManager<T>, new()
{
    /// <summary>Runs once when the player is back.</summary>
    public Action? EndCharacterShowAction;

    private RevealSceneController? controller;

    public Signal<bool> Loaded { get; } = new();

    public bool IsCharacterLoad => controller != null && controller.IsLoaded;

    public List<GameState> CurrentShowGameStates { get; } = [];

    Action? IShowManager.EndAction
    {
        get => EndCharacterShowAction;
        set => EndCharacterShowAction = value;
    }

    /// <summary>
    /// Without an earlier state this is None, which ExitToMyWorld treats like the level selection:
    /// the panels stay as they are.
    /// </summary>
    protected static StateName CameFrom => (StateName)(GameApp.State.LastState?.GetName() ?? (int)StateName.None);

    public void SetCharacterShowController(RevealSceneController scene) => controller = scene;

    public bool TellIfLoaded()
    {
        if (!IsCharacterLoad) return false;

        Loaded.Raise(true);
        return true;
    }

    public void OnAnimationEnded() => controller.OrNone()?.Reveal();

    public void ClearWorld()
    {
        controller.OrNone()?.Clear();
        controller = null;
    }

    public abstract void ExitGetCharacterState();

    /// <summary>The panels of any other state, such as a level's result, would come back without their scene.</summary>
    protected void ExitToMyWorld()
    {
        var isElsewhere = CameFrom is not (StateName.None or StateName.SelectLevelState);
        if (isElsewhere)
        {
            // The order matters: MyWorld is shown last, or HideAllUI would hide it as well.
            UIManager.Instance.HideAllUI();
            this.ForgetPanels();
            UIManager.Instance.ShowUI(GameState.MyWorld);
        }

        GameApp.State.ActiveState(StateName.SelectLevelState);
    }
}
