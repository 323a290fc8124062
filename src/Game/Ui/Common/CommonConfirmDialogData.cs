namespace Brenvale.Game.Ui;

/// <summary>What a dialog with one button says. A text by its number counts before a written one.</summary>
public sealed class CommonConfirmDialogData
{
    public int infoID = -1;
    public int confirmTextID = -1;
    public string confirmText = "";
    public string infoText = "";
    public Action? confirmCallBackFunc;
    public Action? closeCallBackFunc;
}
