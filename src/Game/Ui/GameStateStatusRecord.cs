namespace Brenvale.Game.Ui;

/// <summary>Where a panel was opened from, to go back there.</summary>
public sealed class GameStateStatusRecord
{
    public GameState gameState = GameState.NONE;
    public UIGroup uiGroup = UIGroup.SECOND;
}
