using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>One level of the track: the hearts that it needs between its free and its paid reward.</summary>
public sealed class HomeBattleTokenTaskItem : Component
{
    public HomeBattleTokenRewardItem BaseRewardItem = null!;
    public HomeBattleTokenRewardItem BpRewardItem = null!;
    public Image Fill = null!;
    public Text PointsText = null!;
    public SceneObject ReachedMark = null!;
    public SceneObject PresentMark = null!;

    /// <param name="from">The hearts of the level before.</param>
    /// <param name="next">The hearts of the next level; 0 after the last one.</param>
    public void Show(HomeBattleTokenRewardData level, int from, int next, int hearts, HomeBattleTokenExchange track)
    {
        BaseRewardItem.Show(level, isPaidRow: false, track);
        BpRewardItem.Show(level, isPaidRow: true, track);
        Fill.FillAmount = Math.Clamp((hearts - from) / (float)Math.Max(level.needNum - from, 1), 0, 1);
        PointsText.Text = Texts.Number(level.needNum);
        ReachedMark.SetActive(hearts >= level.needNum);
        PresentMark.SetActive(hearts >= level.needNum && hearts < next);
    }
}
