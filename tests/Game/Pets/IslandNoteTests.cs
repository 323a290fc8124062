/*
 * Checks the panels, dots and hints that tell players about their island, without a server. Most
 * tests put a made-up reply into PetHomeManager through Adopt or change its data directly, then
 * open a panel or ask the manager for a flag. Data has to be in place before the panel opens or
 * the hint is requested, and hints that appear after a delay get a short run of the stage's clock.
 */
using Brenvale.Engine;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Pets;

/// <summary>What players are told of the island, with made-up homes.</summary>
public sealed class IslandNoteTests : PanelTest
{
    private const int Hamster = (int)PetEnum.CangShu;

    private static PetHomeManager Home => PetHomeManager.Instance;

    [Fact]
    public void AHomeWithoutPlacesAndAFullyGrownOneSaySo()
    {
        Assert.True(Show<PetTokenDetailsPanel>(GameState.PetTokenDetailsPanel, null).NoPetText.ActiveSelf);
        // At the highest level the 5 leftover points must not show as progress: the bar is full
        // and a text replaces the numbers.
        Home.Adopt(new PetHomeConfigResData { homeLevel = Home.GetHomeMaxLevel(), leftExp = 5 });
        var level = Show<PetHomeLevelExchange>(GameState.PetHomeLevelExchange, null);
        Assert.Equal((Texts.Get(TextId.GardenTopLevel), 1), (level.ExpProgressText.Text, level.ExpSliderImg.FillAmount));
    }

    /// <summary>
    /// A rise from 0 to 1 is a home just coming into being and stays silent, while 1 to 2 opens the
    /// panel.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void TheFirstLevelOfAHomeIsNoNews(int before, bool isCelebrated)
    {
        Home.TryShowUpLevelPanel(new PetHomeConfigResData { beforeHomeLevel = before, homeLevel = before + 1 });
        Stage.App.Run(0.5f);
        Assert.Equal(isCelebrated, Ui.IsOpenPanel(GameState.PetHomeUpLevelPanel));
    }

    [Theory]
    [InlineData(0, "New area, New plan")]
    [InlineData(1, "New area")]
    public void ANewLevelNamesAPlanOnlyToWhoLacksIt(int plans, string rewards)
    {
        var plan = (GoodsType)Home.Furniture[0].FurnitureNeedDrawId;
        PlayerDataManager.Instance.SetGoods(plan, plans);
        // The home rises two levels at once, from 1 to 3, so the rewards of levels 2 and 3 belong
        // in one panel. The plan drops out when the player already owns one, and the area is named
        // first although its level comes later.
        PetHomeConfigResData home = new() { beforeHomeLevel = 1, homeLevel = 3 };
        home.homeLevelRewardList =
        [
            new() { id = 2, rewardType = HomeLevelReward.Plan, rewardId = (int)plan },
            new() { id = 3, rewardType = HomeLevelReward.Area, rewardId = 2 },
        ];
        Home.Adopt(home);
        var panel = Show<PetHomeUpLevelPanel>(GameState.PetHomeUpLevelPanel, home);
        Assert.Equal(Texts.Labelled(TextId.Rewards, rewards), panel.RewardText.Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyWhoHasMadeNothingThatFliesHearsWhatItsPlaceIsFor(bool hasBalloon)
    {
        // The piece is found by its type instead of a fixed id, so the test holds for whichever
        // flying piece comes first in the table.
        var balloon = Home.Furniture.First(piece => piece.FurnitureType == FurnitureData.FlyingType).FurnitureId;
        PetHomeConfigResData home = new();
        if (hasBalloon) home.furnitureStateDateList = [new() { id = balloon, state = (int)FurnitureState.Synthesized }];
        Home.Adopt(home);
        BuildGuide.ExplainFlyingPoint();
        Assert.Equal(!hasBalloon, Ui.IsOpenPanel(GameState.ToastPrefab));
    }

    [Fact]
    public void WhatIsGoneIsNotNewAnyMore()
    {
        // The tag is set on a decoration that the following update, with its empty list, takes
        // away. A tag left on it would keep the sign lit for something the player can no longer
        // find.
        Home.GetDecorateBagDataById(12)!.HaveNewTag = true;
        Assert.True(Home.IsHaveDecorateNewTag());
        Home.UpdateDecorateBagData([]);
        Assert.False(Home.IsHaveDecorateNewTag());
    }

    [Fact]
    public void AHouseWithAnUnknownFloorIsNotVisited()
    {
        // The two visits differ in nothing but the floor, so the refusal can only come from the id
        // 9999, which no model has.
        var floor = SmallHouseManager.Instance.Data.Models.First(model => model.IsFloor).Id;
        Assert.True(SmallHouseManager.Instance.TryLookAtRoom(new() { groundBaseId = floor }));
        Assert.False(SmallHouseManager.Instance.TryLookAtRoom(new() { groundBaseId = 9999 }));
    }

    [Fact]
    public void WhatWasJustMadeHasADot()
    {
        // Checked first because a dot that was already lit would make the second assertion pass
        // for the wrong reason.
        Assert.False(Home.IsShowAllBuildAndDecorateRedPoint());
        Home.Furniture[0].IsShowNewTag = true;
        Assert.True(Home.IsShowAllBuildAndDecorateRedPoint());
    }

    [Fact]
    public void WhoLacksTheDiamondsForAPlanIsOfferedSome()
    {
        // The plan costs 50 diamonds and the test hands out none, so it relies on the player
        // starting with fewer than that.
        BuyDrawDialog.Open(HomeOffer.Of(Home.Furniture[0]), new(FurnitureUnlockType.Diamond, 50));
        Stage.App.Run(0.3f);
        Click("PayBtn");
        Assert.True(Ui.IsOpenPanel(GameState.BuyDiamondDialog));
    }

    /// <param name="pet">Who has the first place, which is emptied for today.</param>
    /// <param name="searched">The minutes for which the second place, which is free, has been searched today.</param>
    [Theory]
    [InlineData(Hamster, 0, false, true)]
    [InlineData(0, 0, false, false)]
    [InlineData(Hamster, 480, false, false)]
    [InlineData(Hamster, 0, true, false)]
    public void APetIsLedElsewhereOnlyOnceAndWhereItFindsSomething(int pet, int searched, bool isKnown, bool isLed)
    {
        GuideMgr.Instance.Init();
        PlayerDataManager.Instance.FirstWorldLevelCompleteCount = 200;
        GuideHelper.Instance.ForceFinishModule(GuideIdType.PetHomePetPoint, isKnown);
        Home.Adopt(new PetHomeConfigResData
        {
            petList = [new() { petId = Hamster, unlockState = 1 }],
            petPointList =
            [
                new() { id = 1, state = 1, petId = pet, rewardTime = -1, timeLimit = 8 },
                new() { id = 2, state = 1, rewardTime = searched, timeLimit = 8 },
            ],
        });
        // The guide points at a control, so a bare object with a UiRect serves as one. The list
        // holds the id of the emptied place, and the callback has nothing to do here.
        var button = new SceneObject("Pets", Ui.UiCanvasList[0].Owner);
        button.Add<UiRect>();
        PetPointGuide.Offer(button, [1], () => { });
        Stage.App.Run(0.5f);
        Assert.Equal(isLed, Ui.IsOpenPanel(GameState.GuideForcePanel));
    }
}
