using Brenvale.Protocol;

namespace Brenvale.Game.Network;

/// <summary>
/// The claims of rewards that had no answer lately. Made again, such a claim keeps its uuid, so that the server tells what it has granted
/// instead of refusing it as claimed.
/// </summary>
internal static class LostClaims
{
    /// <summary>Later, the same request may ask for the next day's reward.</summary>
    private static readonly TimeSpan kept = TimeSpan.FromMinutes(5);

    private static readonly AccountLocal<Dictionary<int, LostClaim>> lost = new(() => []);

    /// <summary>The messages whose requests name one reward, which is given once.</summary>
    private static readonly int[] claims =
    [
        NetMessageId.ADVENTURE_GET_DAILY_GIFT,
        NetMessageId.ANNIVER2_GET_TASK_REWARD,
        NetMessageId.ANNIVERSARY_SIGN_DATA,
        NetMessageId.ARENA_RECEIVE_ACHIEVEMENT,
        NetMessageId.CHALLENGESTAR_TASK_REWARD,
        NetMessageId.CHAMPSHIP_RECEIVE_RANK_REWARD,
        NetMessageId.CHAMPSHIP_SALEGIFT_REWARD,
        NetMessageId.CHAMPSHIP_TOKEN_REWARD,
        NetMessageId.COMBOSPOP_GETGIFTBAG_CONFIG,
        NetMessageId.CUML_RECHARGE_GET_TASK_REWARD,
        NetMessageId.DAILY_GACHA_FREE_RECEIVE,
        NetMessageId.DAILYTASK_GET_GIFT_REWARD,
        NetMessageId.DAILYTASK_GET_TASK_REWARD,
        NetMessageId.FESTIVAL_COLLECT_TASK_REWARD,
        NetMessageId.FESTIVAL_GET_TASK_REWARD,
        NetMessageId.FESTIVAL_RECEIVE_GIFT,
        NetMessageId.FESTIVAL_UNLOCK_GIFT,
        NetMessageId.GACHA_GET_GIFT_REWARD,
        NetMessageId.GRAFFITICHAMBER_GIFTREWARD_DATA,
        NetMessageId.INVITE_GET_REWARD,
        NetMessageId.LIMITED_COLLECT_GET_TASK_REWARD,
        NetMessageId.PETHOME_BATTLE_HEART_REWARD,
        NetMessageId.PETHOME_BATTLE_TASK_REWARD,
        NetMessageId.PETHOME_LEVEL_REWARD,
        NetMessageId.SALE_GIFT_REWARD_DATA,
        NetMessageId.SEVEN_SIGN_Box_REWARD,
        NetMessageId.SEVEN_SIGN_RECEIVE_CHARACTOR_PIECE,
        NetMessageId.SEVEN_SIGN_TASK_REWARD,
        NetMessageId.TOWER_GET_ACHIEVE,
        NetMessageId.TOWER_SCORE_RECEIVE,
        NetMessageId.TRAVEL_EXCHANGE_REWARD,
        NetMessageId.TRAVEL_GET_TASK_REWARD,
        NetMessageId.WEEKLYTASK_GET_REWARD,
        NetMessageId.WORLD2_GETCITY_GIFTPACK,
    ];

    /// <summary>Null for a request that isn't a repeated claim.</summary>
    public static string? UuidOf(int messageId, string content) =>
        lost.Value.TryGetValue(messageId, out var claim) && claim.Content == content && !claim.Until.IsOver ? claim.Uuid : null;

    public static void Note(int messageId, string content, string uuid)
    {
        if (claims.Contains(messageId)) lost.Value[messageId] = new(content, uuid, Deadline.In(kept));
    }

    /// <summary>Another answer of this kind makes the lost one out of date.</summary>
    public static void Forget(int messageId) => lost.Value.Remove(messageId);

    private sealed record LostClaim(string Content, string Uuid, Deadline Until);
}
