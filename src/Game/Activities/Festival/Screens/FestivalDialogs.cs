using System.Collections.Frozen;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Tells in words why the festival has refused something, which happens when another device was faster.</summary>
internal static class FestivalDialogs
{
    private static readonly FrozenDictionary<int, int> refusals = new Dictionary<int, int>
    {
        [NetWorkErrorCode.RECEIVE_CHARACTOR_REPEAT_ERROR] = TextId.RewardAlreadyTaken,
        [NetWorkErrorCode.ANNIVER_TASK_REWARD_REPEAT] = TextId.RewardAlreadyTaken,
        [NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH] = TextId.BagStillClosed,
        [FestivalCode.NothingToClaim] = TextId.NothingToClaim,
        [FestivalCode.NoSuchCard] = TextId.PackNotAvailable,
    }.ToFrozenDictionary();

    /// <summary>True for a good reply; otherwise the player is told, or can send the request again.</summary>
    /// <param name="giveUp">Runs when the player closes a refusal or declines to try again.</param>
    public static bool Accept(NetReply reply, Action? giveUp = null)
    {
        if (!refusals.TryGetValue(reply.Code, out var text)) return ActivityDialogs.Accept(reply, giveUp);

        ActivityDialogs.Tell(Texts.Get(text), giveUp);
        return false;
    }
}
