using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>Spares prepared players the posters of the puzzle models and the notice about their ranking.</summary>
public sealed class JigsawEventPlayerSetup : IPlayerSetup
{
    private const int SomePieces = 90;

    public void Advance(PlayerStage stage)
    {
        foreach (var kind in new[] { OverallActivityType.PuzzleModel, OverallActivityType.PuzzleDiversified })
        {
            var models = PuzzleModelActivity.Of(kind);
            new DailyFlag(models.Rules.PosterKey).SetUntil(TimeManager.Now.AddYears(100));
            models.HadOpenRankRewardAlert();
            if (stage == PlayerStage.Veteran && models.IsActivated()) models.ChangeItemPiecesCount(SomePieces, true);
        }
    }
}
