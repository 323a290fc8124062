/*
 * Puts characters, prices and offers into chosen states by writing straight to the managers, then
 * checks what dialogs and queries make of them. A test first sets a record, a stock of goods or a
 * server reply, then opens a panel on the stage or asks a manager. Both sides meet in the shared
 * manager instances, so the state has to be written before the panel opens, unless the test is
 * about a later change.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Characters;

/// <summary>Upgrades, gifts and offers of characters in states that are rare in a running game.</summary>
public sealed class CharacterOfferStateTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so a stage serves one test and is
    /// disposed after it.
    /// </summary>
    private readonly PanelStage stage = new();

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheUpgradeDialogStaysBetweenTheNextStepAndTheLimit()
    {
        var lili = Record(CharacterEnum.LILI);
        // Level 3 is the floor for the slider below. The price of 2 materials is what the cost
        // slot is coloured by.
        lili.UpdateInfo(new()
        {
            id = lili.Id,
            avatarUnLockList = [0],
            level = 3,
            maxLevel = 20,
            levelUpItemList = [new() { itemId = (int)GoodsType.Charactor_UpLevel, itemNum = 2 }],
        });
        // The 7 is the limit that the dialog shows behind the slash, well below the record's
        // maxLevel of 20.
        var dialog = stage.Open<CharactorLevelUpPanel>(
            GameState.CharactorLevelUpPanel, new ResCharacterPanelData(CharacterEnum.LILI, CharacterUpType.Level, 7, 0, 0));
        // From level 3 with a limit of 7, 4 stays 4, 9 is cut to 7, and 1 is raised to 4, the next
        // step. The query is lazy, so the text is read after each move and before the next one.
        Assert.Equal(["4/7", "7/7", "4/7"], new[] { 4, 9, 1 }.Select(level =>
        {
            dialog.SliderChangeValue(level);
            return dialog.TargetText.Text.Split(' ')[^1];
        }));

        // A pack of material is bought over it.
        var cost = dialog.ItemObjs.GetBelow<CostSlot>()!;
        Assert.Equal(cost.MissingColor, cost.ItemNum.Color);
        // The stock now equals the price of 2, which is enough. The event is raised after it, and
        // the open dialog takes its new colour without being opened again.
        PlayerDataManager.Instance.SetGoods(GoodsType.Charactor_UpLevel, 2);
        CharacterStarLevelManager.Instance.LevelItemsBought.Raise();
        Assert.Equal(cost.EnoughColor, cost.ItemNum.Color);
    }

    [Fact]
    public void TheCoinsOfAStoryThatWereTakenAreNotOfferedAgain()
    {
        // The reward is recorded before the panel is asked for. Two frames later the panel must
        // not be open.
        Record(CharacterEnum.LILI).RecordHadGetOpenInfoReward(CharacterForm.First);
        stage.Panels.ShowUIWithInputData(GameState.CharacterDialogGetGoldCOINS, UIGroup.SECOND, CharacterEnum.LILI);
        stage.App.Frames(2);
        Assert.False(stage.Panels.IsOpenPanel(GameState.CharacterDialogGetGoldCOINS));
    }

    [Fact]
    public void ReturnedPiecesGreetTheFirstCharactersOwnerOnce()
    {
        var guide = CharacterGuideManager.Instance;
        Record(CharacterEnum.LILI).AvatarUnlockList.Add(CharacterForm.First);
        // The returned goods are already in place here, yet the guide stays silent until the two
        // calls after the first check have run. Their count of 4 is what the tile later shows.
        guide.AstrologyItemList = [new() { itemId = (int)GoodsType.Crystal_SSR_LS, itemNum = 4 }];
        Assert.False(guide.TryShowPieceGuide()); // The server has not answered yet.
        guide.SetCharacterPopDialogVal();
        guide.SendRequest();
        Assert.True(guide.TryShowPieceGuide());
        var dialog = stage.Find<CharactorReturnPieceDialog>(GameState.CharactorReturnPieceDialog);
        Assert.Equal("×4", dialog.ItemList.GetBelow<GoodsTile>()!.Count.Text);

        // Completion is what ends the greeting: the goods are still listed, but the next try
        // returns false.
        guide.SetCharacterGuideComplete();
        Assert.False(guide.TryShowPieceGuide());
    }

    [Fact]
    public void CostsStayAsTheyWereWhenTheServerSendsNoneAnew()
    {
        List<CBagItem> price = [new() { itemId = (int)GoodsType.Coin, itemNum = 7 }];
        Characters.UpdateCostsFromServer(new()
        {
            srLevel = [new() { levelId = 1, changeItem = price }],
            ssrLevel = [new() { levelId = 1, changeItem = price }],
            srStar = [new() { starStage = 1, changeItem = price }],
            ssrStar = [new() { starStage = 1, changeItem = price }],
        });
        // This reply names no price table at all. It must leave the four tables from the first
        // reply untouched rather than empty them.
        Characters.UpdateCostsFromServer(new());
        // Two rarities times two kinds give four queries. The step from 1 to 2 is priced by the
        // entry with number 1, so each must still cost 7 coins.
        Assert.All(
            from rarity in new[] { CharacterRarityLevel.SR, CharacterRarityLevel.SSR }
            from kind in new[] { CharacterUpType.Level, CharacterUpType.Star }
            select Characters.GetNeedCostNumByLvAndType(rarity, 1, 2, GoodsType.Coin, kind),
            cost => Assert.Equal(7, cost));
    }

    /// <param name="hours">How long the server lets the promotion run.</param>
    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void ThePromotionsEntranceGoesWithItsPurchase(int hours, bool isOffered)
    {
        var id = (int)CharacterEnum.YZNH;
        Characters.SetCharacterPromotionExpireTime(hours);
        Assert.Equal(isOffered, Characters.GetIsShowCharacterGiftEntrance(id));
        // The purchase closes the entrance even in the case where an hour is left. In the case of
        // 0 hours it was closed before and stays so.
        Characters.SetCharacterPromotionExchanged(id);
        Assert.False(Characters.GetIsShowCharacterGiftEntrance(id));
    }

    [Fact]
    public void TheTipOfAUniversalPieceClosesWithASecondTap()
    {
        var bag = stage.Panels.Show<CharactorUnivPieceSelfChosePanel>(GameState.CharactorUnivPieceSelfChosePanel, UIGroup.SECOND)!;
        bag.Init((int)GoodsType.UnivPieceSelfChooseBag, 3, false, null);
        var offers = bag.Owner.GetAllBelow<CharacterUnivPieceSelfChoseItem>();
        // Each tap is followed by a list of all offers whose tip is open. Tapping 0 and then 1
        // gives "1" and not "0 1", so a new tip closes the old one, and a second tap on 1 leaves
        // none.
        Assert.Equal(["0", "1", "", "0"], new[] { 0, 1, 1, 0 }.Select(index =>
        {
            offers[index].OnClickItem();
            return string.Join(' ', offers.Index().Where(offer => offer.Item.TipsObj.ActiveSelf).Select(offer => offer.Index));
        }));
    }

    private static CharacterData Record(CharacterEnum character) => Characters.GetCharacterDataById(character)!;
}
