namespace Brenvale.Game.Ui;

/// <summary>A pop-up that some feature would like to show.</summary>
/// <param name="PopupWindowDelegate">Shows it if it is due.</param>
/// <param name="IsIndependentDlg">It only greets the player; it never follows another pop-up.</param>
internal sealed record PopupInfo(PopupWindowManager.PopupWindowDelegate? PopupWindowDelegate, bool IsIndependentDlg, object?[] Parameter);
