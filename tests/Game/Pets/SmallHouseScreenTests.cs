/*
 * Drives the screens of a freshly loaded small house by clicks and reads the panels that open. The
 * constructor loads the scene and waits for the operator panel, so each test starts with the house
 * ready for touches. Tests then set the state they need through the managers before clicking,
 * since the panels show what the managers hold.
 */
using Brenvale.Engine;
using Brenvale.Game.Pets;
using Brenvale.Game.Tests.Home;
using Brenvale.Game.Tests.Records;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Pets;

/// <summary>The screens of a small house in which nothing stands yet.</summary>
public sealed class SmallHouseScreenTests : HomeTest
{
    public SmallHouseScreenTests()
    {
        House.LoadSmallHouseScene();
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.SmallHouseOperatorUI), seconds: 20);
        Settle();
    }

    private static SmallHouseManager House => SmallHouseManager.Instance;

    [Fact]
    public void WithoutDecorationsTheirListsSaySo()
    {
        PetHomeManager.Instance.UpdateDecorateBagData([]);
        Click("BuildBtnObj", "DecorateTab");
        Assert.True(Panel<SmallHouseChoicePanel>(GameState.SmallHouseChoicePanel).NoDecorateObj.IsActive);
        Click("AllBuildsBtn");
        Assert.True(Panel<AllBuildsPanel>(GameState.AllBuildsPanel).NoDecorateObj.IsActive);
    }

    [Fact]
    public void AnotherFloorIsAskedForAndARefusalIsTold()
    {
        var floor = House.Data.Models.First(model => model.IsFloor && !model.IsInUse);
        // The floor is marked as made but not in use, which gives its row the button that asks for
        // a change.
        House.UpdateHouseBuildAndGroundState([], [new() { id = floor.Id, state = (int)HouseBuildState.Synthesized }]);
        Click("BuildBtnObj", "GroundTab", "HouseModelItem(Clone)/UpBtnObj");
        // The faulty line lasts for this one click; disposing it at once keeps the refusal away
        // from later requests.
        using (new BadLine(Game.App) { Fault = LineFault.Refusal }) Click("CommonDialog/YesBtnObj");
        Assert.Contains(Texts.Failure(NetWorkErrorCode.SERVER_ERROR), DialogText, StringComparison.Ordinal);
        Assert.False(floor.IsInUse);
    }

    [Fact]
    public void TheHouseIsSeenWithoutControlsUntilTheyAreCalledBack()
    {
        // The first click hides the controls and the second brings them back; OffPreview is active
        // exactly while they are hidden.
        foreach (var isSeen in new[] { false, true })
        {
            Click("PreviewBtn");
            Assert.Equal((isSeen, isSeen), (Game.Hand.Sight.CanTouch("BuildBtnObj"), Game.Hand.Sight.CanTouch("TopContentObj/BackBtn")));
            Assert.Equal(!isSeen, Panel<SmallHouseOperatorUI>(GameState.SmallHouseOperatorUI).OffPreview.ActiveSelf);
        }
    }
}
