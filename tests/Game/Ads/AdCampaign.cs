using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Ads;

/// <summary>Players whom a campaign for ads has brought see ads between levels, on a channel with another currency.</summary>
internal static class AdCampaign
{
    /// <summary>Before the game starts.</summary>
    public static void Begin()
    {
        KitSettings.Channel = "cnArm";
        KitSettings.InstallCampaign = "Summer_ADS_01";
    }
}
