using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// The board of a climbing activity: it ranks by the finished models of the activity's kit, then by the time taken. A model is finished
/// for the first time only once, so the board has no rounds, and every activity that returns goes on with it.
/// </summary>
internal sealed record RankBoard(int Id, ActivityOpenStateType Activity, ActRankListType Type)
{
    private static readonly RankBoard[] All =
    [
        new(80, ActivityOpenStateType.ClimbTowerDiversified, ActRankListType.ClimbTowerDiversified),
        new(1, ActivityOpenStateType.ClimbTowerAroundWorld, ActRankListType.None),
        new(20008, ActivityOpenStateType.PuzzleModel, ActRankListType.PuzzleModel),
    ];

    public static RankBoard? Find(int id) => Array.Find(All, board => board.Id == id);

    /// <summary>The models of the kit, without the one that is all of them together.</summary>
    public int LevelsOf(Visitor visitor) =>
        visitor.Tables.Rows<LevelKit_LevelKit>().Find(kit => kit.Id == Calendar.RoundOf(visitor, Activity).Kit) is { } kit
            ? Character.Numbers(kit.LevelArray).Count
            : 0;

    public RankList Open(Visitor visitor)
    {
        var levels = LevelsOf(visitor);
        return new RankList(visitor, $"board/{Id}", period: 0, resident => ResultOf(resident, levels));
    }

    /// <summary>Residents have finished the kit in earlier rounds, each in an hour to twenty days.</summary>
    private RankResult? ResultOf(Resident resident, int levels)
    {
        const double MostHours = 20 * 24;
        if (levels == 0 || resident.Rule.Progress == 0) return null;

        var hours = 1 + (MostHours - 1) * resident.Draw($"board/{Id}");
        return new(resident.UserId, levels, (long)TimeSpan.FromHours(hours).TotalMilliseconds);
    }
}
