using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Characters;

/// <summary>Cards and dialogs of characters in states that are rare in a running game.</summary>
public sealed class CharacterOfferStateTests : IDisposable
{
    private readonly PanelStage stage = new();

    private static CharacterDataManager Characters => CharacterDataManager.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ACharacterThatTheServerClosesIsAnnouncedOnlyUntilItOpensAgain()
    {
        var suzu = Record(CharacterEnum.YUKATE);
        suzu.AvatarUnlockList.Add(CharacterForm.First);
        var template = Resources.Load<SceneObject>("prefab/UI/Achievement/AchievementCharactorItem")!;
        var card = template.Copy().GetBelow<AchievementCharacterItem>()!;
        card.InitData(suzu, CharacterOpenFromEnum.KitInfo);
        Assert.Equal((false, true, suzu.Id), Seen());

        Characters.UpdateCharacterShowStatusFromServer([suzu.Id]);
        card.RefreshCharacterInfo();
        card.HandleOpenEvent();
        Assert.Equal((true, false, 0), Seen());
        Assert.Empty(stage.Panels.OpenStates);

        Characters.UpdateCharacterShowStatusFromServer([]);
        card.RefreshCharacterInfo();
        Assert.Equal((false, true, suzu.Id), Seen());

        (bool, bool, int) Seen()
        {
            var view = card.Get<CharacterCardView>()!;
            return (view.ComingSoon.ActiveSelf, view.Details.ActiveSelf, Characters.GetMaxUnlockedCharacterId());
        }
    }

    [Fact]
    public void TheArenasRankAndPriceAreShownUntilBothFormsAreOwned()
    {
        var character = Record(CharacterEnum.CANDY);
        var card = Resources.Load<SceneObject>("prefab/UI/Achievement/AchievementCharactorItem")!.Copy().GetBelow<CharacterCardView>()!;
        Assert.Equal((true, "300"), Seen());
        character.AvatarUnlockList.AddRange([CharacterForm.First, CharacterForm.Second]);
        Assert.Equal((false, ""), Seen());

        (bool HasTier, string Price) Seen()
        {
            card.Show(character, CharacterOpenFromEnum.MyWorld);
            return (card.ArenaTier.Owner.ActiveSelf, card.PieceBg.ActiveSelf ? card.PieceNumTxt.Text : "");
        }
    }

    /// <param name="from">The page on which the player has tapped the character.</param>
    /// <param name="leadsToKit">Whether the dialog has a way to the kit's page.</param>
    [Theory]
    [InlineData(GameState.CharactorsPanel, true)]
    [InlineData(GameState.KitInfoPanel, false)]
    public void WhoNeedsAKitIsLedThereUnlessItIsOpen(GameState from, bool leadsToKit)
    {
        stage.Panels.ShowUIWithInputData(
            GameState.AchievementCharactorNewPopPanel, UIGroup.SECOND, new object[] { (int)CharacterEnum.LSKF, from });
        var dialog = Panel<AchievementCharactorNewPopPanel>(GameState.AchievementCharactorNewPopPanel);
        Assert.Equal(
            (false, leadsToKit, !leadsToKit), (dialog.UnlockBtn.ActiveSelf, dialog.GotoBtn.ActiveSelf, dialog.ConfirmBtn.ActiveSelf));
    }

    [Theory]
    [InlineData(2500, GameState.CommonDialog)]
    [InlineData(2499, GameState.BuyCoinDialog)]
    public void TheExactPriceIsEnoughForACharacterOfAKit(int coins, GameState next)
    {
        PlayerDataManager.Instance.SetGoods(GoodsType.Coin, coins);
        stage.Panels.ShowUIWithInputData(
            GameState.AchievementCharactorNewPopPanel, UIGroup.SECOND, new object[] { (int)CharacterEnum.LSKF });
        Panel<AchievementCharactorNewPopPanel>(GameState.AchievementCharactorNewPopPanel).OnUnlockBtn();
        Assert.Equal(next, stage.Panels.GetCurrentState());
    }

    [Fact]
    public void TheUpgradeDialogStaysBetweenTheNextStepAndTheLimit()
    {
        var lili = Record(CharacterEnum.LILI);
        lili.UpdateInfo(new()
        {
            id = lili.Id,
            avatarUnLockList = [0],
            level = 3,
            maxLevel = 20,
            levelUpItemList = [new() { itemId = (int)GoodsType.Charactor_UpLevel, itemNum = 2 }],
        });
        stage.Panels.ShowUIWithInputData(
            GameState.CharactorLevelUpPanel, UIGroup.SECOND, new ResCharacterPanelData(CharacterEnum.LILI, CharacterUpType.Level, 7, 0, 0));
        var dialog = Panel<CharactorLevelUpPanel>(GameState.CharactorLevelUpPanel);
        Assert.Equal(["4/7", "7/7", "4/7"], new[] { 4, 9, 1 }.Select(level =>
        {
            dialog.SliderChangeValue(level);
            return dialog.TargetText.Text.Split(' ')[^1];
        }));

        // A pack of material is bought over it.
        var cost = dialog.ItemObjs.GetBelow<CostSlot>()!;
        Assert.Equal(cost.MissingColor, cost.ItemNum.Color);
        PlayerDataManager.Instance.SetGoods(GoodsType.Charactor_UpLevel, 2);
        CharacterStarLevelManager.Instance.LevelItemsBought.Raise();
        Assert.Equal(cost.EnoughColor, cost.ItemNum.Color);
    }

    [Fact]
    public void TheCoinsOfAStoryThatWereTakenAreNotOfferedAgain()
    {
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
        guide.AstrologyItemList = [new() { itemId = (int)GoodsType.Crystal_SSR_LS, itemNum = 4 }];
        Assert.False(guide.TryShowPieceGuide()); // The server has not answered yet.
        guide.SetCharacterPopDialogVal();
        guide.SendRequest();
        Assert.True(guide.TryShowPieceGuide());
        var dialog = Panel<CharactorReturnPieceDialog>(GameState.CharactorReturnPieceDialog);
        Assert.Equal("×4", dialog.ItemList.GetBelow<GoodsTile>()!.Count.Text);

        guide.SetCharacterGuideComplete();
        Assert.False(guide.TryShowPieceGuide());
    }

    [Fact]
    public void TheCharacterOfTheArenasNextSeasonIsNotAnnounced()
    {
        var count = Characters.TotalCharacterCount;
        var next = ArenaManager.IdNextSeason;
        LocalModelManager.Instance.BattleArea_ArenaConfig.GetBeanById(next)!.CharactorId = (int)CharacterEnum.ALICE;
        Assert.DoesNotContain(Record(CharacterEnum.ALICE), Characters.GetCharactorDatasByTag(0));
        Assert.Equal(count - 1, Characters.TotalCharacterCount);
    }

    [Fact]
    public void PiecesOfAClosedCharacterNameNobody()
    {
        Characters.UpdateCharacterShowStatusFromServer([(int)CharacterEnum.BEERGRIL]);
        Assert.Null(Characters.GetCharacterByPieceType(GoodsType.BEERGRIL_First_Piece));
    }

    /// <param name="character">One whose only way is closed: the first days are over, or the arena has not begun.</param>
    /// <param name="isOver">Whether the way has ended for good.</param>
    [Theory]
    [InlineData(CharacterEnum.YUKATE, true)]
    [InlineData(CharacterEnum.CANDY, false)]
    public void WithoutAWayTheCardTellsWhetherOneWillOpen(CharacterEnum character, bool isOver)
    {
        stage.Panels.ShowUIWithInputData(
            GameState.AchievementCharactorPopPanel, UIGroup.SECOND, new AchievementCharacterData((int)character, true));
        var dialog = Panel<AchievementCharactorPopPanel>(GameState.AchievementCharactorPopPanel);
        Assert.Equal(
            (false, false, isOver, !isOver, true),
            (dialog.UnlockBtn.ActiveSelf, dialog.Ways.Owner.ActiveSelf, dialog.GetOutOfDate.ActiveSelf, dialog.GetNotOpen.ActiveSelf,
                dialog.CharacterTipDesc.Owner.ActiveSelf));
    }

    [Fact]
    public void ASecondFormWithoutAWayIsNotOpenYet()
    {
        stage.Panels.ShowUIWithInputData(GameState.CharacterUnlockSecondDialog, UIGroup.SECOND, (int)CharacterEnum.CANDY);
        var dialog = Panel<CharacterUnlockSecondDialog>(GameState.CharacterUnlockSecondDialog);
        Assert.Equal(
            (false, false, false, true),
            (dialog.UnlockBtn.ActiveSelf, dialog.GotoBtn.ActiveSelf, dialog.DescText.Owner.ActiveSelf, dialog.NotOpenObj.ActiveSelf));
    }

    /// <param name="character">Who is missing.</param>
    /// <param name="level">A model that waits for Petra, whose way has ended, or one that waits for nobody.</param>
    [Theory]
    [InlineData(CharacterEnum.PETRA, PuzzleName.CleopatraMainGate)]
    [InlineData(CharacterEnum.LILI, PuzzleName.Windmill)]
    public void ACharacterWhoseWayHasEndedCannotBeFetchedForAModel(CharacterEnum character, PuzzleName level)
    {
        stage.Panels.ShowUIWithInputData(GameState.CharacterDialogSublimation, UIGroup.SECOND, new object[]
        {
            character, level, ActivityTypeCharacterEnum.DailyGacha,
        });
        var dialog = Panel<CharacterDialogSublimation>(GameState.CharacterDialogSublimation);
        dialog.OnClickBtn();
        Assert.Equal((false, Texts.Get(TextId.CharacterWayEnded)), (dialog.ActionBtn.Interactable, dialog.ActionText.Text));
        Assert.True(stage.Panels.IsOpenPanel(GameState.CharacterDialogSublimation));
    }

    [Fact]
    public void APropertyWithOneCharacterShowsOneCard()
    {
        Characters.UpdateCharacterShowStatusFromServer([(int)CharacterEnum.BEERGRIL]);
        stage.Panels.ShowUI(GameState.CharactorsPanel);
        var gallery = Panel<CharactorsPanel>(GameState.CharactorsPanel);
        gallery.InitByEnterType(CharacterEnterType.CharactorTag1, 0, showHand: true); // Without the offers of a running game.
        gallery.OpenUIByEnterType(CharacterEnterType.CharactorTag1);
        stage.App.Frames(2);
        var card = Assert.Single(gallery.Cards.Owner.GetAllBelow<AchievementCharacterItem>());
        Assert.Equal((CharacterEnum.YUKATE, "0/1"), (card.CurrentData!.CharacterEnum, gallery.CountText.Text));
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
        Characters.UpdateCostsFromServer(new());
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
        Characters.SetCharacterPromotionExchanged(id);
        Assert.False(Characters.GetIsShowCharacterGiftEntrance(id));
    }

    [Fact]
    public void AClosedCharacterCannotJoinNorBeBought()
    {
        var greta = Record(CharacterEnum.BEERGRIL);
        PlayerDataManager.Instance.SetGoods(greta.GetPieceGoodsType(), greta.NeedMaxPieceCount);
        Assert.True(greta.IsCanUnlock());
        Characters.UpdateCharacterShowStatusFromServer([greta.Id]);
        Assert.False(greta.IsCanUnlock());
        CharacterPurchase.Offer(greta);
        Assert.Empty(stage.Panels.OpenStates);
    }

    [Fact]
    public void AGiftOfTheSecondWorldWaitsUntilThatIsOpen()
    {
        CharacterWayRoutes.Open(new(CharacterGetManner.SecondWorldCityGift, [], 0), Record(CharacterEnum.ALICE));
        Assert.Equal([GameState.ToastPrefab], stage.Panels.OpenStates);
    }

    [Fact]
    public void TheTipOfAUniversalPieceClosesWithASecondTap()
    {
        var bag = stage.Panels.Show<CharactorUnivPieceSelfChosePanel>(GameState.CharactorUnivPieceSelfChosePanel, UIGroup.SECOND)!;
        bag.Init((int)GoodsType.UnivPieceSelfChooseBag, 3, false, null);
        var offers = bag.Owner.GetAllBelow<CharacterUnivPieceSelfChoseItem>();
        Assert.Equal(["0", "1", "", "0"], new[] { 0, 1, 1, 0 }.Select(index =>
        {
            offers[index].OnClickItem();
            return string.Join(' ', offers.Index().Where(offer => offer.Item.TipsObj.ActiveSelf).Select(offer => offer.Index));
        }));
    }

    private static CharacterData Record(CharacterEnum character) => Characters.GetCharacterDataById(character)!;

    private T Panel<T>(GameState state)
        where T : Component => stage.Panels.GetObjByGameState(state)!.Get<T>()!;
}
