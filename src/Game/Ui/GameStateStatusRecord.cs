namespace Brenvale.Game.Ui;

/// <summary>Where a panel was opened from, to go back there.</summary>
public sealed class GameStateStatusRecord
{
    public GameState gameState = GameState.NONE;
    public UIGroup uiGroup = UIGroup.SECOND;

    /// <summary>The panel was given data when it opened, so its state alone can't open it again.</summary>
    public bool NeedsData;
}
