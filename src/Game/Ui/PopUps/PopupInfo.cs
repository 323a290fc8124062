namespace Brenvale.Game.Ui;

/// <summary>A pop-up that some feature would like to show.</summary>
/// <param name="popupWindowDelegete">Shows it if it is due.</param>
/// <param name="isIndependentDlg">It only greets the player; it never follows another pop-up.</param>
internal sealed record PopupInfo(PopupWindowManager.PopupWindowDelegete? popupWindowDelegete, bool isIndependentDlg, object?[] paramet);
