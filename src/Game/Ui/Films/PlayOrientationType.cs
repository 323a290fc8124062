namespace Brenvale.Game.Ui;

/// <summary>How a film is held.</summary>
public enum PlayOrientationType
{
    landscape = 0,
    portrait = 1,
}
