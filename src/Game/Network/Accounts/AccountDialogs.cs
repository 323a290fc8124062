using System.Globalization;

namespace Brenvale.Game.Network;

/// <summary>What the account layer tells and asks the player. Most of it may be due before there is any data of the player.</summary>
internal static class AccountDialogs
{
    public static void Tell(string text, float height = 80) =>
        UIManager.Instance.ShowCommonDialog(CommonDialogEnumType.OnlyYes, bodyInfoText: text, bodyInfoTextHeight: height);

    public static void TellOnLogin(string text, float height = 80) => UIManager.Instance.ShowCommonDialogOnLogin(
        CommonDialogEnumType.OnlyYes, bodyInfoText: text, IsReplacenewLine: true, bodyInfoTextHeight: height, group: UIGroup.SECOND);

    /// <summary>Stays open through the landing that follows a login, which hides all other panels.</summary>
    public static void TellAfterLogin(string text) => UIManager.Instance.ShowCommonDialogOnLogin(
        CommonDialogEnumType.OnlyYes, bodyInfoText: text, group: UIGroup.SECOND, lockState: true);

    public static void TellFailure(int code) => Tell(FailureText(code));

    public static void TellSaveFull() => UIManager.Instance.ShowToast(Texts.Get(TextId.SaveFull));

    public static void AskToRetry(int code, Action onYes, Action onNo) => UIManager.Instance.ShowCommonDialogOnLogin(
        CommonDialogEnumType.YesAndNo, bodyInfoText: FailureText(code), onClickYes: onYes, onClickNo: onNo, group: UIGroup.SECOND);

    public static void AskToPlaySignedOut(Action onYes, Action onNo) => UIManager.Instance.ShowCommonDialogOnLogin(
        CommonDialogEnumType.YesAndNo, cancleText: Texts.Get(TextId.AccountQuit), bodyInfoText: Texts.Get(TextId.AccountSignedOut),
        onClickYes: onYes, onClickNo: onNo, group: UIGroup.THIRD, lockState: true, backBtnEnanble: false);

    private static string FailureText(int code) => string.Create(CultureInfo.InvariantCulture, $"{Texts.Get(TextId.NoConnection)}({code})");
}
