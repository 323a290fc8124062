namespace Brenvale.Game.Ui;

/// <summary>The whole place of an item that can be taken out of a list.</summary>
public sealed class ButtonExtent : PickUpArea;
