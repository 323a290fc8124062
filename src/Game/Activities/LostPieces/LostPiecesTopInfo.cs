/*
 * Keeps the key count above the album up to date and opens the key panel and the rules. A gain of
 * keys goes through an animation at the key icon, while any other change redraws at once. Both
 * buttons do nothing during the guide.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.LostPieces;

/// <summary>The strip above the album: the key, the way to another one, and the rules.</summary>
public sealed class LostPiecesTopInfo : Component
{
    public Text CouponNumTxt = null!;
    public SceneObject KeyIcon = null!;
    public SceneObject AddBtn = null!;

    private static ClimbTowerLostPiecesActivityManager Lost => ClimbTowerLostPiecesActivityManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    protected override void OnStart()
    {
        this.Listen(Lost.KeysChanged, (change, _, _) => OnKeys(change));
        Show();
    }

    private void OnKeys(int change)
    {
        // Show is handed to the animation as its callback, so a gain isn't drawn here directly.
        if (change > 0) Ui.ShowAnimation([CommonAnimationType.LostPieceKey], [KeyIcon.Position], UIGroup.FIRST, Show, numArr: [change]);
        else Show();
    }

    private void Show()
    {
        // The animation can call back after the strip was destroyed.
        if (IsDestroyed) return;
        CouponNumTxt.Text = $"{Lost.GetHadKeyCount()}";
        AddBtn.SetActive(Lost.GetHadKeyCount() == 0 && !Lost.IsFinished());
    }

    private void OnBuyTicketNumBtnClick()
    {
        if (!OverallActivityManager.Instance.IsGuideState) Ui.ShowUI(GameState.LostPiecesBuyKeyPanel, UIGroup.SECOND);
    }

    private void OnHelpBtnClick()
    {
        if (!OverallActivityManager.Instance.IsGuideState) Ui.ShowUI(GameState.LostPiecesHelpPanel, UIGroup.SECOND);
    }
}
