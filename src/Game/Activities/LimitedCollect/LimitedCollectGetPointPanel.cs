/*
 * Lists the waiting tokens grouped by kit and asks the manager to receive them, whether the player
 * taps the button or closes the panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>Lists where the waiting tokens come from, and receives them.</summary>
public sealed class LimitedCollectGetPointPanel : Component
{
    public LimitedCollectGetPointScrollItemByKit ScrollItemPrefab = null!;
    public Text CurScoreCanGetText = null!;

    private static LimitedCollectManager Manager => LimitedCollectManager.Instance;

    public void OnClickGetScore()
    {
        // The activity can end while the panel is open. Then nothing is requested; the panel
        // closes and a dialog explains why.
        if (Manager.IsActivated())
        {
            Manager.RequestOnReceiveTokenResData();
            return;
        }

        Hide();
        ActivityDialogs.ShowEnded();
    }

    /// <summary>Closing receives the tokens too.</summary>
    public void CloseBtnClickCallback()
    {
        if (Manager.GetCollectScoreCanReceive() > 0) OnClickGetScore();
        else Hide();
    }

    protected override void OnStart()
    {
        CurScoreCanGetText.Text = Texts.Get(TextId.CollectTokensWaiting, Manager.GetCollectScoreCanReceive());
        // Each group is both the rows and, through its key, the kit that they belong to.
        ScrollItemPrefab.ShowCopies(Manager.GetCollectScoreList(), (group, sources) => group.Init(sources, sources.Key));
    }

    private static void Hide() => UIManager.Instance.HideUI(GameState.LimitedCollectGetPointPanel);
}
