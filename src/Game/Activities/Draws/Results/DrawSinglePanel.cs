using System.Collections;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Reveals one prize on a large card.</summary>
public sealed class DrawSinglePanel : DrawResultPanel
{
    protected override IEnumerator Reveal()
    {
        yield return PlayOpening(LongOpening);
        var prize = Data.Prizes[0];
        if (prize.IsNew)
        {
            yield return Celebrate(prize);
            Close();
            yield break;
        }

        ShowLarge(prize);
        yield return LargeCard.Replace();
        ClickBg.SetActive(true);
    }
}
