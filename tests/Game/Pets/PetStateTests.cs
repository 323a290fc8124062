/*
 * Opens pet rows, the pet list and the unlock panel for pets in unusual states and compares the
 * buttons and texts they show. A test either builds a PetData straight from a config row or
 * changes what the shared PetDataManager and PlayerDataManager hold, then shows the screen. The
 * guide tests need a fixed order: Init on GuideMgr, the unlock panel shown, OpenFromGuide called
 * on it, and time for the app to run before the result is read.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Pets;

/// <summary>What the screens say of pets that can't be had, invited or seen yet.</summary>
public sealed class PetStateTests : PanelTest
{
    private const PetEnum SeasonPet = PetEnum.KeJi;

    private static PetDataManager Pets => PetDataManager.Instance;

    [Fact]
    public void APetThatIsNotReleasedHasNoFiguresAndNoWay()
    {
        const int AnyName = 17603;
        // Output and TimeLimit are set on purpose, so the dashes expected below can only come from
        // IsOpen being 0 and not from missing figures.
        Pet_Pet pet = new() { Id = (int)SeasonPet, NameId = AnyName, GetMannerPiece = "1", IsOpen = 0, Output = 3, TimeLimit = 2 };
        var row = Show(new PetData(pet));
        Assert.Equal(("--", "--", Texts.Get(TextId.TaskNotOpenYet)), (row.OutputText.Text, row.LimitText.Text, row.StateText.Text));
        Assert.False(row.Pieces.ActiveSelf || row.GoBtn.ActiveSelf || row.UnlockBtn.ActiveSelf || row.GiftBtn.ActiveSelf);
    }

    [Fact]
    public void NobodyIsInvitedBeforeTheIslandHasPlaces()
    {
        Pets.UpdatePetDataFromServer([new() { petId = (int)SeasonPet, unlockState = 1 }]);
        var row = Show(Pets.GetPetDataByPetId(SeasonPet)!);
        Assert.Equal((false, true, Texts.Get(TextId.PetIsFree)), (row.InviteBtn.ActiveSelf, row.GiftBtn.ActiveSelf, row.StateText.Text));
        var list = Show<PetListPanel>(GameState.PetListPanel, null);
        Assert.False(list.ProgressText.Owner.IsActive);
    }

    [Fact]
    public void BetweenSeasonsTheirPetHasNoWayButItsPiecesStillUnlockIt()
    {
        GuideMgr.Instance.Init();
        var panel = Show<PetUnlockPanel>(GameState.PetUnlockPanel, SeasonPet);
        // Only NoBtn shows: there is no way to lead to, and the player holds too few pieces to
        // unlock the pet.
        Assert.Equal((true, false, false, false), ButtonsOf(panel));
        panel.OpenFromGuide();
        Stage.App.Run(1);
        Assert.False(Ui.IsOpenPanel(GameState.GuideForcePanel));
        // With no button to point at, the guide opens no forced panel and its module counts as
        // finished, so the player is not held up.
        Assert.True(GuideMgr.Instance.IsModuleFinishAll(GuideHelper.Instance.GetGuideKeyByType(GuideIdType.Pet), false));
        Ui.HideUI(GameState.PetUnlockPanel);

        var pet = Pets.GetPetDataByPetId(SeasonPet)!;
        // Exactly the needed count is given, the lowest one that swaps NoBtn for UnlockBtn and
        // gives the guide a target again.
        PlayerDataManager.Instance.SetGoods(pet.PetNormalUnlockType, pet.PetNormalUnlockNeedCount);
        panel = Show<PetUnlockPanel>(GameState.PetUnlockPanel, SeasonPet);
        Assert.Equal((false, false, true, false), ButtonsOf(panel));
        panel.OpenFromGuide();
        Stage.App.Run(1);
        Assert.True(Ui.IsOpenPanel(GameState.GuideForcePanel));

        static (bool No, bool Go, bool Unlock, bool Way) ButtonsOf(PetUnlockPanel panel) =>
            (panel.NoBtn.ActiveSelf, panel.GoBtn.ActiveSelf, panel.UnlockBtn.ActiveSelf, panel.WayText.Owner.ActiveSelf);
    }

    [Theory]
    [InlineData(PetGetManner.GaCha, GameState.GachaPanel, TextId.LuckyDraw)]
    [InlineData(PetGetManner.DailyGaCha, GameState.DailyGachaPanel, 0)]
    public void APetOfADrawLeadsThere(PetGetManner way, GameState draw, int name)
    {
        var pet = new PetData(new Pet_Pet { GetMannerPiece = $"{(int)way}" });
        // A name of 0 is not looked up as a text; it selects the empty name expected for the daily
        // draw.
        Assert.Equal(name == 0 ? "" : Texts.Get(name), PetWayRoutes.NameOf(pet));
        PetWayRoutes.Open(pet);
        Stage.App.Run(1);
        Assert.True(Ui.IsOpenPanel(draw));
    }

    /// <summary>
    /// Range takes a start and a count, so places 1 to 5 are checked.
    /// </summary>
    [Fact]
    public void APetHasSomethingToDoAtEveryPlaceOfTheIsland() =>
        Assert.All(Enumerable.Range(1, 5), place => Assert.NotEmpty(PetBehaviourStep.Of(0, place)));

    [Fact]
    public void TheGuideToAPetThatIsSoldLeadsToItsPack()
    {
        GuideMgr.Instance.Init();
        Show<PetUnlockPanel>(GameState.PetUnlockPanel, PetEnum.PNCM).OpenFromGuide();
        Stage.App.Run(1);
        Click("myHighLightObj");
        Assert.True(Ui.IsOpenPanel(GameState.BuyPetPanel));
    }

    private PetListItem Show(PetData pet)
    {
        // The row is copied from its prefab onto the first canvas, so it can be shown for a pet
        // that PetDataManager does not hold.
        var row = Resources.Load<SceneObject>("prefab/UI/Pet/Parts/PetListItem")!.Copy(Ui.UiCanvasList[0].Owner).Get<PetListItem>()!;
        row.Show(pet);
        return row;
    }
}
