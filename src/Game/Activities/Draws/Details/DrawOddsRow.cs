using Brenvale.Engine;

namespace Brenvale.Game.Activities.Draws;

/// <summary>One prize and its chance in an ordinary draw.</summary>
public sealed class DrawOddsRow : Component
{
    public Text PercentText = null!;

    public void Show(Prize prize, double percent)
    {
        Get<PrizeView>()!.Show(prize);
        PercentText.Text = Texts.Percent(percent);
    }
}
