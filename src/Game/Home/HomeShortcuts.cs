using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>What <see cref="UIManager"/> offers for the home screens.</summary>
public static class HomeShortcuts
{
    extension(UIManager ui)
    {
        /// <summary>Offers the next city.</summary>
        public void ShowCommonDialogUnLockLevel(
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
            bool IsReplacenewLine = false,
            UIGroup group = UIGroup.FIRST) => ui.Show<CityUnlockDialog>(GameState.CommonDialogUnlockLevel, group)?.Init(
                cityId, isSendUnlockRequest, commonDialogEnumType, yesText, cancleText, bodyInfoText, onClickYes, onClickNo,
                subtitle, subtitleFontSize, title, headSprite, hideBodyText, IsReplacenewLine);
    }
}
