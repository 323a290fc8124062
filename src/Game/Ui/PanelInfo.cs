namespace Brenvale.Game.Ui;

/// <summary>A panel as the panel table describes it.</summary>
/// <param name="State">The screen, dialog or pop-up.</param>
/// <param name="Template">Where its template is in the resources.</param>
/// <param name="Fit">How the layer of the screens is scaled once the panel is there; null leaves it as it is.</param>
/// <param name="Traits">What is special about it.</param>
/// <param name="Below">The screen that opens below it when the player comes back to it; none for most.</param>
/// <param name="Skips">The screens that it passes over on the way back.</param>
public sealed record PanelInfo(
    GameState State, string Template, AdapterScreen? Fit, PanelTraits Traits, GameState Below, IReadOnlyList<GameState> Skips);
