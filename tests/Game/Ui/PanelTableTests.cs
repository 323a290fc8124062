/*
 * Checks the table that ties a game state to a panel template against the assets, the prefabs and
 * the enum itself. The tests walk the whole table, so a new panel is covered once it has a row.
 * Two of them hold exact lists of exceptions, which must change together with the table.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class PanelTableTests
{
    [Fact]
    public void EveryPanelHasItsTemplate()
    {
        using var stage = new PanelStage();
        var templates = PanelTable.All.Select(panel => panel.Template).Concat(PanelWarmUp.Templates);
        Assert.All(templates, template => Assert.NotNull(stage.App.Get<AssetStore>().Find(template + ".xml")));
    }

    [Fact]
    public void TheBackKeyPressesTheWayOutOfEveryPanel()
    {
        using var stage = new PanelStage();

        // The result of a level has its coins claimed by the key.
        var mute = PanelTable.All.Where(panel => IgnoresBackKey(panel.Template));
        Assert.Equal(GameState.puzzleResultPanel, Assert.Single(mute).State);

        // True if the template has a close or back button whose own active flag is set, yet none
        // of these carries a BackButton. A template with no such button gives false, so it does
        // not count as mute.
        static bool IgnoresBackKey(string template)
        {
            var buttons = Resources.Load<SceneObject>(template)!.GetAllBelow<Button>(withInactive: true);
            var waysOut = buttons.FindAll(button => button.Owner.ActiveSelf && button.Name is "CloseBtn" or "BackBtn");
            return waysOut.Count > 0 && !waysOut.Exists(button => button.Owner.Get<BackButton>() is not null);
        }
    }

    [Fact]
    public void OnlyPanelsAreListedAsNeverOpened() => Assert.All(SeenPanels.NeverOpened, state => Assert.NotNull(PanelTable.Of(state)));

    [Fact]
    public void OnlyTheReturnGiftsAndTheGuidesShareATemplate()
    {
        // The template of the guides is taken out first, so exactly one shared template may
        // remain.
        var shared = PanelTable.All.GroupBy(panel => panel.Template)
            .Where(panels => panels.Count() > 1 && panels.Key != PanelTable.Of(GameState.GuideForcePanel)!.Template);
        Assert.Equal(
            [GameState.ReturnValueGiftPackagePanel, GameState.ReturnValueActivityGiftPackagePanel],
            Assert.Single(shared).Select(panel => panel.State).Order());
    }

    /// <summary>
    /// Enum values come in ascending order, so the expected numbers must be kept sorted.
    /// </summary>
    [Fact]
    public void StatesThatNothingOpensHaveNoPanel() => Assert.Equal(
        [0, 6, 14, 30, 55, 99, 107, 113, 132, 148, 152, 153, 158, 180, 190, 191, 194, 252, 253, 254, 325, 329, 430, 431, 432, 433, 434, 438,
            458, 485, 531],
        Enum.GetValues<GameState>().Where(state => PanelTable.Of(state) is null).Cast<int>());
}
