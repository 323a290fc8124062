/*
 * Takes calls about player groups and diamond offers and returns at once: both bodies are empty,
 * so no dialog opens, no callback runs, and a caller must not wait for one.
 */
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Store;

/// <summary>Groups of players.</summary>
public sealed class UserClassifyManager : InnerSingleton<UserClassifyManager>
{
    [Pending("store")]
    public void Init()
    {
    }

    /// <summary>Offers the diamonds that the player lacks.</summary>
    [Pending("store")]
    public void ShowBuyDiamondDialog(
        int diamonds,
        Action? buyCallBack = null,
        Action? buySuccessCallBack = null,
        Action? closeCallBack = null,
        PushScene pushScene = PushScene.None,
        UIGroup uiGroup = UIGroup.FIRST,
        bool isChangeZorder = false)
    {
    }
}
