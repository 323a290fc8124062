using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>How many likes, hearts or stars the player has of those that the present model takes.</summary>
public sealed class ComboGauge : Component
{
    private const float FillSeconds = 0.5f;

    public RewardPicture Icon = null!;
    public Image Fill = null!;
    public Text Count = null!;
    public Text Change = null!;
    public Color GainColor;
    public Color LossColor;

    /// <summary>The three gauges of a state, in the order in which they are shown.</summary>
    public static (PopItemsType Type, int Held, int Needed)[] Of(CombosPopGlobalData data) =>
    [
        (PopItemsType.Like, data.curLike, data.likeMaxNum),
        (PopItemsType.Heart, data.curHeart, data.heartMaxNum),
        (PopItemsType.Star, data.curStar, data.starMaxNum),
    ];

    /// <param name="change">What an exchange would add or take away.</param>
    public void Show((PopItemsType Type, int Held, int Needed) gauge, int change = 0)
    {
        Icon.ShowGoods(gauge.Type.Goods);
        Count.Text = Texts.Progress(gauge.Held, gauge.Needed);
        (Change.Text, Change.Color) = (change == 0 ? "" : $"{change:+0;-0}", change > 0 ? GainColor : LossColor);
        var part = gauge.Held >= gauge.Needed ? 1 : (float)gauge.Held / gauge.Needed;
        Animate.Float(this, () => Fill.FillAmount, value => Fill.FillAmount = value, part, FillSeconds);
    }
}
