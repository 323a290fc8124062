using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Ui;

public sealed class PanelTableTests
{
    [Fact]
    public void EveryPanelHasItsTemplateOrIsListedAsUnbuilt()
    {
        using var stage = new PanelStage();
        Assert.Empty(PanelTable.All.Where(EmptyPanels.IsMissing).Select(panel => panel.State));
    }

    [Fact]
    public void PanelsThatAreListedAsNeverOpenedAreBuilt() => Assert.Empty(SeenPanels.NeverOpened.Intersect(EmptyPanels.Unbuilt));

    [Fact]
    public void OnlyTheReturnGiftsAndTheGuidesShareATemplate()
    {
        var shared = PanelTable.All.GroupBy(panel => panel.Template)
            .Where(panels => panels.Count() > 1 && panels.Key != PanelTable.Of(GameState.GuideForcePanel)!.Template);
        Assert.Equal(
            [GameState.ReturnValueGiftPackagePanel, GameState.ReturnValueActivityGiftPackagePanel],
            Assert.Single(shared).Select(panel => panel.State).Order());
    }

    [Fact]
    public void StatesThatOnlyHoldAPlaceHaveNoPanel() => Assert.Equal(
        [0, 14, 30, 152, 153, 158, 180, 190, 191, 194, 252, 253, 254, 329, 430, 431, 432, 433, 434, 438, 484, 485, 488, 531],
        Enum.GetValues<GameState>().Where(state => PanelTable.Of(state) is null).Cast<int>());
}
