using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.SecondWorld;

/// <summary>The notice of a placement in a scored level: its grade, and how many quick ones came in a row.</summary>
public sealed class TextMovePanel : PoolObject
{
    private const float ShowSeconds = 0.9f;

    public Text GradeText = null!;
    public Text NumText = null!;
    public SceneObject Flame = null!;

    /// <summary>A buff raised the grade.</summary>
    public SceneObject PropImage = null!;

    /// <summary>From good to super combo.</summary>
    public List<Color> Colors = [];

    private readonly int[] names = [TextId.GradeGood, TextId.GradeCombo, TextId.GradeGreatCombo, TextId.GradeSuperCombo];

    public void SetData(BroadCastCombosData data, BroadCastPanel panel)
    {
        var grade = Math.Clamp((int)data.AchievementType, 1, names.Length);
        var isStreak = grade > (int)SecondWorldComBoType.Good;
        (GradeText.Text, GradeText.Color) = (Texts.Get(names[grade - 1]), Colors[grade - 1]);
        NumText.Text = isStreak ? Texts.Times(data.AchievementNum) : "";
        Flame.SetActive(isStreak);
        PropImage.SetActive(data.IsShowBuffer);
        Owner.SetActive(false);
        Owner.SetActive(true);
        CancelCalls();
        CallLater(panel.FinishBroad, ShowSeconds);

        // Automatic assembly places pieces faster than notices are shown.
        if (PuzzleManager.Instance.AutoPieceCount > 0) SecondWorldPuzzleManager.Instance.BurnWhenDue();
    }

    public override void Reset() => CancelCalls();
}
