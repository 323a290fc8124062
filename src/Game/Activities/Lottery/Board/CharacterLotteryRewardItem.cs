/*
 * Draws a single card and animates its two sides. Show has to come first, because it stores the
 * card whose price ShowPrice reads. TurnDown and TurnUp are routines for the table, and each
 * changes the side in the callback of PrizeCard.Flip. A tap on the back is only passed on through
 * Tapped; the card itself decides nothing about the draw.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>One card of the board: its price on the back, its reward on the face.</summary>
public sealed class CharacterLotteryRewardItem : Component
{
    public SceneObject Body = null!;
    public SceneObject BackImage = null!;
    public Image BgImage = null!;
    public Text CountText = null!;
    public Text DiamondNumText = null!;
    public SceneObject DiscountImage = null!;
    public Text DiscountNumText = null!;
    public SceneObject RoleSelectLightImage = null!;
    public SceneObject LotteryParticle = null!;
    public Sprite GoodsFace = null!;
    public Sprite PieceFace = null!;

    public Signal Tapped { get; } = new();

    public CharLotteryItemData Card { get; private set; } = null!;

    /// <param name="isPreview">The board is not shuffled yet: the card lies open, and glows if it holds pieces.</param>
    public void Show(CharLotteryItemData card, bool isFaceUp, bool isPreview)
    {
        Card = card;
        var prize = card.Prize;
        Get<PrizeView>()!.Show(prize);
        // A prize without a character counts as goods and gets the goods face.
        BgImage.Sprite = prize.Character is null ? GoodsFace : PieceFace;
        CountText.Text = Texts.Times(card.goodsNum);
        RoleSelectLightImage.SetActive(isPreview && prize.Character is not null);
        ShowFace(isFaceUp || isPreview);
    }

    public void ShowPrice(bool isFree)
    {
        DiamondNumText.Text = $"{(isFree ? 0 : Card.diamondPrice)}";
        // The badge shows for a free card and for a discount strictly between 0 and 100, so 20
        // shows it while 0 and 100 hide it.
        DiscountImage.SetActive(isFree || Card.discount is > 0 and < 100);
        DiscountNumText.Text = isFree ? Texts.Get(TextId.ResultFree) : Texts.Percent(Card.discount);
    }

    public IEnumerator TurnDown()
    {
        // The glow belongs to the open preview, so it goes out before the card turns.
        RoleSelectLightImage.SetActive(false);
        yield return PrizeCard.Flip(Body, () => ShowFace(false));
    }

    public IEnumerator TurnUp()
    {
        HomeUi.PlaySound("card_flip");
        yield return PrizeCard.Flip(Body, () => ShowFace(true));
        LotteryParticle.SetActive(true);
        // Runs outside this routine, so whoever waits for the turn doesn't wait for the particles
        // as well.
        CallLater(HideParticles, 2);
    }

    private void HideParticles() => LotteryParticle.SetActive(false);

    private void ShowFace(bool isUp)
    {
        // Exactly one of the two sides is active after each call.
        BgImage.Owner.SetActive(isUp);
        BackImage.SetActive(!isUp);
    }

    private void OnBackClickCallBack() => Tapped.Raise();
}
