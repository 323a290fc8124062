using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.LostPieces;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>Helps through the two events with jigsaws.</summary>
public sealed class JigsawEventDebugOptions : IDebugOptions
{
    private const int ManyPieces = 400;
    private const int OldPieces = 37;

    private static PuzzleModelActivity Models => PuzzleModelActivity.Of(OverallActivityType.PuzzleModel);

    private static ClimbTowerLostPiecesActivityManager Lost => ClimbTowerLostPiecesActivityManager.Instance;

    public void OpenPuzzleModels() => OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.PuzzleModel);

    public void GetPuzzlePieces() => Models.ChangeItemPiecesCount(ManyPieces, true);

    /// <summary>Pieces of an earlier edition, which the tab pays out.</summary>
    public void GetOldPuzzlePieces() => Models.ChangeOldItemPiecesCount(OldPieces);

    /// <summary>The next visit tells again what the ranking pays.</summary>
    public void ForgetPuzzleRankNotice() => Models.HadOpenRankRewardAlert(false);

    public void OpenLostPieces() => OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.LostPieces);

    /// <summary>Solves the jigsaws of the present page, also for a player who has not opened the album yet.</summary>
    public void SolveAlbumPage()
    {
        if (Lost.IsFirstParticipation()) Lost.RecordParticipation();
        Lost.GetStairDataByIndex(Math.Max(Lost.GetCurrentBattleStairIndex(), 0))?.Finish();
    }
}
