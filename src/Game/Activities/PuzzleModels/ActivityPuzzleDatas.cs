using Brenvale.Game.Activities.Jigsaw;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>The jigsaws of one model, and the pieces that each pays when it is solved first.</summary>
public sealed record ActivityPuzzleDatas(PuzzleName LevelsId, IReadOnlyList<int> RewardPieceTempList)
{
    public IReadOnlyList<JigsawPuzzleEnumName> Jigsaws => JigsawPuzzleManager.Instance.PuzzleLevelID_Map.GetValueOrDefault(LevelsId) ?? [];

    /// <summary>The first that was never solved; none when all were.</summary>
    public JigsawPuzzleEnumName Next => Jigsaws.FirstOrDefault(jigsaw => !JigsawPuzzleManager.Instance.CheckFinishStateAlready(jigsaw));

    public bool IsFinished() => Next == JigsawPuzzleEnumName.None;
}
