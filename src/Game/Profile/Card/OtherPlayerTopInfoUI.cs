using Brenvale.Engine;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>A top strip with only the way back, for a visit that the pet home's settings start.</summary>
public sealed class OtherPlayerTopInfoUI : Component
{
    public void OnBackBtnClick()
    {
        if (Viewed.GetEnterType() != EnterOtherWorldType.MySelf)
        {
            Viewed.Leave(ExitOtherPlayeWorldManner.BackToRank);
            return;
        }

        Viewed.SetEnterType(EnterOtherWorldType.None);
        Panels.ShowUI(GameState.PetHomeSettingPanel);
        Panels.HideUI(GameState.OtherPlayerWorldPanel);
    }
}
