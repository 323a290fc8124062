using Brenvale.Game.Framework;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>On a new server the residents follow the first player, from user id 2 on.</summary>
public sealed class ProfileDebugOptions : IDebugOptions
{
    public int UserId { get; set; } = 2;

    public void Visit()
    {
        Viewed.SetReportType(ReportType.ArenaRank);
        Viewed.ShowOtherPlayerInfo($"{UserId}");
    }
}
