using Brenvale.Game.Ads;

namespace Brenvale.Game.Puzzle;

/// <summary>A climb-tower level keeps its progress only across a video or a purchase, during which the game might be closed.</summary>
internal sealed class TowerProgress(PuzzleManager play)
{
    private WatchVideoRewardType videoType = WatchVideoRewardType.NONE;

    /// <summary>The product whose purchase was begun; empty for none.</summary>
    public string ProductId { get; private set; } = "";

    public HashSet<PuzzleName> ReportedPurchases { get; } = [];

    public static string Read(PuzzleName level) => PlayerDataManager.Instance.GetClimbTowerPuzzleProgress(level);

    public void OnVideoBegin(WatchVideoRewardType rewardType)
    {
        videoType = rewardType;
        if (!play.Kind.ResumesAfterVideo || play.UsesAutoFinish || play.Progress.Record is not { Length: > 0 } record) return;
        PlayerDataManager.Instance.SetClimbTowerPuzzleProgress(play.CurrentLevel, record);
    }

    public void OnPurchaseBegin(string productId)
    {
        ProductId = productId;
        OnVideoBegin(WatchVideoRewardType.ClimbTower_WatchVideoRewardType);
    }

    public void ForgetPurchase()
    {
        ProductId = "";
        ReportedPurchases.Remove(play.CurrentLevel);
    }

    public void OnFinish()
    {
        var (player, level) = (PlayerDataManager.Instance, play.CurrentLevel);
        if (player.IsClimbTowerHaveProgress(level)) player.ResetClimbTowerPuzzleProgress(level, (int)videoType, 0, ProductId != "");
        videoType = WatchVideoRewardType.NONE;
    }
}
