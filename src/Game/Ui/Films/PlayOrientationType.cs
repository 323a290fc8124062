namespace Brenvale.Game.Ui;

/// <summary>The orientation of a film.</summary>
public enum PlayOrientationType
{
    landscape = 0,
    portrait = 1,
}
