namespace Brenvale.Game.Home;

/// <summary>The entrance column of the city list.</summary>
public sealed class MainPanelActivityEnter : EntranceColumn;
