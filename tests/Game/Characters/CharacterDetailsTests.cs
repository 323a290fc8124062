using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterDetailsTests : CharacterScreenTest
{
    private static CharacterData Lili => Record(CharacterEnum.LILI);

    private CharacterDetailsPanel Screen => Find<CharacterDetailsPanel>();

    [Fact]
    public void ThreeLevelsAtOnceCostWhatTheDialogShowsAlsoWithoutTheGallery()
    {
        Own(CharacterEnum.LILI);
        GiveMaterials();
        CharacterShowManager.Instance.ShowCharacter(CharacterEnum.LILI);
        WaitFor(GameState.CharacterDetailsPanel);
        Settle(1);
        Click("BtnLevelUp", "AddBtn", "AddBtn");
        var shown = Find<CharactorLevelUpPanel>().ItemObjs.GetAllBelow<CostSlot>()
            .Select(slot => Number(slot.OwnedText.Text) - Number(slot.ItemNum.Text)).ToList();
        Click("UpBtn");

        Assert.Equal(4, Lili.CurrentLevel);
        Assert.Equal(shown, Lili.LevelUpItemList.Select(item => Player.GetGoods((GoodsType)item.itemId)));
        Assert.NotNull(Shown("LevelUpObj"));
        Settle(2);
        Assert.Null(Shown("LevelUpObj"));
    }

    [Fact]
    public void MissingMaterialGivesATipAndItsIconListsSources()
    {
        Own(CharacterEnum.LILI);
        Give(GoodsType.Coin, 1000);
        OpenDetails(CharacterEnum.LILI);
        Click("Cost2/ItemIcon");
        Assert.Equal(GameState.CharacterHowToGetNeedGoodsDialog, Ui.GetCurrentState());
        Click("Frame/CloseBtn", "BtnLevelUp");
        Assert.Equal(GameState.CharactorTipsPanel, Ui.GetCurrentState());
        Assert.Equal(1, Lili.CurrentLevel);
    }

    [Fact]
    public void TheStoryPaysOnceAndTwoFavouritesAreTheLimit()
    {
        Own(CharacterEnum.LILI, CharacterEnum.YUKATE, CharacterEnum.BEERGRIL);
        OpenDetails(CharacterEnum.LILI);
        var coins = Player.GetGoods(GoodsType.Coin);
        Click("ArchivesBtn", "package");
        Confirm();
        Assert.Equal(coins + Lili.OpenInfoRewardCount, Player.GetGoods(GoodsType.Coin));
        Assert.Null(Shown("package"));
        Click("Frame/CloseBtn");
        Assert.Null(Shown("archivesRedDot"));

        for (var i = 0; i < 2; i++)
        {
            Click("FavouriteBtn", "m_MoveRightObj");
            Settle(1);
        }

        Click("FavouriteBtn");
        Assert.Equal(2, Characters.HadSetFavouriteCharacterCount);
        Assert.False(Screen.CurrentData.IsFavourite());
    }

    [Fact]
    public void TwoStarsFlyInAndOpenKnowledge()
    {
        Own(CharacterEnum.LILI);
        Raise(Lili, stars: 0);
        Give(Lili.GetRealPieceGoodsType(), 5);
        OpenDetails(CharacterEnum.LILI);
        Click("KnowledgeTab", "StarUpBtn", "BtnSubStarObj");
        Find<CharactorLevelUpPanel>().SliderChangeValue(12);
        Click("UpBtn");
        Settle(2.5f);
        Assert.Equal(2, Screen.Header.RoleStarsObj.StarsObj.Count(star => star.Children[0].ActiveSelf));

        Click("KnowledgeTab", "Knowledge/KnowledgePanelObj/BtnLevelUp", "Knowledge/KnowledgePanelObj/BtnLevelUp");
        Game.App.RunUntil(() => !CharacterKnowledgeManager.IsCanViewAnimatorPlay, seconds: 30);
        Assert.Equal(1, Lili.CurView);
        Assert.Equal(Lili.SevenContinentArray, Screen.KnowledgeObj.ContinentImages.Select(image => image.ActiveSelf ? 1 : 0));
    }

    [Fact]
    public void LeavingTheTabDuringTheMapAnimationFreesTheArrows()
    {
        Own(CharacterEnum.LILI, CharacterEnum.YUKATE);
        Raise(Lili, stars: 2);
        Give(Lili.GetRealPieceGoodsType(), 5);
        OpenDetails(CharacterEnum.LILI);
        Click("KnowledgeTab", "Knowledge/KnowledgePanelObj/BtnLevelUp", "m_MoveRightObj");
        Settle(1);
        Assert.Same(Lili, Screen.CurrentData);
        Click("LevelUpTab", "m_MoveRightObj");
        Settle(1);
        Assert.Equal(CharacterEnum.YUKATE, Screen.CurrentData.CharacterEnum);
    }

    [Fact]
    public void TheStarRoadOpensWithItsKit()
    {
        var character = Record(CharacterEnum.YUKATE);
        Own(CharacterEnum.YUKATE);
        OpenDetails(CharacterEnum.YUKATE);
        Click("StarRoadTab", "StarRoadNeedFinishKitPanelObj");
        Assert.Equal(GameState.CharacterHowToGetNeedKitDialog, Ui.GetCurrentState());
        Assert.False(Screen.Tab<CharacterDetailItemStarRoad>().StepObj.ActiveSelf);

        foreach (var level in Player.GetKitLevelList((Kit)character.MannerData)) Player.SetUnlockState((PuzzleName)level, true);
        character.AstrologyItemList.ForEach(item => Give((GoodsType)item.itemId, 50));
        CharacterStarRoadManager.Instance.SetStarRoadUnlockVal(character.Id, 1);
        Click("Frame/CloseBtn", "LevelUpTab", "StarRoadTab", "StarRoadBtn", "StarRoadBtn");
        var constellation = Screen.StarRoadObj.Constellation;
        Game.App.RunUntil(() => LitLines() > 0);
        Assert.InRange(LitLines(), 0, 0.5f);
        Settle(2);
        Assert.Equal((2, 1), (LitStars(), LitLines()));
        Click("LevelUpTab", "StarRoadTab");
        Assert.Equal((2, 1), (LitStars(), LitLines()));
        while (character.CurAstrology < character.MaxAstrology) Click("StarRoadBtn");
        Settle(2.5f);
        Assert.Equal((character.MaxAstrology, character.MaxAstrology), (LitStars(), LitLines())); // The last line closes the figure.

        int LitStars() => constellation.NodeList.Children.Count(node => node.Children[0].ActiveSelf);

        float LitLines() => constellation.LineList.Children.Sum(line => line.Children[0].Get<Image>()!.FillAmount);
    }

    [Fact]
    public void WhoLeavesAStarRoadWhileItOpensIsNotToldOfItElsewhere()
    {
        var character = Record(CharacterEnum.YUKATE);
        Own(CharacterEnum.YUKATE);
        foreach (var level in Player.GetKitLevelList((Kit)character.MannerData)) Player.SetUnlockState((PuzzleName)level, true);
        OpenDetails(CharacterEnum.YUKATE);
        Click("StarRoadTab", "LevelUpTab");
        Assert.True(CharacterStarRoadManager.Instance.GetStarRoadUnlockVal(character.Id));
        Settle(2);
        Assert.False(Ui.IsOpenPanel(GameState.CharactorTipsPanel));
    }

    [Fact]
    public void ASecondFormIsUnlockedShownAndFedWithUniversalPieces()
    {
        var alice = Record(CharacterEnum.ALICE);
        Own(CharacterEnum.ALICE);
        Raise(alice, stars: 2);
        Give(alice.GetPieceGoodsType(CharacterForm.Second), alice.SecondLevelSliceCount);
        Give(GoodsType.UniversalPiece_CZ, 3);
        OpenDetails(CharacterEnum.ALICE);
        Click("CollectionBtnObj", "UnlockBtn");
        WatchReveal();
        Assert.Equal(alice.GetName(CharacterForm.Second), TextOf("characterName"));
        Click("CollectionBtnObj");
        Assert.Equal(CharacterForm.First, CharacterShowManager.Instance.GetCurrentShowCharacterLevel(CharacterEnum.ALICE));

        Click("KnowledgeTab", "UniversalRolePieceObj", "SecondRow/exchangeBtn");
        Assert.Equal((1, 1), (Player.GetGoods(GoodsType.UniversalPiece_CZ), alice.GetHadPieceCount(CharacterForm.Second)));
        Ui.HideCurrentUI();
        Settle();
        var trades = Find<CharactorUnivPieceExchangeDialog>();
        Assert.Equal((false, true), (trades.FirstRow.ExchangeBtn.IsFaded, trades.SecondRow.ExchangeBtn.IsFaded)); // One is left.
        Click("SecondRow/exchangeBtn");
        Assert.Equal(GameState.CharacterHowToGetUnivPieceDialog, Ui.GetCurrentState());
    }

    [Fact]
    public void ATradedPieceIsPresentedAlsoAfterALostReply()
    {
        Own(CharacterEnum.ALICE);
        Give(GoodsType.UniversalPiece_CZ, 1);
        Game.Open(GameState.CharactorUnivPieceExchangeDialog);
        Settle();
        NetWorkManager.Instance.LostReplyId = NetMessageId.UNIV_PIECE_EXCHANGE_PIECE;
        Click("FirstRow/exchangeBtn");
        Confirm();
        Assert.Equal(GameState.CommonRewardInfoPanel, Ui.GetCurrentState());
        Assert.Equal(1, Record(CharacterEnum.ALICE).GetHadPieceCount());
    }

    [Fact]
    public void TheHeartRestsOnceTheFirstFavouriteWasChosen()
    {
        Own(CharacterEnum.LILI, CharacterEnum.YUKATE);
        OpenDetails(CharacterEnum.LILI);
        var heart = Find<CharacterFavouriteButton>().NoFavouriteSign;
        Assert.True(Pulses());
        Click("FavouriteBtn", "m_MoveRightObj");
        Settle(1);
        Assert.True(heart.IsActive);
        Assert.False(Pulses());

        bool Pulses()
        {
            var sizes = Enumerable.Range(0, 130).Select(_ =>
            {
                Game.App.Run(0.1f);
                return heart.LocalScale.X;
            });
            return sizes.Distinct().Count() > 1;
        }
    }

    [Fact]
    public void TheSecondFormOfANewCharacterHasADotUntilItWasLookedAt()
    {
        Own(CharacterEnum.ALICE);
        Characters.UnlockCharacterById((int)CharacterEnum.ALICE);
        CharacterShowManager.Instance.ShowCharacter(CharacterEnum.ALICE);
        WaitFor(GameState.CharacterDetailsPanel);
        Settle(1);
        Assert.NotNull(Shown("CollectionRedDot"));

        Click("CollectionBtnObj");
        Assert.Equal(GameState.CharacterUnlockSecondDialog, Ui.GetCurrentState());
        Assert.Null(Shown("CollectionRedDot"));
    }

    [Fact]
    public void TheDotsTeachTheFirstFourStepsOfLevelsAndStars()
    {
        Own(CharacterEnum.LILI);
        GiveMaterials();
        Step(Lili, NetMessageId.CHARACTOR_LEVELUP_LIST, 3);
        Assert.True(Characters.IsShowUpLevelRedPoint());
        Step(Lili, NetMessageId.CHARACTOR_LEVELUP_LIST, 16);
        Assert.False(Characters.IsShowUpLevelRedPoint());
        Step(Lili, NetMessageId.CHARACTOR_STARUP_LIST, 4);
        Assert.True(Characters.IsShowUpStarRedPoint());
        Step(Lili, NetMessageId.CHARACTOR_STARUP_LIST, 1);
        Assert.False(Characters.IsShowUpStarRedPoint());
    }

    [Fact]
    public void ExactlyTheNeededMaterialIsEnough()
    {
        Own(CharacterEnum.LILI);
        var index = Lili.LevelUpItemList.FindIndex(item => item.itemId == (int)GoodsType.Charactor_UpLevel);
        Give(GoodsType.Charactor_UpLevel, Lili.LevelUpItemList[index].itemNum);
        OpenDetails(CharacterEnum.LILI);
        var slot = Screen.Tab<CharacterDetailItemLevelUp>().Owner.GetAllBelow<CostSlot>()[index];
        Assert.Equal(slot.EnoughColor, slot.ItemNum.Color);
    }

    [Fact]
    public void ClosingReturnsToTheGalleryAndWhoKnowsTheArrowsSeesNoHandThereAgain()
    {
        Own(CharacterEnum.LILI, CharacterEnum.YUKATE);
        OpenDetails(CharacterEnum.LILI);
        Assert.True(Screen.GuideHandObj.IsActive);
        Click("m_MoveRightObj");
        Settle(1);
        Click("CloseBtn");
        WaitFor(GameState.CharactorsPanel);
        Assert.True(IsIn(StateName.SelectLevelState));
        TapCard(CharacterEnum.LILI);
        WaitFor(GameState.CharacterDetailsPanel);
        Assert.False(Screen.GuideHandObj.IsActive);
    }

    private void GiveMaterials()
    {
        Give(GoodsType.Coin, 50000);
        Give(GoodsType.Charactor_UpLevel, 1000);
        Give(GoodsType.Charactor_UpStar, 1000);
    }

    private void Raise(CharacterData character, int stars)
    {
        GiveMaterials();
        Step(character, NetMessageId.CHARACTOR_LEVELUP_LIST, 20);
        Step(character, NetMessageId.CHARACTOR_STARUP_LIST, stars * 6);
    }

    private void Step(CharacterData character, int message, int steps)
    {
        var request = new ReqCharactorUpdateLevels { charId = character.Id, levels = steps };
        CharacterStarLevelManager.Instance.Adopt(Ask<ResCharactorData>(message, request).Data);
    }

    private static int Number(string text) => int.Parse(text.Split(' ')[^1], NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
}
