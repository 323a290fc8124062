/*
 * Polls the road until two cards are in sight, pauses the game and has the player open them one
 * after the other. A timed explanation follows, and its end unlocks the panel and resumes the
 * road. The deal for a guided round puts two cards of one kind first.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>The player's first round: two cards of a pair are turned over while the road waits.</summary>
internal sealed class CouplecardGuide(CouplecardPanel panel)
{
    private const int Cards = 2;
    private const float ReadingSeconds = 3;

    private static CouplecardGameDataModule Data => CouplecardGameDataModule.Instance;

    private CouplecardMapController Road => panel.Game.Road;

    /// <summary>Begins as soon as the first two cards can be seen well.</summary>
    public void Watch()
    {
        if (Data.IsGuide) panel.CallLater(TryStart, 1, every: 0.5f);
    }

    private void TryStart()
    {
        // A cart may carry a single card, so the second can come with the next cart; until then
        // the next poll tries again.
        var seen = Road.Cards.Take(Cards).ToList();
        if (!panel.Game.IsPlaying || seen.Count < Cards || !seen.TrueForAll(Road.IsInSight)) return;
        panel.CancelCalls(TryStart);
        panel.Game.PauseGame(true);
        ShowCard(seen, 0);
    }

    private void ShowCard(List<BaseCard> cards, int step)
    {
        if (step == Cards)
        {
            Explain();
            return;
        }

        // The next step waits until this card lies face up. Road.Open is called directly because
        // taps are ignored while IsGuide is set.
        cards[step].Opened.Add(() => ShowCard(cards, step + 1));
        Show(new GuideStep(GuideModuleKeys.WorkShop, step, () => Road.Open(cards[step])) { Target = cards[step].Owner });
    }

    private void Explain() => Show(new GuideStep(GuideModuleKeys.WorkShop, Cards, End)
    {
        Message = Texts.Get(TextId.CardsGuide),
        CompletesOnAnyTouch = true,
        ClosesAfter = ReadingSeconds,
        CompletesOnTimeout = true,
    });

    private static void Show(GuideStep step) => GuideMgr.Instance.Show(UIGroup.FIRST, step);

    private void End()
    {
        // Clears IsGuide, without which cards would still ignore taps after the pause ends.
        Data.FinishGuide();
        panel.SetUsable(true);
        panel.Game.PauseGame(false);
    }
}
