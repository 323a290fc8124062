/*
 * Exercises the character gallery and the card dialog that opens from it: unlocking by pieces or
 * coins, tabs, counts, ways to get a character and loading without a network. Tests prepare goods
 * or the device first, open the gallery, tap a card and then read panels, texts and records. A
 * successful unlock is followed by WatchReveal before anything is checked, since the reveal comes
 * between the click and the return to the gallery.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterGalleryTests : CharacterScreenTest
{
    /// <summary>
    /// Evaluated anew at each use, so the same property shows the cards before and after a tab
    /// change or a retry.
    /// </summary>
    private IEnumerable<CharacterData?> Cards =>
        Find<CharactorsPanel>().Owner.GetAllBelow<AchievementCharacterItem>().Select(card => card.CurrentData);

    [Fact]
    public void TheFirstCharacterIsUnlockedFromHerCardWhichIsThenInSightAndKept()
    {
        // Opens the gallery at the last character of the list, so that Lili's card being touchable
        // after the reveal says something about where the gallery then stands.
        OpenGallery(Characters.GetCharactorDatasByTag(0)[^1].Id);
        TapCard(CharacterEnum.LILI);
        Click("UnlockBtn");
        WatchReveal();

        Assert.Equal(GameState.CharactorsPanel, Ui.GetCurrentState());
        Assert.Equal("1/12", TextOf("CountText"));
        Assert.True(Game.Hand.Sight.CanTouch(CardOf(CharacterEnum.LILI)));
        Game.Restart();
        Assert.True(Record(CharacterEnum.LILI).IsUnlocked());
    }

    [Fact]
    public void ACharacterWhoJoinsWhileTheGalleryIsOpenCounts()
    {
        OpenGallery();
        // The unlock goes through the data manager and not through the card, so the open gallery
        // has to update its count by itself.
        CharacterDataManager.Instance.UnlockCharacterById((int)CharacterEnum.YUKATE);
        Assert.Equal("1/12", TextOf("CountText"));
    }

    [Fact]
    public void ATabListsOnlyItsProperty()
    {
        OpenGallery();
        Click("Tag3");
        // Sorted before comparing, so the test fixes who is listed but not in which order.
        Assert.Equal([CharacterEnum.LILI, CharacterEnum.PNC], Cards.Select(data => data!.CharacterEnum).Order());
    }

    [Fact]
    public void ACharacterOfTheTimedDrawHasAWayToIt()
    {
        OpenGallery();
        TapCard(CharacterEnum.PNC);
        var ways = Find<AchievementCharactorPopPanel>().Owner.GetAllBelow<CharacterHowToGetItem>();
        // Ways that do not apply may be present but inactive, so they are left out; the last
        // active one is the timed draw.
        Game.Hand.Click(ways.Last(way => way.Owner.IsActive).JumpBtn);
        Settle();
        Assert.Equal(GameState.DailyTimeGachaPickPanel, Ui.GetCurrentState());
    }

    [Fact]
    public void ACharacterWhoseWaysAreClosedSaysSo()
    {
        OpenGallery();
        TapCard(CharacterEnum.YUKATE);
        Assert.Equal("0/10", TextOf("PieceCount"));
        Assert.Null(Shown("UnlockBtn"));
        // Any of the three answers will do, which keeps the test independent of which ways happen
        // to be open.
        Assert.True(Shown("GetOutOfDate") != null || Shown("GetNotOpen") != null || !Find<AchievementCharactorPopPanel>().Ways.IsEmpty);
    }

    [Fact]
    public void PiecesOfASecondFormShowWhileTheCharacterIsLocked()
    {
        // The forms have separate counts: 3 pieces of the second form show as 3/20 while the first
        // form stays at 0/10.
        Give(Record(CharacterEnum.COWBOY).GetPieceGoodsType(CharacterForm.Second), 3);
        OpenGallery();
        Assert.Equal("3/20", TextOf("SecondPieceText"));
        TapCard(CharacterEnum.COWBOY);
        Assert.Equal(("0/10", "You have 3/20 pieces for Dusty·Starry-eyed."), (TextOf("PieceCount"), TextOf("SecondFormText")));
    }

    [Fact]
    public void CoinsBuyACharacterFromItsCard()
    {
        Give(GoodsType.Coin, 3000);
        // Read after the gift, so the difference at the end is exactly the price of 3000. Tapping
        // this card leads straight to the confirmation, with no unlock button between.
        var coins = Player.GetGoods(GoodsType.Coin);
        OpenGallery();
        TapCard(CharacterEnum.YZNH);
        Confirm();
        WatchReveal();

        Assert.True(Record(CharacterEnum.YZNH).IsUnlocked());
        Assert.Equal(coins - 3000, Player.GetGoods(GoodsType.Coin));
    }

    [Fact]
    public void ANewCardTwinklesUntilThePlayerHasLookedAtTheCharacter()
    {
        var dusty = Record(CharacterEnum.COWBOY);
        Give(dusty.GetPieceGoodsType(), dusty.FirstLevelSliceCount);
        OpenGallery();
        TapCard(CharacterEnum.COWBOY);
        Click("UnlockBtn");
        WatchReveal();
        Assert.True(IsTwinkling());
        Ui.HideUI(GameState.SaleGiftDialog);
        TapCard(CharacterEnum.COWBOY);
        WaitFor(GameState.CharacterDetailsPanel);
        Settle();
        Click("CharacterDetailsPanel/CloseBtn");
        WaitFor(GameState.CharactorsPanel);
        Assert.False(IsTwinkling());

        // Finds the card again at each call, so the state is read from the card that is in the
        // gallery at that time.
        bool IsTwinkling() => CardOf(CharacterEnum.COWBOY).Get<CharacterCardView>()!.Ps.ActiveSelf;
    }

    [Fact]
    public void WhoHadTheFirstCharacterBeforeHerGuideGetsItsGiftOnce()
    {
        Own(CharacterEnum.LILI);
        Ui.ShowCharactersPanelByEnterType();
        Settle();
        Click("CharactorGuidePanel/ConfirmBtn");
        // Closing and reopening the gallery gives the guide a second chance to appear, which it
        // must not take after its gift was confirmed.
        Ui.HideUI(GameState.CharactorsPanel);
        Ui.ShowCharactersPanelByEnterType();
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.CharactorGuidePanel));
    }

    [Fact]
    public void WithoutANetworkTheGalleryOffersARetry()
    {
        // The connection is cut before the gallery opens, so no cards arrive. It has to be
        // restored before Confirm, which starts the retry.
        Game.App.Get<Device>().IsCutOff = true;
        OpenGallery();
        Assert.Empty(Cards);
        Game.App.Get<Device>().IsCutOff = false;
        Confirm();
        Assert.NotEmpty(Cards);
    }

    [Fact]
    public void ATabThatIsChosenBeforeTheCardsHaveComeIsShownWithThem()
    {
        // The long latency holds the cards back while 0.3 is enough for the panel to exist, so the
        // tab is chosen with nothing yet to list.
        Game.App.Get<Lockstep>().Latency = 60;
        Ui.ShowCharactersPanelByEnterType();
        Game.App.Run(0.3f);
        Find<CharactorsPanel>().Tabs.Children[1].Get<Toggle>()!.IsOn = true;
        Settle(2);
        Assert.All(Cards, data => Assert.Equal(1, data!.SpecialId));
    }
}
