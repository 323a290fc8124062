/*
 * Leads the player either to the kit whose levels are missing or to the purchase. Init decides
 * which one of three buttons is visible. The unlock button compares the coins with the price:
 * enough coins lead to a confirmation and then the server request, too few lead to the coin offer.
 * That offer and the diamond offer hold each other as callbacks, and a coin purchase returns to
 * the unlock button's check.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Characters;

/// <summary>Sells a character for coins once all levels of its kit are unlocked. Its input holds the id and the opening screen.</summary>
public sealed class AchievementCharactorNewPopPanel : CharacterDialog
{
    private const int DefaultPrice = 10000;
    private const int ReportScene = 4;
    private const int PackDiamonds = 100;
    private const int DiamondsOnOffer = 210;

    public CharacterPortrait CharacterImage = null!;
    public Text CharacterName = null!;
    public Text CharacterDesc = null!;
    public SceneObject GotoBtn = null!;
    public SceneObject UnlockBtn = null!;
    public SceneObject ConfirmBtn = null!;
    public Text UnlockText = null!;

    private CharacterData? currentData;

    protected override GameState State => GameState.AchievementCharactorNewPopPanel;

    /// <summary>
    /// The last entry of the list counts, so [800, 5000] gives 5000. No record, no list or an empty
    /// list gives the default.
    /// </summary>
    private int Price => currentData?.NormalUnlockNeedCount is [.., var last] ? last : DefaultPrice;

    public override void Init(object? data)
    {
        // The position in the array doesn't matter: the id is the first int, and a boxed enum such
        // as the opening screen doesn't match that test.
        if (data is not object[] input || CharacterUi.RecordOf(input.FirstOrDefault(value => value is int)) is not { } character) return;
        currentData = character;
        CharacterImage.Show(CharacterPictures.Header(character, CharacterForm.First));
        CharacterName.Text = character.GetName(CharacterForm.First);

        var isReady = PlayerDataManager.Instance.IsAllLevelUnlockedInKit((Kit)character.MannerData);
        // When the dialog was opened from the kit's own panel, a button leading there is of no
        // use, and the confirm button replaces it.
        var leadsToKit = !input.Contains(GameState.KitInfoPanel);
        // Falls back to the record's own text when the kit's data can't be found.
        var theme = Texts.Get(PlayerDataManager.Instance.GetKitDataById((Kit)character.MannerData)?.KitNameID ?? character.GetMannerInfoId);
        CharacterDesc.Text = Texts.Get(isReady ? TextId.CharacterKitOpen : TextId.CharacterNeedsKit, theme, CharacterName.Text);
        UnlockText.Text = $"{Texts.Number(Price)} · {Texts.Get(TextId.CharacterUnlock)}";
        UnlockBtn.SetActive(isReady);
        GotoBtn.SetActive(!isReady && leadsToKit);
        ConfirmBtn.SetActive(!isReady && !leadsToKit);
    }

    public void OnGotoBtnHandler()
    {
        Close();
        if (currentData is not null) CharacterWayRoutes.OpenKit(currentData);
    }

    public void OnUnlockBtn()
    {
        // Comparing with false stops both cases at once: no record gives null and an owned
        // character gives true.
        if (currentData?.IsUnlocked() != false) return;
        // Having exactly the price is enough: 10000 coins for 10000 go on to the confirmation.
        if (CharacterUi.CountOf(GoodsType.Coin) < Price) ShowBuyCoinDialog();
        else UIManager.Instance.ShowCommonDialog(
            CommonDialogEnum.ConsumeGold, Price, HandleBuyLevelByCoin, uiGroup: UIGroup.SECOND, bought: CharacterName.Text);
    }

    private static void PushCoinGift() => PushGiftManager.Instance.IsPushSkyDropGift(GiftType.SkyDropGoldGift);

    /// <summary>
    /// Reached only through the confirmation that OnUnlockBtn opens behind its null check, which is
    /// why the record is taken as present. The dialog closes in the reply, not on sending.
    /// </summary>
    private void HandleBuyLevelByCoin() => Characters.RequestCharacterUnlock(currentData!.Id, _ =>
    {
        OstrelMgr.Instance.SendGamesCurrencyReport(ReportScene, (int)GoodsType.Coin, Price);
        Close();
    });

    private void ShowBuyCoinDialog() => CharacterPurchase.OfferCoins(OnCoinsBought, OfferDiamonds, PushCoinGift, isShowTitle: true);

    private void OnCoinsBought()
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_diamond_exchange_coin, ReportScene, PackDiamonds);
        // Runs the whole check again, so a player who is still short of coins gets the offer once
        // more.
        OnUnlockBtn();
    }

    private void OfferDiamonds() => UIManager.Instance.Show<BuyDiamondDialog>(GameState.BuyDiamondDialog, UIGroup.SECOND)
        ?.Init(null, ShowBuyCoinDialog, PushCoinGift, PayProductEnum.Diamond_210, DiamondsOnOffer);
}
