/*
 * Builds the rows of a rank list page by joining each result with the player's looks, profile
 * likes and arena badges, and appends the viewer's own row at the end.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Describes places of the arena's rank lists.</summary>
internal static class ArenaRows
{
    private const int MostRows = 100;

    /// <summary>The places from start to end, both included, and then always the player's own row.</summary>
    public static List<ArenaRankListItemData> Page(Player player, RankList list, int start, int end)
    {
        // Start 0 and end 9 give 10 rows, an end before the start gives none, and more than
        // MostRows are cut off. Index numbers the results before Skip, so a row keeps its place in
        // the whole list and not in the page.
        var rows = list.Results.Index().Skip(Math.Max(start, 0)).Take(Math.Clamp(end - start + 1, 0, MostRows));
        // A viewer who isn't in the list still gets a row, made from the stored honor.
        var own = list.Of(player.UserId) ?? new(player.UserId, player.Note<ArenaState>(Arena.Name).Honor, 0);
        // PlaceOf counts from 1 and the rows from 0, hence the subtraction.
        return [.. rows.Select(row => Of(player, list, row.Item, row.Index)), Of(player, list, own, list.PlaceOf(player.UserId) - 1)];
    }

    /// <param name="place">From 0.</param>
    public static ArenaRankListItemData Of(Visitor visitor, RankList list, RankResult result, int place)
    {
        var (looks, player) = (list.LooksOf(result.UserId), new Player(visitor, result.UserId, ""));
        return new()
        {
            id = result.UserId,
            name = looks.Name,
            avatar = looks.HeadName,
            avatarFrame = looks.FrameName,
            charactor = looks.Favourite,
            charactorColor = looks.Form,
            petId = looks.Pet,
            rank = place,
            score = result.Score,
            like = ProfileState.Of(player).Likes,
            achievementId = BadgeProfileShare.ArenaBadgesOf(player),
        };
    }
}
