namespace Brenvale.Game.Ui;

/// <summary>A manager that shows characters or pets in a scene of their own.</summary>
public interface IShowManager : IKeepsPanels
{
    /// <summary>Runs once when the player is back from the show.</summary>
    Action? EndAction { get; set; }

    /// <summary>Takes what it showed out of the scene.</summary>
    void ClearWorld();
}
