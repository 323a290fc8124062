/*
 * Runs the garden screen: it hands each tree item its data, shows the countdown and the state of
 * the daily draw, and plays a last scene when all trees are built. The counts and states live in
 * the activity manager, which this screen asks again at each refresh. The draw button blocks
 * input, shakes, and then gives way to the prize panel. A shared picture comes back through a
 * listener, which pays the reward and renews the button's label.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.WishTree;

/// <summary>The garden with the three trees, the draw of the day, and the last scene once all are built.</summary>
public sealed class WishTreeActivityPanel : Component
{
    private const float FinishedSceneSeconds = 3;

    /// <summary>
    /// Stored with true as its fallback, so a player without an entry counts as finishing for the
    /// first time.
    /// </summary>
    private static readonly StoredBool isFirstFinished = new("wishTreeFirstFinishedKey", fallback: true);

    public Text TimeText = null!;
    public SceneObject ActivityPanel = null!;
    public SceneObject FinishedPanel = null!;
    public SceneObject PrizeButton = null!;
    public Tween Shake = null!;
    public Text NotPrizeCountText = null!;
    public SceneObject CloseButton = null!;
    public SceneObject ShareThreeTreeButton = null!;
    public Text ShareThreeTreeButtonText = null!;

    /// <summary>Swallows touches while something plays.</summary>
    public SceneObject Shield = null!;

    private static UIManager Ui => UIManager.Instance;

    private static WishTreeActivityManager Manager => WishTreeActivityManager.Instance;

    protected override void OnStart()
    {
        var items = Owner.GetAllBelow<WishTreeItem>();
        // Items and trees are paired by position, so the order of the items in the scene decides
        // which tree each one shows. More items than trees would run past the end of the array.
        for (var i = 0; i < items.Count; i++) items[i].Init(Manager.Trees[i]);
        // The notice that the activity has ended is passed along only if it is running now; a
        // screen opened outside that time gets a countdown without it.
        if (Manager.End is { } end) Countdown.Show(TimeText, end, onEnded: Manager.IsActivated() ? ActivityDialogs.ShowEnded : null);
        ActivityPanel.SetActive(!Manager.IsFinished());
        FinishedPanel.SetActive(Manager.IsFinished());
        ShowDraw();
        // A screen left open over midnight gets the new day's draw this way.
        NewDayReload.Add(this, ShowDraw);
        RefreshShareText();
        this.Listen(LanguageManager.LanguageChanged, RefreshShareText);
        this.Listen(LiveActioncameraController.OnShareClickOkCallBack, OnShared);
        if (Manager.IsFinished()) PlayFinishedScene();
    }

    private void ShowDraw()
    {
        // Asking for the count also grants the draw of a new day, so this has to come before the
        // text that depends on the button.
        PrizeButton.SetActive(Manager.GetPrizeCount() > 0);
        NotPrizeCountText.Owner.SetActive(!PrizeButton.ActiveSelf);
        // With less than a day left there is no draw tomorrow: 20 hours give the last-draw text,
        // 30 hours the other. Without an end, tomorrow is promised.
        var isLastDay = Manager.End is { } end && end.Left < TimeSpan.FromDays(1);
        NotPrizeCountText.Text = Texts.Get(isLastDay ? TextId.WishTreeLastDraw : TextId.WishTreeTomorrow);
    }

    private void PlayFinishedScene()
    {
        // Touches are blocked and the close button is hidden for three seconds, so the scene
        // cannot be cut short.
        BlockInput(true);
        CallLater(() => BlockInput(false), FinishedSceneSeconds);
        HomeUi.PlaySound("win");
        HomeUi.PlaySound("firework");
        // The scene plays on every visit after the finish, but the report is sent once.
        if (!isFirstFinished.Value) return;

        isFirstFinished.Value = false;
        WishTreeActivityManager.Report("1-4", ActivityAction.ActivityAction_None);
    }

    private void BlockInput(bool isBlocked)
    {
        Shield.SetActive(isBlocked);
        CloseButton.SetActive(!isBlocked);
    }

    private void RefreshShareText() => ShareThreeTreeButtonText.Text = Manager.AllTreesReward.Label;

    private void OnPrizeBtnClick()
    {
        // Keeps a second touch from starting another draw while the shake plays.
        BlockInput(true);
        HomeUi.PlaySound("card_shuffle");
        Shake.Restart();
        CallLater(ShowPrize, Shake.Time);
    }

    private void ShowPrize()
    {
        Ui.ShowUI(GameState.WishTreePrizePanel);
        Ui.HideUI(GameState.WishTreeActivityPanel);
    }

    private void OnShareClick() => LiveActioncameraController.Instance.ShareTextureAllTree();

    private void OnShared(bool isShared, GameState screen)
    {
        if (!isShared) return;

        // The label is read again after the payment, as it may depend on whether the reward was
        // paid.
        Manager.AllTreesReward.Pay(ShareThreeTreeButton);
        RefreshShareText();
        WishTreeActivityManager.Report("1-4", ActivityAction.ActivityAction_Share_ThreeWishTree);
    }

    private void OnRuleClick() => Ui.ShowUI(GameState.WishTreeRulePanel);

    private void OnCloseClick() => Ui.HideUI(GameState.WishTreeActivityPanel);
}
