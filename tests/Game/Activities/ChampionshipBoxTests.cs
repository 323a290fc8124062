/*
 * Shows the box panel on a bare stage with two boxes of the same material, opens them by tapping
 * and checks the count, the pictures, the sum and the callback at the end.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class ChampionshipBoxTests
{
    [Fact]
    public void BoxesAreOpenedOneAfterTheOtherAndAddUp()
    {
        const GameState panel = GameState.ChampionshipsBoxRewardPanel;
        using var stage = new PanelStage();
        var closed = 0;
        List<CBagItem> material = [new() { itemId = (int)GoodsType.Championships__Material1, itemNum = 2 }];
        var won = new ChampionshipBoxes([new(1, material), new(2, material)], () => closed++);
        stage.Panels.ShowUIWithInputData(panel, UIGroup.SECOND, won);
        stage.App.Run(0.5f);
        var boxes = stage.Panels.GetObjByGameState(panel)!.Get<ChampionshipsBoxRewardPanel>()!;
        foreach (var left in new[] { "2", "1" })
        {
            Assert.Equal(left, boxes.LeftText.Text);
            // A second tap opens no second one.
            for (var tap = 0; tap < 2; tap++) stage.Hand.Click("Box");
            // The box still looks closed right after the taps and open a second later, so both
            // pictures depend on the clock being run between them.
            Assert.Equal(boxes.Closed, boxes.Box.Sprite);
            stage.App.Run(1);
            Assert.Equal(boxes.Open, boxes.Box.Sprite);
        }

        stage.App.Run(2);
        // Two boxes with 2 of one material make a single entry of 4, not two entries of 2.
        Assert.Equal("×4", Assert.Single(boxes.Summary.GetAllBelow<CommonRewardInfoItem>()).RewardNumText.Text);
        stage.Hand.Click("ConfirmBtn");
        Assert.Equal((false, 1), (stage.Panels.IsOpenPanel(panel), closed));
    }
}
