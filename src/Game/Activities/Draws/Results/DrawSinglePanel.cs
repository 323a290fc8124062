using System.Collections;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Reveals one prize on a large card.</summary>
public sealed class DrawSinglePanel : DrawResultPanel
{
    protected override IEnumerator Reveal()
    {
        // Its picture loads during the opening.
        var prize = Data.Prizes[0];
        LargeCard.Show(prize);
        yield return PlayOpening(LongOpening);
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
