using Brenvale.Game.Kits;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>On a new server the residents follow the first player, from user id 2 on.</summary>
public sealed class ProfileDebugOptions : IDebugOptions
{
    public int UserId { get; set; } = 2;

    /// <summary>Updates are looked for from the next start on.</summary>
    public bool CheckUpdates
    {
        get => KitSettings.IsCheckUpdate;
        set => KitSettings.IsCheckUpdate = value;
    }

    public void GivePlayerCard() => Me.AddGoods(GoodsType.PlayerCard_Christms, 1);

    public void Visit()
    {
        Viewed.SetReportType(ReportType.ArenaRank);
        Viewed.ShowOtherPlayerInfo($"{UserId}");
    }
}
