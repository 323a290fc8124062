using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>Praises a placement of a combo run: the word of its grade, how many there were, and how long it took.</summary>
public sealed class CombosPopTextMovePanel : PoolObject
{
    private const float ShowSeconds = 0.9f;

    public Text ResultText = null!;
    public Text NumText = null!;
    public Text TimeText = null!;

    /// <summary>From good to perfect.</summary>
    public List<Color> Colors = [];

    public void SetData(BroadCastCombosData data, BroadCastPanel panel)
    {
        var grade = Math.Clamp((int)data.AchievementType, (int)ComBosType.Good, Colors.Count);
        (ResultText.Text, ResultText.Color) = (ComboWords.Of((ComBosType)grade), Colors[grade - 1]);
        (NumText.Text, TimeText.Text) = (Texts.Times(data.AchievementNum), data.TimeStr);

        // Switching it on again restarts its motion.
        Owner.SetActive(false);
        Owner.SetActive(true);
        CancelCalls();
        CallLater(panel.FinishBroad, ShowSeconds);
    }

    public override void Reset() => CancelCalls();
}
