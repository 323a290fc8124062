namespace Brenvale.Game.Ui;

/// <summary>The buttons of a dialog whose texts the caller gives.</summary>
public enum CommonDialogEnumType
{
    None = -1,
    YesAndNo = 0,
    OnlyYes = 1,
}
