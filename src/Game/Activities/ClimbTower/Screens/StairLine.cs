using Brenvale.Engine;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>How many of a stair's three levels are built: a mark for each, and a bar that grows from one to the next.</summary>
public sealed class StairLine : Component
{
    private const float GrowSeconds = 0.5f;

    private Motion? growth;

    public Image Fill = null!;
    public SceneObject Mark1 = null!;
    public SceneObject Mark2 = null!;
    public SceneObject Mark3 = null!;

    private SceneObject[] Marks => [Mark1, Mark2, Mark3];

    /// <param name="grows">The last level has just been built, so its part of the bar grows before its mark appears.</param>
    internal void Show(StairActivity activity, int stair, bool grows)
    {
        growth?.Kill();
        var levels = activity.GetStairAllLevelDatas(stair);
        var built = levels.Count(level => level.IsFinished);
        var length = Math.Max(built - 1, 0) / 2f;
        Fill.FillAmount = length;
        ShowMarks();
        if (!grows || built < 2) return;

        Marks[built - 1].SetActive(false);
        growth = Animate.Float(this, () => Fill.FillAmount, value => Fill.FillAmount = value, length, GrowSeconds).From(length - 0.5f)
            .OnDone(ShowMarks);

        void ShowMarks()
        {
            foreach (var (index, mark) in Marks.Index()) mark.SetActive(index < built);
        }
    }
}
