/*
 * Exercises the character detail screen by giving the player characters and goods, clicking scene
 * objects by name and letting game time pass before looking at records, goods and the open state.
 * Own, Click, Settle and the other shared helpers come from the base class CharacterScreenTest.
 * Characters and goods have to be given before the screen opens, and effects, flights and moves
 * between characters need a Settle or a run of the app before the result can be read.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterDetailsTests : CharacterScreenTest
{
    /// <summary>
    /// Looked up at each use, as is Screen below, so an assert after a click does not depend on a
    /// reference taken before it.
    /// </summary>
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
        // The dialog starts with one level, and two clicks on AddBtn make it three, which takes
        // Lili from level 1 to 4.
        Click("BtnLevelUp", "AddBtn", "AddBtn");
        // What should be left of each material, owned minus cost, has to be read before UpBtn is
        // clicked, because the dialog's numbers belong to the state before payment.
        var shown = Find<CharactorLevelUpPanel>().ItemObjs.GetAllBelow<CostSlot>()
            .Select(slot => Number(slot.OwnedText.Text) - Number(slot.ItemNum.Text)).ToList();
        Click("UpBtn");

        Assert.Equal(4, Lili.CurrentLevel);
        // Compared by position, so the material kinds must come in the same order in the dialog's
        // slots and in the list as it stands after the upgrade.
        Assert.Equal(shown, Lili.LevelUpItemList.Select(item => Player.GetGoods((GoodsType)item.itemId)));
        Assert.NotNull(Shown("LevelUpObj"));
        Settle(2);
        Assert.Null(Shown("LevelUpObj"));
    }

    [Fact]
    public void MissingMaterialGivesATipAndItsIconListsSources()
    {
        Own(CharacterEnum.LILI);
        // With coins alone the other material is missing, so the icon leads to its sources while
        // BtnLevelUp gives only a tip and leaves the level at 1.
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

        // Lili and her neighbour become favourites, with the arrow moving on after each, so the
        // third owned character is on screen when the next click meets the limit.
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
        // From here time runs in steps of 0.1, so the number of lit stars is sampled all through
        // the flight and not just at its end.
        Game.Hand.Click("UpBtn");
        var lit = new List<int>();
        for (var time = 0f; time < 3; time += 0.1f)
        {
            Game.App.Run(0.1f);
            lit.Add(Screen.Header.RoleStarsObj.StarsObj.Count(star => star.Children[0].ActiveSelf));
        }

        // Distinct drops the repeats of the samples: one star after the other gives 0, 1, 2, while
        // both at once would give 0, 2 and fail.
        Assert.Equal([0, 1, 2], lit.Distinct()); // Each has to arrive before it is seen in its place.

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
        // Both arrows are clicked while the map animation has only begun, and Lili must still be
        // the one shown.
        Click("KnowledgeTab", "Knowledge/KnowledgePanelObj/BtnLevelUp", "m_MoveRightObj", "m_MoveLeftObj");
        Settle(1);
        Assert.Same(Lili, Screen.CurrentData);
        // The change of tab cuts the animation short and has to release the arrows, so the same
        // click to the right now reaches Yukate.
        Click("LevelUpTab", "m_MoveRightObj");
        Settle(1);
        Assert.Equal(CharacterEnum.YUKATE, Screen.CurrentData.CharacterEnum);
    }

    [Fact]
    public void TheHeartPulsesUntilTheFirstFavouriteIsChosen()
    {
        Own(CharacterEnum.LILI, CharacterEnum.YUKATE);
        OpenDetails(CharacterEnum.LILI);
        var heart = Find<CharacterFavouriteButton>().NoFavouriteSign;
        Assert.True(Pulses());
        Click("FavouriteBtn", "m_MoveRightObj");
        Settle(1);
        // On the neighbour, who is no favourite, the sign is still there but has to keep still,
        // since a first favourite now exists.
        Assert.True(heart.IsActive);
        Assert.False(Pulses());

        // Takes the size at the call and returns at the first change; only a heart that keeps
        // still costs the whole interval of 12.
        bool Pulses()
        {
            const float Interval = 12;
            var size = heart.LocalScale;
            for (var time = 0f; time <= Interval; time += 0.1f)
            {
                Game.App.Run(0.1f);
                if (heart.LocalScale != size) return true;
            }

            return false;
        }
    }

    [Fact]
    public void ADotPointsAtTheFirstStepsOfLevelsAndStarsOnly()
    {
        Own(CharacterEnum.LILI);
        GiveMaterials();
        // Each dot is checked on both sides of its limit, first while it is due and then after
        // further steps have put it out.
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
        // The same index serves the item list and the cost slots, so both must keep one order.
        // Owning exactly itemNum tests the boundary, where equal counts as enough.
        var index = Lili.LevelUpItemList.FindIndex(item => item.itemId == (int)GoodsType.Charactor_UpLevel);
        Give(GoodsType.Charactor_UpLevel, Lili.LevelUpItemList[index].itemNum);
        OpenDetails(CharacterEnum.LILI);
        var slot = Screen.Tab<CharacterDetailItemLevelUp>().Owner.GetAllBelow<CostSlot>()[index];
        Assert.Equal(slot.EnoughColor, slot.ItemNum.Color);
    }

    [Fact]
    public void APackOfMaterialBringsTheCharacterUpToDate()
    {
        Own(CharacterEnum.LILI);
        GiveMaterials();
        OpenDetails(CharacterEnum.LILI);
        // The request goes to the server past the screen and raises level 1 by 2, so the header
        // can show 3 only if the purchase event makes the game fetch the record.
        Ask<ResCharactorData>(NetMessageId.CHARACTOR_LEVELUP_LIST, new ReqCharactorUpdateLevels { charId = Lili.Id, levels = 2 });
        Assert.Equal(1, Lili.CurrentLevel); // The screen has not heard of it.
        PayMgr.Instance.PurchaseSucceeded.Raise(ProductOrderID.Character_UpLevel_Material0);
        Settle();
        Assert.Equal(Texts.Get(TextId.KitCharacterLevel, 3), Screen.Header.RoleLevelText.Text);
    }

    [Fact]
    public void ClosingReturnsToTheGalleryAndArrowsThatWereUsedNeedNoHintAgain()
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

    /// <summary>
    /// Reads the last word only, so a label before the amount is skipped: "Own 1,200" gives 1200.
    /// Thousands separators are allowed, but a sign or letter in that word throws.
    /// </summary>
    private static int Number(string text) => int.Parse(text.Split(' ')[^1], NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
}
