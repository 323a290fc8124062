namespace Brenvale.Game.Ui;

/// <summary>What a dialog with one button says. A text id takes precedence over a literal text.</summary>
public sealed class CommonConfirmDialogData
{
    public int InfoID = -1;
    public int ConfirmTextID = -1;
    public string ConfirmText = "";
    public string InfoText = "";
    public Action? ConfirmCallBackFunc;
    public Action? CloseCallBackFunc;
}
