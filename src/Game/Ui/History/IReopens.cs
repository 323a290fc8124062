namespace Brenvale.Game.Ui;

/// <summary>A screen that its state alone can't open again, since it shows a kit, a tab or a reply of the server.</summary>
public interface IReopens
{
    /// <summary>
    /// What opens the screen again as it is now, and gives false once that makes no sense any more. It runs when this panel is gone:
    /// it may keep a kit or a tab, and asks the server for everything else.
    /// </summary>
    Func<bool> Reopener { get; }
}
