namespace Brenvale.Game.Ui;

/// <summary>What a dialog with one button says. A text id takes precedence over a literal text.</summary>
public sealed class CommonConfirmDialogData
{
    public int infoID = -1;
    public int confirmTextID = -1;
    public string confirmText = "";
    public string infoText = "";
    public Action? confirmCallBackFunc;
    public Action? closeCallBackFunc;
}
