using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Ads;

/// <summary>What the ad panels say when a request does not succeed.</summary>
internal static class AdDialogs
{
    private const float TallBody = 150;

    private static UIManager Ui => UIManager.Instance;

    public static void OfferRetry(Action retry, Action? giveUp = null, int why = TextId.NoConnection) => Ui.ShowCommonDialog(
        CommonDialogEnumType.YesAndNo, Texts.Get(TextId.Retry), Texts.Get(TextId.Cancel), Texts.Get(why), retry, giveUp,
        bodyInfoTextHeight: TallBody);

    /// <summary>Sends at once, or when the player retries with a network.</summary>
    public static void WhenOnline(Action send, Action giveUp)
    {
        if (App.Current.Get<Device>().IsOnline) send();
        else OfferRetry(() => WhenOnline(send, giveUp), giveUp, TextId.NoNetwork);
    }

    public static void Tell(int text) =>
        Ui.ShowCommonDialog(CommonDialogEnumType.OnlyYes, Texts.Get(TextId.DialogOk), bodyInfoText: Texts.Get(text));

    public static void TellCode(int code, Action? then = null) =>
        Ui.ShowCommonDialog(CommonDialogEnumType.OnlyYes, bodyInfoText: Texts.Failure(code), onClickYes: then);
}
