/*
 * Accepts the city, texts, picture and callbacks of an offer through one Init with an empty body,
 * so a call displays nothing and runs neither callback. Only the first three arguments are
 * required.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Home;

/// <summary>Offers the next city.</summary>
[Pending("home")]
public sealed class CityUnlockDialog : Component
{
    public void Init(
        int cityId,
        bool isSendUnlockRequest,
        CommonDialogEnumType commonDialogEnumType,
        string yesText = "",
        string cancleText = "",
        string bodyInfoText = "",
        Action? onClickYes = null,
        Action? onClickNo = null,
        string subtitle = "",
        int subtitleFontSize = 20,
        string title = "",
        Sprite? headSprite = null,
        bool hideBodyText = false,
        bool IsReplacenewLine = false)
    {
    }
}
