/*
 * Checks what one cell in the small house's list of models shows for a given model. Each test
 * copies the cell's prefab onto a PanelStage, calls Init with a model and reads which parts are
 * switched on. The first takes a model from the manager's data and changes its state, the second
 * makes one from a table row.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Pets;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.Pets;

public sealed class HouseModelItemTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AModelThatCanBeMadeHasATagWhileItIsNewAndThenADot(bool isNew)
    {
        // The stage has to exist before the prefab is copied, because the copy is hung below its
        // first canvas.
        using var stage = new PanelStage();
        var cell = Resources.Load<SceneObject>("prefab/UI/SmallHouse/Builds/HouseModelItem")!
            .Copy(stage.Panels.UiCanvasList[0].Owner).Get<HouseModelItem>()!;
        var model = SmallHouseManager.Instance.Data.Models.First(model => !model.IsFloor);
        (model.State, model.HaveNewTag) = (HouseBuildState.CanSynthesized, isNew);
        cell.Init(model);
        Assert.Equal((isNew, !isNew), (cell.NewTagObj.ActiveSelf, cell.RedPointObj.ActiveSelf));
    }

    /// <summary>
    /// Ways and prices are lists joined by underscores and matched by position: in "1_2" with
    /// "0_40", way 2 costs 40. A price that is no number counts as 0. Without way 2 there is no
    /// token price, and a text takes its place.
    /// </summary>
    [Theory]
    [InlineData("1_2", "0_40", "40")]
    [InlineData("2", "soon", "0")]
    [InlineData("1", "0", null)]
    public void AModelWithoutAPlanTellsItsPriceInSeasonTokens(string ways, string prices, string? shown)
    {
        using var stage = new PanelStage();
        var template = Resources.Load<SceneObject>("prefab/UI/SmallHouse/Builds/HouseModelItem")!;
        var cell = template.Copy(stage.Panels.UiCanvasList[0].Owner).Get<HouseModelItem>()!;
        cell.Init(new HouseModelData(new IslandRoom_RoomModel
        {
            Id = 2,
            FurnitureType = 2,
            Name = 17702,
            DrawingUnlockType = ways,
            DrawingUnlockVar = prices,
            FurniturePrefab = "CottageCourtyards01_1",
            CompositeNeedToken = "12_50",
        }));
        stage.App.Run(1);

        Assert.Equal((true, shown is null), (cell.InChoiceLockImgObj.ActiveSelf, cell.UnlockText.Owner.ActiveSelf));
        // Null stands for a hidden price, so one comparison covers both whether the price is
        // visible and what it says.
        Assert.Equal(shown, cell.TokenUnlockObj.ActiveSelf ? cell.TokenNumText.Text : null);
    }
}
