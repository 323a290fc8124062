using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The battles of today that still bring rewards, and how many do in all.</summary>
internal readonly record struct ArenaRewardsLeft(int Left, int Most)
{
    private static ArenaManager Arena => ArenaManager.Instance;

    /// <summary>VIP players get tokens for more battles.</summary>
    public static ArenaRewardsLeft Tokens =>
        Of(Arena.MaxGetRewardBattleCount + (VipDataManager.Instance.IsVip() ? ArenaDay.VipBattles : 0), Arena.HadGetRewardBattleCount);

    public static ArenaRewardsLeft Photos => Of(Arena.Season?.photoMax ?? 0, Arena.HadGetRewardPhotoCount);

    /// <summary>After a battle that the player's season does not count yet.</summary>
    public ArenaRewardsLeft AfterBattle => this with { Left = Math.Max(Left - 1, 0) };

    private static ArenaRewardsLeft Of(int most, int had) => new(Math.Max(most - had, 0), most);
}
