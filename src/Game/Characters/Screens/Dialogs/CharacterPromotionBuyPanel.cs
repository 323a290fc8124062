/*
 * Offers one character at the price from an ad rule while a countdown runs. Init reads the price,
 * marks the offer as shown, starts its time if none is running, and then draws the offer. A
 * purchase passes a confirmation and an online check before RequestCharacterPieceExchange; on
 * success the buy button gives way to one that leads to the character.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Home;

namespace Brenvale.Game.Characters;

/// <summary>Sells one character for fewer coins, for a limited time.</summary>
public sealed class CharacterPromotionBuyPanel : CharacterDialog
{
    public CharacterPortrait Figure = null!;
    public Text NameText = null!;
    public Image RarityImg = null!;
    public TagController TagObj = null!;
    public Text FullPriceText = null!;
    public Text PriceText = null!;
    public Text DiscountText = null!;
    public Text BuyDescText = null!;
    public Text TimeText = null!;
    public SceneObject BuyBtn = null!;
    public SceneObject GotoBtn = null!;

    private CharacterData currentData = null!;
    private int priceNum;

    protected override GameState State => GameState.CharacterPromotionBuyPanel;

    /// <summary>Chinese states a discount as the tenths still paid, other languages as the percent that are saved.</summary>
    public static int DiscountOf(int price, int fullPrice, bool isChinese)
    {
        // 300 of 1000 gives 30, stated as 3 in Chinese and 70 elsewhere. The decimal factor keeps
        // the fraction for rounding and avoids integer overflow, and a full price below 1 skips
        // the division.
        var percent = fullPrice < 1 ? 0 : (int)Math.Round(100m * price / fullPrice);
        // Integer division drops the last digit: 85 percent still to pay is 8 in Chinese and 15
        // elsewhere.
        return isChinese ? percent / 10 : Math.Abs(100 - percent);
    }

    public override void Init(object? data)
    {
        if (CharacterUi.RecordOf(data) is not { } character) return;
        currentData = character;
        var rule = AdUserManager.Instance.GetIaaConfigByType(IaaConfigType.CionPop);
        // The price is the second entry of PayContent; a missing rule or a shorter list gives 0.
        priceNum = rule?.PayContent.ElementAtOrDefault(1) ?? 0;
        Characters.SetCharacterPromotionHadShown(character.Id);
        // Set only when no offer time is active, so opening the panel again does not restart the
        // clock. It has to precede the reading of the time left below.
        if (rule is not null && !Characters.GetIsCharacterPromotionActivated())
            Characters.SetCharacterPromotionExpireTime(rule.EffectiveTime);

        ShowOffer(character);
        var end = Deadline.In(TimeSpan.FromMilliseconds(Characters.GetCharacterPromotionLeftTimeStamp()));
        Countdown.Show(TimeText, end, TimeLeft);
        // Raised last, so listeners find the offer already marked as shown and its time set.
        HomeEntrances.Instance.Changed.Raise();
        HomeEntrances.Instance.GiftsChanged.Raise();
    }

    public void OnBuyBtnClick() => HomeUi.Ask(
        Texts.Get(TextId.PromotionConfirm, priceNum, currentData.GetName()),
        () => RequestDialogs.WhenOnline(RequestBuyCharPiece));

    public void OnGotoBtnClick()
    {
        Close();
        UIManager.Instance.ShowCharactersPanelByEnterType(currentData.Id);
    }

    private static string TimeLeft(long seconds) =>
        seconds < 1 ? Texts.Get(TextId.KitActivityEnded) : Texts.Get(TextId.TimeLeft) + U2TimeUtils.CommonTimeFormat(seconds);

    private void ShowOffer(CharacterData character)
    {
        Figure.Show(CharacterPictures.FullBody(character));
        NameText.Text = character.GetName();
        RarityImg.Sprite = CharacterUi.RarityOf(character);
        TagObj.SetData(character.SpecialId);
        FullPriceText.Text = Texts.Number(character.GetPriceNum());
        PriceText.Text = Texts.Number(priceNum);
        var discount = DiscountOf(priceNum, character.GetPriceNum(), LanguageManager.Instance.IsChinese);
        DiscountText.Text = Texts.Get(TextId.PromotionDiscount, discount);
        BuyDescText.Text = Texts.Get(TextId.PromotionContents, character.GetName());
    }

    /// <summary>
    /// The request carries the character and the offer type but not the price, so priceNum serves
    /// only what the player reads.
    /// </summary>
    private void RequestBuyCharPiece() => Characters.RequestCharacterPieceExchange(
        currentData.Id, (int)IaaConfigType.CionPop, OnBought, reply => CharacterPurchase.TellIfCoinsLack(reply, Close));

    private void OnBought(int id)
    {
        BuyBtn.SetActive(false);
        GotoBtn.SetActive(true);
        HomeUi.PlaySound("buy");
        // Recorded before PromotionBought is raised, so its listeners already see the offer as
        // used.
        Characters.SetCharacterPromotionExchanged(id);
        Characters.PromotionBought.Raise();
    }
}
