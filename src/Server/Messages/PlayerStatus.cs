using System.Globalization;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What the game said of the player at the last login.</summary>
internal sealed class PlayerStatus
{
    private const string Name = "status";
    private const string MonthCardEnd = "MonthCardEndTimeStamp";

    public bool IsVip { get; set; }

    /// <summary>Cities cost this player no photos.</summary>
    public bool NeedsNoPhotos { get; set; }

    public static PlayerStatus Of(Player player) => player.Note<PlayerStatus>(Name);

    public static void Keep(Player player, GoodsSynSendInitSubData sent, GoodsSynInitSubData state) =>
        player.Keep(Name, new PlayerStatus { IsVip = sent.isVip == 1, NeedsNoPhotos = sent.photoNewUser == 1 });

    /// <summary>A month card that was bought since the login is known from the cloud save.</summary>
    public static bool IsVipAt(Player player, DateTime localTime) => Of(player).IsVip
        || (DateTime.TryParseExact(player.Save[MonthCardEnd], "yyyy,M,d,H,m,s", CultureInfo.InvariantCulture, default, out var end)
            && end > localTime);
}
