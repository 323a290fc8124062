/*
 * Lists the garden's levels in rows and sends the request to raise one. The rows come from the
 * levels the manager already holds, so these must be queried before Open; later the manager's
 * Changed signal redraws them. A row's press arrives at the static LevelUp, and the manager has
 * adopted the reply before the callback here runs.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>The garden's levels, one row for each main property, inside the garden's screen.</summary>
public sealed class CivilizationTreeLevelUpDialog : Component
{
    private List<CivilizationTreeLevelUpItem> rows = [];

    public CivilizationTreeLevelUpItem Row = null!;
    public SceneObject Frame = null!;

    private static CivilizationTreeManager Garden => CivilizationTreeManager.Instance;

    public void Open()
    {
        // Has to come before Show, which does nothing while the object is inactive.
        Owner.SetActive(true);
        Show();
        // The guide points at the first row that can be levelled up, or at the frame if there is
        // none.
        var example = rows.Find(row => row.LevelUpBtn.Interactable).OrNone()?.Owner ?? Frame;
        GardenGuide.Show(GardenGuide.LevelUp, example, () => GardenGuide.Show(GardenGuide.EndOfGuide, example));
    }

    internal static void LevelUp(CTreeMainPropertiesType property) => Garden.LevelUp(property, reply =>
    {
        if (ActivityDialogs.Accept(reply, () => Garden.QueryLevels(_ => { }))) HomeUi.PlaySound("sparkle");
    });

    protected override void OnCreated() => this.Listen(Garden.Changed, Show);

    private void Show()
    {
        // Changed can also be raised while the dialog is closed or before the levels are known;
        // the rows are then left as they are.
        if (Owner.ActiveSelf && Garden.GetCivilizationTreeLevelUpGlobalData() is { } levels)
            rows = Row.ShowCopies(levels, (row, level) => row.Show(level));
    }

    /// <summary>The garden's own state tells anew whether a property can be levelled up.</summary>
    private void OnClickHelp() => UIManager.Instance.ShowUI(GameState.CivilizationTreeHelpPanel, UIGroup.SECOND);

    private void OnClickClose()
    {
        Owner.SetActive(false);
        Garden.Query(_ => { }, isSilent: true);
    }
}
