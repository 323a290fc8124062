/*
 * Lays the cards on the slots found below it and animates them. OnCreated collects the slots, and
 * a slot's index in that list is the position that taps report and CanvasPlaceOf takes. Show pairs
 * slots with cards and hides the spare ones; Dealt then gives the active slots, on which Shuffle
 * and Reveal work. Both start motions without waiting for each and keep pace by the fixed times,
 * so these have to fit the motions.
 */
using System.Collections;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>The cards on their slots: lays them out, shuffles them and turns them.</summary>
public sealed class LotteryTable : Component
{
    private const float BetweenCards = 0.1f;
    private const float FlightTime = 0.2f;
    private const float FlipTime = 0.4f;
    private const float SuspenseTime = 0.35f;

    private List<CharacterLotteryRewardItem> items = [];

    /// <summary>A face-down card was tapped; tells its position.</summary>
    public Signal<int> Tapped { get; } = new();

    private List<CharacterLotteryRewardItem> Dealt => items.FindAll(item => item.Owner.ActiveSelf);

    /// <param name="covered">Turned cards that stay face down until <see cref="Reveal"/>.</param>
    public void Show(CharLotteryConfigData data, bool isPreview, List<int>? covered = null)
    {
        // The inner assignment stores the updated positions and hands the same value to Arrange,
        // so the stored order and the one on screen agree.
        var cards = LotteryPositions.Arrange(data, LotteryKeys.Positions = LotteryPositions.OfTurned(data, LotteryKeys.Positions));
        foreach (var (position, item) in items.Index()) item.Owner.SetActive(position < cards.Count);
        foreach (var (item, card) in items.Zip(cards))
        {
            // Without a covered list the comparison with true also holds for null, so each turned
            // card lies open.
            item.Show(card, card.IsTurned && covered?.Contains(card.id) != true, isPreview);
            // Prices are left alone before a reveal; the panel's own Show updates them when it is
            // over.
            if (covered is null) item.ShowPrice(data.IsNextCardFree);
        }
    }

    /// <summary>The given cards in the order of their positions.</summary>
    public List<CharLotteryItemData> InOrder(List<int> ids) => [.. Dealt.Select(item => item.Card).Where(card => ids.Contains(card.id))];

    /// <summary>From the middle of the screen.</summary>
    public Vector3 CanvasPlaceOf(int position) => Owner.GetAbove<Canvas>()!.Owner.PointToLocal(items[position].Owner.Position);

    public IEnumerator Shuffle()
    {
        var cards = Dealt;
        HomeUi.PlaySound("card_flip");
        foreach (var card in cards) StartRoutine(card.TurnDown());
        // The cards turn side by side, so one wait covers them all.
        yield return Wait.Seconds(FlipTime);

        // The cards gather at the middle of the table, are riffled there and fly back to offset
        // zero, which is each one's own slot.
        yield return Fly(cards, card => Animate.Position(card, Owner.Position, FlightTime));
        yield return Riffle(cards);
        yield return Fly(cards, card => Animate.LocalPosition(card, Vector3.Zero, FlightTime));
    }

    /// <summary>The cards tremble for a moment, then turn one after another.</summary>
    public IEnumerator Reveal(List<int> ids)
    {
        var cards = Dealt.FindAll(item => ids.Contains(item.Card.id));
        HomeUi.PlaySound("whoosh");
        // Four swings of a quarter of the time fill SuspenseTime exactly, and an even number back
        // and forth leaves the card straight.
        foreach (var card in cards) Animate.Turn(card.Owner, new Vector3(0, 0, 4), SuspenseTime / 4).Loops(4, backAndForth: true);
        yield return Wait.Seconds(SuspenseTime);

        foreach (var card in cards)
        {
            // Each card starts 0.1 seconds after the one before, and the wait after the loop lets
            // the last one finish: three cards take 3 × 0.1 + 0.4 = 0.7 seconds.
            StartRoutine(card.TurnUp());
            yield return Wait.Seconds(BetweenCards);
        }
        yield return Wait.Seconds(FlipTime);
    }

    protected override void OnCreated()
    {
        items = [.. Owner.GetAllBelow<CharacterLotteryRewardItem>()];
        // Each handler keeps the position of its own slot, so a tap tells the place and not the
        // card that lies there.
        foreach (var (position, item) in items.Index()) item.Tapped.Add(() => Tapped.Raise(position));
    }

    private static IEnumerator Fly(List<CharacterLotteryRewardItem> cards, Func<SceneObject, ValueMotion<Vector3>> move)
    {
        foreach (var card in cards)
        {
            HomeUi.PlaySound("card_deal");
            move(card.Owner).Ease(Ease.InOutQuad);
            yield return Wait.Seconds(BetweenCards);
        }
        // The last card has only just left when the loop ends, so its flight is waited for here.
        yield return Wait.Seconds(FlightTime);
    }

    /// <summary>The deck parts into two halves and falls together again, twice.</summary>
    private static IEnumerator Riffle(List<CharacterLotteryRewardItem> cards)
    {
        const float halfTime = 0.15f, reach = 96, tilt = 10;
        HomeUi.PlaySound("card_shuffle");
        foreach (var (index, card) in cards.Index())
        {
            // Even cards go left and odd ones right, and the reach shrinks with the index: card 0
            // moves by -96, card 1 by 91.2 and card 10 by -48. At index 20 it is 0, and beyond
            // that the sides would swap.
            var side = (index % 2 * 2 - 1) * (1 - index / 20f);
            Animate.LocalX(card.Body, side * reach, halfTime).Loops(4, backAndForth: true);
            Animate.Turn(card.Body, new Vector3(0, 0, -side * tilt), halfTime).Loops(4, backAndForth: true);
        }
        // Four swings of 0.15 seconds and a short rest of 0.1 make 0.7 seconds, so the cards are
        // back together before they fly out.
        yield return Wait.Seconds(4 * halfTime + BetweenCards);
    }
}
