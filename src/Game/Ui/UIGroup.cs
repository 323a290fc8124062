namespace Brenvale.Game.Ui;

/// <summary>The layers of the interface, each drawn over the one before.</summary>
public enum UIGroup
{
    BASE = 0,
    FIRST = 1, // screens
    SECOND = 2, // dialogs, toasts, loading and rewards
    THIRD = 3, // login and account conflicts
}
