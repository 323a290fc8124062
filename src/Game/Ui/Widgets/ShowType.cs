namespace Brenvale.Game.Ui;

/// <summary>Which texts of a timed notice are seen.</summary>
public enum ShowType
{
    Time = 0, // a fixed label with a time behind it
    Common = 1, // one text
}
