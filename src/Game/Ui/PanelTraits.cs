namespace Brenvale.Game.Ui;

/// <summary>What is special about a panel.</summary>
[Flags]
public enum PanelTraits
{
    None = 0,
    OnSecondLayer = 1, // whatever layer the caller asks for
    Backmost = 2, // under the other panels of its layer
    HasGuideVariant = 4, // the first level shows the template whose path ends in "Guide"
    Kept = 8, // hidden and shown again, never destroyed
    MainPage = 16, // one of the pages that the player returns to
    NoCheatCheck = 64, // shown even to a player with the cheat flag
    FitsOnlyTablets = 128, // on smaller screens the layer keeps its scale
    Screen = 256, // the player can leave it and come back; other panels are dialogs of the screen below them
    StaysBelow = 512, // stays open below the screen for which the player leaves it
    NotAfterLevels = 1024, // a level that was started from it leads back to the screen before
}
