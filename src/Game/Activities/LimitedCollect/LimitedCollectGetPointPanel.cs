using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>Lists where the waiting tokens come from, and receives them.</summary>
public sealed class LimitedCollectGetPointPanel : Component
{
    public LimitedCollectGetPointScrollItemByKit scrollItemPrefab = null!;
    public Text curScoreCanGetText = null!;

    private static LimitedCollectManager Manager => LimitedCollectManager.Instance;

    public void OnClickGetScore()
    {
        if (Manager.IsActived())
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
        curScoreCanGetText.Text = Texts.Get(TextId.CollectTokensWaiting, Manager.GetCollectScoreCanReceive());
        scrollItemPrefab.ShowCopies(Manager.GetCollectScoreList(), (group, sources) => group.Init(sources, sources.Key));
    }

    private static void Hide() => UIManager.Instance.HideUI(GameState.LimitedCollectGetPointPanel);
}
