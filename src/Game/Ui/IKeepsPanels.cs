namespace Brenvale.Game.Ui;

/// <summary>A manager whose scene takes the screen: it puts the open panels aside and brings them back afterwards.</summary>
public interface IKeepsPanels
{
    /// <summary>What was open when the scene began.</summary>
    List<GameState> CurrentShowGameStates { get; }
}
