using System.Globalization;

namespace Brenvale.Game.Network;

/// <summary>What the account layer tells and asks the player. Most of it may be due before there is any data of the player.</summary>
internal static class AccountDialogs
{
    public static void Tell(string text, float height = 80) =>
        UIManager.Instance.ShowDialog(new(text) { BodyHeight = height });

    public static void TellOnLogin(string text, float height = 80) =>
        UIManager.Instance.ShowDialogOnLogin(new(text) { BodyHeight = height }, UIGroup.SECOND);

    /// <summary>Stays open through the landing that follows a login, which hides all other panels.</summary>
    public static void TellAfterLogin(string text) => UIManager.Instance.ShowDialogOnLogin(new(text), UIGroup.SECOND, lockState: true);

    public static void TellFailure(int code) => Tell(FailureText(code));

    public static void TellSaveFull() => UIManager.Instance.ShowToast(Texts.Get(TextId.SaveFull));

    public static void AskToRetry(int code, Action onYes, Action onNo) => UIManager.Instance.ShowDialogOnLogin(
        new(FailureText(code)) { IsQuestion = true, OnYes = onYes, OnNo = onNo }, UIGroup.SECOND);

    public static void AskToPlaySignedOut(Action onYes, Action onNo)
    {
        var question = new DialogData(Texts.Get(TextId.AccountSignedOut))
        {
            IsQuestion = true,
            NoText = Texts.Get(TextId.AccountQuit),
            OnYes = onYes,
            OnNo = onNo,
            ClosesOnBack = false,
        };
        UIManager.Instance.ShowDialogOnLogin(question, UIGroup.THIRD, lockState: true);
    }

    private static string FailureText(int code) => string.Create(CultureInfo.InvariantCulture, $"{Texts.Get(TextId.NoConnection)}({code})");
}
