/*
 * Builds the rank lists of the towers and turns their results into rows for the game. Of gives a
 * RankList a way to work out each resident's result, and Climb derives that from the clock alone,
 * so no progress is stored for residents here. Row adds a player's looks to a result.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The rank lists of the towers: by floors, then by who was there first.</summary>
internal static class TowerRanks
{
    public const int Shown = 50;

    public static RankList Of(Visitor visitor, TowerAttributeValue tower, Round round, int floors) => new(
        visitor, $"tower/{tower}", round.Number, resident => Climb(resident, $"tower/{tower}/{round.Number}", round, floors, visitor));

    public static List<TowerRankListItemData> Rows(RankList list, int count) =>
        [.. list.Results.Take(count).Index().Select(row => Row(list, row.Item, row.Index + 1))];

    public static TowerRankListItemData Row(RankList list, RankResult result, int place)
    {
        var looks = list.LooksOf(result.UserId);
        return new()
        {
            id = result.UserId,
            score = result.Score,
            name = looks.Name,
            avatar = looks.HeadName,
            avatarFrame = looks.FrameName,
            rank = place,
            charactor = looks.Favourite,
            charactorColor = looks.Form,
            petId = looks.Pet,
        };
    }

    /// <summary>Residents climb evenly over the whole round. The better they play, the higher they get, but never to the top.</summary>
    private static RankResult? Climb(Resident resident, string subject, Round round, int floors, Visitor visitor)
    {
        // With fewer than 2 floors the upper bound below would fall under 1, and Math.Clamp would
        // throw.
        if (resident.Rule.Progress == 0 || floors < 2) return null;

        var skill = resident.ProgressOn(visitor.Days.Of(round.Start)) * 0.6 + resident.Draw(subject) * 0.4;
        // With 50 floors and a skill of 0.5 this is 50 * 0.55 = 27.5, cut to 27. It is at least 1,
        // so the division by goal below is possible.
        var goal = (int)Math.Clamp(floors * (0.15 + 0.8 * skill), 1, floors - 1);
        var length = round.End - round.Start;
        // Halfway through the round a goal of 27 gives 13. Min holds the goal once the round is
        // over.
        var reached = (int)Math.Min(goal, goal * ((visitor.Now - round.Start) / length));
        // The time is when an even climb arrived at this floor, not the present, so it stays the
        // same until the next floor.
        return reached <= 0 ? null : new(resident.UserId, reached, (round.Start + length * reached / goal).ToUnixTimeMilliseconds());
    }
}
