/*
 * Plays the result of a draw as one routine that the panel waits for. The board is laid out with
 * the drawn cards still covered, then the table turns them, and each new piece follows with its
 * large card and its progress panel. The amounts held are taken to include the draw already, so
 * the earlier ones are worked out backwards.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>Shows what a draw gave: turns its cards, then presents each new piece in large and on its bar.</summary>
public sealed class LotteryReveal : Component
{
    private const float LookTime = 0.8f;
    private const float DisplayTime = 1.3f;

    public LotteryTable Table = null!;
    public SceneObject RewardObj = null!;
    public PrizeCard LargeCard = null!;

    public IEnumerator Play(CharLotteryConfigData data)
    {
        // Without the covered list the drawn cards would lie open at once, since the new data
        // already count them as turned.
        Table.Show(data, isPreview: false, covered: data.selPoolId);
        yield return Table.Reveal(data.selPoolId);

        var cards = Table.InOrder(data.selPoolId);
        if (cards is [{ Prize.Character: null } goods])
            CharacterLotteryManager.Instance.TopInfo.OrNone()?.Fly((GoodsType)goods.goods, goods.goodsNum);
        if (cards.Count > 1) yield return Wait.Seconds(LookTime);

        var pieces = cards.FindAll(card => card.IsNewPiece);
        foreach (var (index, piece) in pieces.Index())
        {
            // Takes off this piece and the later ones of the same goods. If 10 are held after
            // cards of 2 and 3, the first bar starts at 5 and the second at 7. Max keeps the start
            // at 0 if the held amount is smaller than the sum.
            var stillToShow = pieces.Skip(index).Where(card => card.goods == piece.goods).Sum(card => card.goodsNum);
            yield return Present(piece.Prize, Math.Max(0, DrawGoods.CountOf((GoodsType)piece.goods) - stillToShow));
        }
    }

    private IEnumerator Present(Prize piece, int before)
    {
        RewardObj.SetActive(true);
        LargeCard.ShowOpen(piece);
        HomeUi.PlaySound("reward");
        yield return Wait.Seconds(DisplayTime);

        RewardObj.SetActive(false);
        var progress = CollectionProgress.Of(piece.Character!, piece.Form, before, before + piece.Item.typeValue);
        UIManager.Instance.ShowUIWithInputData(GameState.CharacterLotteryRewardPlayerPanel, UIGroup.SECOND, progress);
        // Holds the routine until the player closes the panel, so the next piece doesn't appear on
        // top of it.
        yield return Wait.Until(() => !UIManager.Instance.IsOpenPanel(GameState.CharacterLotteryRewardPlayerPanel));
    }
}
