namespace Brenvale.Game.Shell;

/// <summary>A level that is being played; whoever starts it loads its scene.</summary>
public sealed class PuzzleLevelState() : SceneState(StateName.PuzzleLevelState)
{
    public override void OnExit() => Ui.HideUI(GameState.CommonAnimationDialog);
}
