/*
 * Runs the whole reveal as one routine: it makes hidden cards, plays the opening, deals the cards
 * to their slots and then repeats TurnNext until none is face down. A lone prize is enlarged and
 * turned without a tap. Taps and the skip button only set fields, which the routine reads at its
 * next check.
 */
using System.Collections;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Deals the prizes face down; the player turns them one by one, or all at once.</summary>
public sealed class DrawTenPanel : DrawResultPanel
{
    private const float ShortOpening = 2;
    private const float AllTurnedTime = 1.5f;
    private const float LoneCardScale = 1.8f;

    public PrizeCard CardTemplate = null!;

    /// <summary>Its children mark where the cards land.</summary>
    public SceneObject Slots = null!;

    public SceneObject SkipObj = null!;
    public SceneObject TurnHint = null!;
    public float DealPause = 0.2f;
    public float FlightTime = 0.5f;

    private List<PrizeCard> cards = [];
    private PrizeCard? tapped;
    private bool isSkipped;

    private List<PrizeCard> FaceDown => cards.FindAll(card => !card.IsOpened);

    public void OnSkipBtnCallBack()
    {
        // Stays set for the rest of the screen: a skip while dealing drops the remaining pauses
        // and then also turns all cards without waiting for a tap.
        isSkipped = true;
        SkipObj.SetActive(false);
    }

    protected override IEnumerator Reveal()
    {
        var isLone = Data.Prizes.Count == 1;
        cards = [.. Data.Prizes.Select(MakeCard)];
        yield return PlayOpening(isLone ? LongOpening : ShortOpening);
        // TurnLone opens its card, so the loop below has nothing left to do. A lone level or piece
        // goes to the single screen in ShowResults, so no celebration is needed here.
        yield return isLone ? TurnLone(cards[0]) : Deal();
        while (FaceDown.Count > 0) yield return TurnNext();

        SkipObj.SetActive(false);
        // Comes last, because a tap on this cover closes the screen.
        ClickBg.SetActive(true);
    }

    private PrizeCard MakeCard(Prize prize, int index)
    {
        var card = CardTemplate.AddCopy();
        card.Owner.Name = $"Card{index + 1}";
        card.Show(prize);
        card.Tapped.Add(() => tapped = card);
        card.Owner.SetActive(false);
        return card;
    }

    private IEnumerator TurnLone(PrizeCard card)
    {
        Fly(card, card.Owner.LocalPosition, LoneCardScale);
        yield return Wait.Seconds(FlightTime);
        yield return card.Turn();
    }

    private IEnumerator Deal()
    {
        SkipObj.SetActive(true);
        // Needs a slot for each prize: Zip stops at the shorter list, and a card left over would
        // stay hidden yet count as face down.
        foreach (var (card, slot) in cards.Zip(Slots.Children))
        {
            Fly(card, slot.LocalPosition, 1);
            if (isSkipped) continue;

            HomeUi.PlaySound("pick");
            yield return Wait.Seconds(DealPause);
        }

        // Lets the last card land before taps are awaited.
        yield return Wait.Seconds(FlightTime);
    }

    private void Fly(PrizeCard card, Vector3 to, float scale)
    {
        card.Owner.LocalScale = new(0.1f);
        card.Owner.SetActive(true);
        Animate.LocalPosition(card.Owner, to, FlightTime).Ease(Ease.InOutQuad);
        Animate.Scale(card.Owner, scale, FlightTime).Ease(Ease.InOutQuad);
    }

    /// <summary>Waits for the player's choice; taps that came while something else was shown don't count.</summary>
    private IEnumerator TurnNext()
    {
        tapped = null;
        TurnHint.SetActive(true);
        yield return Wait.Until(() => isSkipped || tapped != null);
        TurnHint.SetActive(false);

        // A tap wins over a skip; the next round then turns the rest. The list keeps the choice,
        // since another tap may change the field during the turn.
        List<PrizeCard> turning = tapped == null ? FaceDown : [tapped];
        if (tapped != null) yield return turning[0].Turn();
        else yield return TurnAll(turning);

        // Celebrations run one after another, each waiting until its progress screen is closed.
        foreach (var card in turning.Where(card => card.Prize.IsNew)) yield return Celebrate(card.Prize);
    }

    private IEnumerator TurnAll(List<PrizeCard> turning)
    {
        foreach (var card in turning) StartRoutine(card.Turn());
        // Long enough for the flips of a replaced card, 0.32 + 0.4 + 0.32 = 1.04 seconds, but not
        // for its closing pause.
        yield return Wait.Seconds(AllTurnedTime);
    }
}
