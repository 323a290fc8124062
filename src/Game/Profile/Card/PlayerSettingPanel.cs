/*
 * Sends the choice of visitor view to the server and, once it is confirmed, updates the items and
 * loads the matching scene. The items are drawn from the look flag that Viewed holds, both at the
 * start and after a reply.
 */
using Brenvale.Engine;
using Brenvale.Game.Pets;
using Brenvale.Protocol;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Chooses what visitors see, and shows that scene behind itself.</summary>
public sealed class PlayerSettingPanel : Component
{
    public void OnBtnCallBack(int lookFlag)
    {
        if (lookFlag == 1 && !PetHomeManager.Instance.IsFunctionUnlock())
        {
            Toast(TextId.PetHomeLocked);
            return;
        }

        PetHomeManager.Instance.RequestPetHomeSetting(lookFlag, OnReply);
    }

    public void OnCloseBtnCallBack()
    {
        Panels.HideUI(GameState.PlayerSettingPanel);
        // Set before the world panel opens, because the player card reads the enter type when it
        // starts.
        Viewed.SetEnterType(Viewed.IsDataFromOtherUser() ? EnterOtherWorldType.Other : EnterOtherWorldType.MySelf);
        Panels.ShowUI(GameState.OtherPlayerWorldPanel);
    }

    protected override void OnStart() => ShowChoice();

    private void OnReply(NetReply<LookHomeData> reply)
    {
        // The reply may come after the panel was closed, when there are no items left to update.
        if (IsDestroyed) return;
        if (reply.IsRefused) RequestDialogs.AskToRetry(TextId.NoNetwork, reply.SendAgain);
        if (!reply.IsOk) return;

        Toast(TextId.VisitorViewChanged);
        ShowChoice();
        Viewed.Loader.Load(reply.Data.lookHome);
    }

    private void ShowChoice() => Owner.GetAllBelow<PlayerSettingItem>().ForEach(item => item.InitUIInfo(Viewed.GetPetHomeLookFlag()));
}
