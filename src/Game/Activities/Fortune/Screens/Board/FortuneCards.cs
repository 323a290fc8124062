/*
 * Runs the cards of a floor together: Deal lays them open, gives time to read, turns them down and
 * mixes them, and ends when the last card is still. The order found in OnCreated is the index used
 * for items and for the indexer.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The four cards of a floor.</summary>
public sealed class FortuneCards : Component
{
    private const float SecondsToRead = 0.9f;

    private IReadOnlyList<FortuneCard> cards = [];

    public FortuneCard this[int index] => cards[index];

    /// <summary>Shows what the floor holds, then mixes the cards.</summary>
    public IEnumerator Deal(IReadOnlyList<FortuneItemData> items)
    {
        HomeUi.PlaySound("card_deal");
        // Needs an item for each card. Starts are 0.07 seconds apart, so the fourth card is fully
        // open after 0.21 + 0.28 = 0.49 of the 0.9 seconds.
        for (var i = 0; i < cards.Count; i++) cards[i].Lay(items[i], i * 0.07f);
        yield return Wait.Seconds(SecondsToRead);

        yield return All(card => card.TurnFaceDown());
        HomeUi.PlaySound("card_shuffle");
        yield return All(card => card.Mix());
    }

    public void Hide()
    {
        foreach (var card in cards) card.Owner.SetActive(false);
    }

    protected override void OnCreated() => cards = Owner.GetAllBelow<FortuneCard>(withInactive: true);

    private IEnumerator All(Func<FortuneCard, IEnumerator> steps)
    {
        // ToList starts all routines before the first wait; without it the cards would move one
        // after another.
        foreach (var routine in cards.Select(card => StartRoutine(steps(card))).ToList()) yield return routine;
    }
}
