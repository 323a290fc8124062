/*
 * Gives a like to one of the leading players of the last counted week by checking the allowance
 * and the receiver first, and only then using the allowance, raising the receiver's profile count
 * and paying coins to the giver.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The likes that a player can give to the first three of the last counted week.</summary>
internal sealed class ArenaLikes(Arena arena)
{
    private const int Places = 3;

    private readonly DailyAllowance given = new(arena.Player, "arena/likes");

    public int Most => arena.Season?.LikeTime ?? 0;

    public int Left => given.LeftOf(Most);

    public Reply<ArenaLikeData> Give(ArenaLikeReqData request)
    {
        var player = arena.Player;
        // Without a counted week the winners are empty, so a request with likes left is answered
        // with INVALID_PARAM.
        var winners = ArenaWeek.LastCounted(player) is { } week ? ArenaList.Of(player, week).Results.Take(Places) : [];
        if (Left == 0) return ArenaLikeData.NoneLeft;
        // The request carries the id as text, so the winner's number is compared as text too.
        if (winners.FirstOrDefault(winner => $"{winner.UserId}" == request.toUserId) is not { } liked)
            return NetWorkErrorCode.INVALID_PARAM;

        given.Use();
        var other = new Player(player, liked.UserId, "");
        ProfileState.Change(other, profile => profile.Likes++);
        var coins = StoreGoods.Add(player, [StoreGoods.Item(Goods.Coin, arena.Season?.LikeReward ?? 0)]);
        return new ArenaLikeData
        {
            toUserId = request.toUserId,
            toUserLikeNum = ProfileState.Of(other).Likes,
            changeItemList = coins,
            leftLikeNum = Left,
        };
    }
}
