using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Arena;

/// <summary>The questions and messages of the arena's screens.</summary>
internal static class ArenaDialogs
{
    public static void Tell(int textId, int buttonId = TextId.DialogOk, Action? then = null) => UIManager.Instance.ShowCommonDialog(
        CommonDialogEnumType.OnlyYes, Texts.Get(buttonId), bodyInfoText: Texts.Get(textId), onClickYes: then, IsReplacenewLine: true);

    public static void AskRetry(int textId, Action retry) => HomeUi.Ask(Texts.Get(textId), retry, yesText: Texts.Get(TextId.Retry));
}
