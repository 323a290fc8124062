using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One arena or tower badge of one player. The arena and the tower call <see cref="Award"/> and <see cref="Report"/>.</summary>
internal sealed class Badge
{
    /// <summary>How often it was won, a waiting reward included.</summary>
    public int Wins { get; set; }

    public bool HasReward { get; set; }

    /// <summary>The place or the count that the player has reached.</summary>
    public int Progress { get; set; }

    public static Badge Of(Player player, int id) => player.Note<Badge>(NoteName(id));

    public static void Award(Player player, int id) => Change(player, id, badge => (badge.Wins, badge.HasReward) = (badge.Wins + 1, true));

    public static void Report(Player player, int id, int progress) => Change(player, id, badge => badge.Progress = progress);

    /// <summary>Pays a waiting reward, and answers the code of the reply.</summary>
    public static int Claim(Player player, int id, List<CBagItem> reward, int repeatCode)
    {
        var claimed = Of(player, id);
        if (!claimed.HasReward) return claimed.Wins > 0 ? repeatCode : NetWorkErrorCode.INVALID_PARAM;

        Change(player, id, badge => badge.HasReward = false);
        foreach (var item in reward) player.Goods.Add(item.itemId, item.itemNum);
        return NetWorkErrorCode.OK;
    }

    private static void Change(Player player, int id, Action<Badge> change)
    {
        var badge = Of(player, id);
        change(badge);
        player.Keep(NoteName(id), badge);
    }

    private static string NoteName(int id) => $"badge/{id}";
}
