/*
 * Plays through the screens where pets are bought, won, unlocked, shown and given gifts, mostly by
 * clicks on named objects. Click runs the game for half a second afterwards, and tests add a
 * longer Run where a scene has to load or an animation has to end. Pets other than the hamster are
 * obtained within the tests, by paying or by adding pieces and asking for the unlock. Failures are
 * staged by a proxy, a device without a network or a damaged checksum, and are then lifted to show
 * that the same button works again.
 */
using System.Net;
using Brenvale.Engine;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Pets;
using Brenvale.Game.Tests.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Pets;

public sealed class PetScreenTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.Rich);

    private static PetDataManager Pets => PetDataManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ASoldPetArrivesASecondAfterItsPackWasBoughtAndStays()
    {
        game.Open(GameState.PetListPanel);
        Click("JingLing/GoBtn");
        Assert.True(Ui.IsOpenPanel(GameState.BuyPetPanel));

        var isTold = false;
        CharacterDataManager.Instance.EntranceChanged.Add(() => isTold = true);
        Click("BuyBtn");
        Click("PaymentSheet/ConfirmBtn");
        Run(2);
        Assert.True(isTold); // The entrance of its character may lose a red dot.
        Assert.False(Ui.IsOpenPanel(GameState.BuyPetPanel));
        Assert.True(Row(PetEnum.JingLing).GiftBtn.IsActive);

        // Opens the offer for a pet that is already owned, as an outdated screen might.
        Ui.ShowUIWithInputData(GameState.BuyPetPanel, UIGroup.SECOND, PetEnum.JingLing);
        Run(1);
        Click("BuyBtn");
        Assert.False(Ui.IsOpenPanel(GameState.BuyPetPanel)); // Nobody pays twice for a pet.

        // After a restart the pet can't come from memory, so the purchase must have been saved.
        game.Restart();
        Assert.True(Pets.GetPetDataByPetId(PetEnum.JingLing)!.IsUnlocked);
    }

    [Theory]
    [InlineData(GameState.PetGetPiecePanel)]
    [InlineData(GameState.GetPetPanel)]
    public void AClosedNoticeOfPiecesLetsTheNextOneCome(GameState notice)
    {
        // Each of the two events writes the panel it stands for, so the final value shows that the
        // closed notice raised its own event and not the other's.
        var closed = GameState.NONE;
        PetHomeBattleManager.Instance.RewardPanelClosed.Add(() => closed = GameState.PetGetPiecePanel);
        GachaManager.Instance.UnlockScreenClosed.Add(() => closed = GameState.GetPetPanel);
        game.Open(notice);
        Click($"{notice}/CloseBtn");
        Assert.Equal((notice, false), (closed, Ui.IsOpenPanel(notice)));
    }

    [Fact]
    public void TheArrowsLeadThroughThePlayersPetsAndAPetWithoutAPlaceTakesNoGift()
    {
        // The unlock is requested from the callback, because the ten pieces have to be there
        // before they can be spent. The player then owns two pets, Thimble and Cog.
        PlayerDataManager.Instance.AddGoods(GoodsType.PNC_Cat, 10, callBack: _ => Pets.RequestPetUnlock(PetEnum.PNCM, _ => { }));
        Run(1);
        PetShowManager.Instance.ShowPet(PetEnum.CangShu);
        Run(3);
        var name = game.App.World.FindComponent<PetDetailsPanel>()!.NameText;
        Assert.Equal("Thimble", name.Text);

        Click("RightBtn");
        Run(1);
        Assert.Equal("Cog", name.Text);
        // With two pets the second step to the right passes the end and comes round to the first.
        Click("RightBtn");
        Run(1);
        Assert.Equal("Thimble", name.Text);

        // The count is compared after the attempt: a gift that is turned down must not cost a
        // snack.
        var snacks = PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeGift1);
        Click("GiveBtn");
        Assert.True(Ui.IsOpenPanel(GameState.ToastPrefab));
        Assert.Equal(snacks, PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeGift1));

        Click("PetDetailsPanel/CloseBtn");
        Run(3);
        Assert.True(Ui.IsOpenPanel(GameState.MyWorld));
    }

    [Fact]
    public void APetsWayIsOpenWhileItsEventOrDrawRuns()
    {
        // Picks a character that can be drawn at the moment, since the way by draw depends on
        // which character the pet belongs to. Without one, as with 0 below, it is closed.
        var drawn = CharacterDataManager.Instance.AllCharacterDatas.Find(who => GachaManager.Instance.IsCharacterActivated(who.Id))!.Id;
        Assert.Equal((true, true), (IsOpen(PetGetManner.TravelDiary), IsOpen(PetGetManner.GaCha, drawn)));
        Assert.Equal((false, false), (IsOpen(PetGetManner.GaCha), IsOpen(PetGetManner.Fortune)));
        // Skips the time that is left until the end of the diary plus one hour, so the event is
        // over whatever the date at the start was.
        TimeManager.Skip(TravelDiaryManager.Instance.EndDate - TimeManager.Now + TimeSpan.FromHours(1));
        Run(2);
        Assert.False(IsOpen(PetGetManner.TravelDiary));

        // Builds a pet from a table row with just the way and the character. The way is written as
        // a number in text, which is how the row holds it.
        static bool IsOpen(PetGetManner way, int character = 0) =>
            new PetData(new Pet_Pet { GetMannerPiece = $"{(int)way}", GetMannerCharacterId = character }).IsWayOpen();
    }

    [Fact]
    public void TheOnlyPetStaysWhenItsArrowsAreTapped()
    {
        PetShowManager.Instance.ShowPet(PetEnum.CangShu);
        Run(3);
        // Calls the slide itself, so the test doesn't depend on an arrow being offered for a
        // single pet.
        game.App.World.FindComponent<PetShowSceneController>()!.Slide(1);
        Run(1);
        Assert.Equal("Thimble", game.App.World.FindComponent<PetDetailsPanel>()!.NameText.Text);
        // Sliding from a pet to itself must not clear away the model that it is about to show.
        Assert.NotNull(game.App.World.FindComponent<PetShowSceneController>()!.PetSlots[0].GetBelow<Animator>());
    }

    [Fact]
    public void TheNoticeOfPiecesSaysThatThePetCanComeHome()
    {
        // Ten pieces are enough for this pet, as the unlock in other tests shows, so twelve bring
        // the text for a complete set.
        PlayerDataManager.Instance.AddGoods(GoodsType.PNC_Cat, 12);
        Run(1);
        Ui.ShowUIWithInputData(GameState.PetGetPiecePanel, UIGroup.SECOND, (int)GoodsType.PNC_Cat);
        Run(1);
        Assert.Equal("You have enough pieces to bring Cog home!", game.App.World.FindComponent<PetGetPiecePanel>()!.Tip.Text);
    }

    [Fact]
    public void AnArrowAsksAgainForAPetWhoseModelCouldNotBeHad()
    {
        PlayerDataManager.Instance.AddGoods(GoodsType.PNC_Cat, 10, callBack: _ => Pets.RequestPetUnlock(PetEnum.PNCM, _ => { }));
        Run(1);
        var bundle = AssetProvider.Instance.BundleStorage.Find("pncm")!;
        PetShowManager.Instance.PetShowAction.Add(_ =>
        {
            // Without the stored copy the bundle has to be loaded again, and the changed checksum
            // makes that fail.
            DatabaseAssetBundle.DeleteBundle(bundle.Name);
            bundle.CRC ^= 1;
        });
        PetShowManager.Instance.ShowPet(PetEnum.CangShu);
        Run(3);
        Click("RightBtn");
        Run(1);
        // The slide could not be finished, so the pet shown before has to remain the current one.
        Assert.Equal(PetEnum.CangShu, PetShowManager.Instance.CurrentPet);

        // Flipping the same bit twice gives the old checksum back, so loading can succeed from
        // here on.
        bundle.CRC ^= 1;
        Click("RightBtn");
        Run(1);
        // With two pets, two completed slides would end at the hamster again. So one of these
        // clicks asks for the model and the other one moves on.
        Click("RightBtn");
        Run(1);
        Assert.Equal(PetEnum.PNCM, PetShowManager.Instance.CurrentPet);
    }

    [Fact]
    public void APetThatIsWonElsewhereLeadsBackToMyWorld()
    {
        GetPetManager.Instance.ShowPet(PetEnum.KeJi);
        game.App.RunUntil(() => game.App.World.FindComponent<PetNewGetAnimationPanel>() != null, seconds: 30);
        Assert.False(game.App.World.FindComponent<PetNewGetAnimationPanel>()!.PurpleBg.ActiveSelf); // Only the rarest have it.
        game.App.RunUntil(() => Ui.IsOpenPanel(GameState.PetGetTipsPanel), seconds: 30);
        Run(1);
        Click("PetGetTipsPanel/Background");
        game.App.RunUntil(() => Ui.IsOpenPanel(GameState.MyWorld), seconds: 30);
    }

    [Fact]
    public void WithoutANetworkThePlayerStaysInTheListOfPets()
    {
        game.Open(GameState.PetListPanel);
        game.App.Get<Device>().IsCutOff = true;
        // Without a network this brings a dialog instead of the pet's screen. The list has to stay
        // usable behind it, as the same button is clicked again below.
        Click("CangShu/GiftBtn");
        Run(1);
        Click("CommonDialog/YesBtnObj");
        game.App.Get<Device>().IsCutOff = false;
        Click("CangShu/GiftBtn");
        game.App.RunUntil(() => Ui.IsOpenPanel(GameState.PetDetailsPanel), seconds: 20);
    }

    [Fact]
    public void APetThatTheServerRefusedCanBeUnlockedWithTheNextClick()
    {
        PlayerDataManager.Instance.AddGoods(GoodsType.PNC_Cat, 10);
        Run(1);
        Ui.ShowUIWithInputData(GameState.PetUnlockPanel, UIGroup.SECOND, PetEnum.PNCM);
        Run(1);
        // The server claims too few pieces although ten were added, which leaves the game ready
        // for a second try. The proxy is gone after this one click, so that the next request gets
        // a real answer.
        using (new LossyProxy(game.App, "synthesisPet", status: HttpStatusCode.OK, body: $$"""{"code":{{PetCode.TooFewPieces}}}"""))
            Click("PetUnlockPanel/UnlockBtn");
        Click("CommonDialog/YesBtnObj");
        Click("PetUnlockPanel/UnlockBtn");
        Assert.True(Pets.GetPetDataByPetId(PetEnum.PNCM)!.IsUnlocked);
    }

    [Fact]
    public void TheExplanationOfDecoratingTurnsItsPagesByItselfOnlyOnce()
    {
        game.Open(GameState.DecorateExplainPanel);
        var panel = game.App.World.FindComponent<DecorateExplainPanel>()!;
        // Pages are counted from 0, so the last index is one less than the number of dots.
        var last = panel.Dots.Children.Count - 1;
        game.App.RunUntil(() => panel.Pages.CurrentPageIndex == last, seconds: 30);
        Run(1);
        game.Hand.Click(panel.PreviousBtn);
        // Long enough for an automatic turn to show itself: if the pages still moved on alone, the
        // panel would be back at the last one.
        Run(5);
        Assert.Equal(last - 1, panel.Pages.CurrentPageIndex);
    }

    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)]
    public void APreviewNamesHeartsOnlyWhereTheyLeadToTheReward(int needed, bool isNamed)
    {
        var reward = PetHomeManager.Instance.GetDecorateBagDataById(12)!.Goods;
        // A need of 0 is still a need that can be named, while -1 means that hearts don't lead to
        // this reward.
        RewardPreview.Open(reward, needed, isPaidRow: false);
        Run(1);
        Assert.Equal(isNamed, game.App.World.FindComponent<HomeBattlePreviewPanel>()!.Need.ActiveSelf);
    }

    /// <summary>As the daily task and the travel diary do, which don't return.</summary>
    [Fact]
    public void TheShowcaseOpensWithItsControlsWhenAllScreensCloseForIt()
    {
        // No screens are recorded to return to, so closing the pet's panel has to end in MyWorld.
        PetShowManager.Instance.ShowPet(PetEnum.CangShu, recordsUI: false);
        Run(3);
        Click("PetDetailsPanel/CloseBtn");
        Run(3);
        Assert.True(Ui.IsOpenPanel(GameState.MyWorld));
    }

    private void Click(string name)
    {
        game.Hand.Click(name);
        Run(0.5f);
    }

    private void Run(float seconds)
    {
        game.App.RunUntilIdle();
        game.App.Run(seconds);
    }

    /// <summary>
    /// Rows are named after the value of the enum, which is also why clicks can use paths such as
    /// "JingLing/GoBtn". The list must be open, or there is no panel to search.
    /// </summary>
    private PetListItem Row(PetEnum pet) =>
        game.App.World.FindComponent<PetListPanel>()!.Content.FindChild($"{pet}")!.Get<PetListItem>()!;
}
