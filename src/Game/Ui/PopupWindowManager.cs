using Brenvale.Game.Framework;

namespace Brenvale.Game.Ui;

/// <summary>Offers pop-ups one after another on the main screens.</summary>
[Pending("ui")]
public sealed class PopupWindowManager : InnerSingleton<PopupWindowManager>
{
    public void Init()
    {
    }

    public void RegisteredPopupCallBack(GameState gameState, Func<object?[], bool> popupWindowDelegete, bool isIndepent, object?[] obj)
    {
    }

    public void UIManager_OnGameStateChanged(GameState state)
    {
    }
}
