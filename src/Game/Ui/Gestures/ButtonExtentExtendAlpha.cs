namespace Brenvale.Game.Ui;

/// <summary>The picture on an item that can be taken out of a list.</summary>
public sealed class ButtonExtentExtendAlpha : PickUpArea;
