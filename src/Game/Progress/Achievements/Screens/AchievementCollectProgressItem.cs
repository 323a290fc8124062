/*
 * Shows the finished levels of both worlds as a count, a percentage and a bar, all from one
 * MathfCityProgressData call so that they agree.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>The row that tells how many of all cities' levels are finished.</summary>
public sealed class AchievementCollectProgressItem : Component
{
    public Text CountText = null!;
    public Text PercentText = null!;
    public Image Fill = null!;

    public void RefreshCollectProgress()
    {
        var (finished, all) = AchievementDataManager.Instance.MathfCityProgressData();
        // The divisor is at least 1, so having no levels gives 0. With 1 of 8 the share is 0.125,
        // passed on as 12.5 per cent.
        var share = (float)finished / Math.Max(all, 1);
        CountText.Text = Texts.Labelled(TextId.AchievementCollection, $"{finished}/{all}");
        PercentText.Text = Texts.Percent(share * 100, finished == 0 ? "0" : "0.00");
        Fill.FillAmount = share;
    }
}
