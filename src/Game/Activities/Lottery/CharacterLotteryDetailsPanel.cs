/*
 * Splits the cards it is given into one section per character and shows, from the same list, the
 * chance of each card that is still face down.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>Lists the cards of the board; its second tab has the rules and the odds of the next card.</summary>
public sealed class CharacterLotteryDetailsPanel : DrawPanel<List<CharLotteryItemData>>
{
    public DrawDetailsSection Section = null!;
    public RuleList Rules = null!;
    public Text SureText = null!;
    public DrawOddsRow OddsRow = null!;

    protected override void OnStart()
    {
        // Cards whose prize belongs to no character share the null key, so they form one section
        // with a general title.
        Section.ShowCopies(Data.GroupBy(card => card.Prize.Character), (section, cards) =>
        {
            section.TitleText.Text = cards.Key?.GetCommonName() ?? Texts.Get(TextId.MoreRewards);
            section.Item.ShowCopies(cards, Show);
        });

        var faceDown = Data.FindAll(card => !card.IsTurned);
        Rules.Show(LanguageManager.WithLines(CharacterLotteryManager.Instance.Rules));
        SureText.Text = Texts.Get(faceDown.Count > 0 ? TextId.LotteryOdds : TextId.LotteryAllTurned);
        // Each face-down card gets an equal share: with 4 of 10 cards turned, 6 rows show 100 / 6,
        // about 16.7. With none left there are no rows, so the division is not reached.
        OddsRow.ShowCopies(faceDown, (row, card) => row.Show(card.Prize, 100.0 / faceDown.Count));
    }

    private static void Show(DrawDetailsItem item, CharLotteryItemData card)
    {
        item.Get<PrizeView>()!.Show(card.Prize);
        item.GotBgImageObj.SetActive(card.IsTurned);
        item.NumText.Text = Texts.Times(card.goodsNum);
    }
}
