using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The status that the client reported at the last login.</summary>
internal sealed class PlayerStatus
{
    private const string Name = "status";

    public bool IsVip { get; set; }

    /// <summary>Cities cost this player no photos.</summary>
    public bool NeedsNoPhotos { get; set; }

    public static PlayerStatus Of(Player player) => player.Note<PlayerStatus>(Name);

    public static void Keep(Player player, GoodsSynSendInitSubData sent, GoodsSynInitSubData state) =>
        player.Keep(Name, new PlayerStatus { IsVip = sent.isVip == 1, NeedsNoPhotos = sent.photoNewUser == 1 });
}
