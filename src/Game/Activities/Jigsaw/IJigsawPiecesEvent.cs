namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>An activity that pays for solved jigsaws with item pieces.</summary>
public interface IJigsawPiecesEvent : IJigsawEvent
{
    int CurrentHadItemPiecesCount { get; }

    /// <summary>How the pieces look while they fly to their counter.</summary>
    Ui.CommonAnimationType PiecesAnimation { get; }

    /// <summary>The pieces for the first solution of a jigsaw.</summary>
    int GetCurrentPuzzleLevelReward(JigsawPuzzleEnumName jigsaw);

    void ChangeItemPiecesCount(int change, bool isSaved);
}
