/*
 * Init takes the boxes and resets the counters, and each click then runs one opening: the closed
 * box swells, ShowBox fills in its items halfway through, and the box shrinks back. After the last
 * box a delayed call swaps the box view for the summary. The index opened and the flag isOpening
 * steer this, and Confirm closes the panel before it runs the callback that came with the data.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The player opens championship boxes one by one, then sees all that was in them.</summary>
public sealed class ChampionshipsBoxRewardPanel : DataPanelBase
{
    private const float OpenSeconds = 0.5f;
    private const float LookSeconds = 1.5f;
    private const float Bounce = 1.25f;

    private ChampionshipBoxes? boxes;
    private int opened;
    /// <summary>
    /// Blocks clicks from the start of an opening until its items show; after the last box it stays
    /// true.
    /// </summary>
    private bool isOpening;

    public SceneObject BoxView = null!;
    public Image Box = null!;
    public Sprite Closed = null!;
    public Sprite Open = null!;
    public SceneObject LeftBadge = null!;
    public SceneObject Glow = null!;
    public Text LeftText = null!;
    public CommonRewardInfoItem BoxItem = null!;
    public SceneObject Summary = null!;
    public CommonRewardInfoItem SummaryItem = null!;

    /// <summary>
    /// Zero without data, so the badge hides and clicks do nothing.
    /// </summary>
    private int Left => (boxes?.Boxes.Count ?? 0) - opened;

    public override void Init(object? data)
    {
        (boxes, opened, isOpening) = (data as ChampionshipBoxes, 0, false);
        BoxView.SetActive(true);
        Summary.SetActive(false);
        Glow.SetActive(false);
        ShowLeft();
        ChampionshipReports.BoxesOpened(boxes?.Boxes ?? []);
    }

    public override void Reset() => CancelCalls();

    private void OnBoxClick()
    {
        if (isOpening || Left < 1) return;

        isOpening = true;
        Box.Sprite = Closed;
        HomeUi.PlaySound("unlock");
        Animate.Scale(Box.Owner, Bounce, OpenSeconds / 2).Ease(Ease.OutBack).OnDone(() =>
        {
            ShowBox();
            Animate.Scale(Box.Owner, 1, OpenSeconds / 2);
        });
    }

    private void ShowLeft()
    {
        LeftText.Text = $"{Left}";
        LeftBadge.SetActive(Left > 0);
    }

    private void ShowBox()
    {
        // The index moves on before ShowLeft runs, so with three boxes the first opening reads box
        // 0 and the badge then shows 2.
        var items = boxes!.Boxes[opened++].boxRewardList;
        Glow.SetActive(true);
        BoxItem.ShowCopies(ChampionshipRewards.Merge(items), (cell, item) => cell.Init(item));
        Box.Sprite = Open;
        ShowLeft();
        HomeUi.PlaySound("reward");
        isOpening = Left < 1;
        if (isOpening) CallLater(ShowSummary, LookSeconds);
    }

    private void ShowSummary()
    {
        // Drops the pending call, and the check below keeps the summary from being filled twice.
        CancelCalls();
        if (Summary.ActiveSelf) return;

        BoxView.SetActive(false);
        Summary.SetActive(true);
        var items = (boxes?.Boxes ?? []).SelectMany(box => box.boxRewardList);
        SummaryItem.ShowCopies(ChampionshipRewards.Merge(items), (cell, item) => cell.Init(item));
    }

    private void OnConfirmClick()
    {
        HomeUi.Close(GameState.ChampionshipsBoxRewardPanel);
        boxes?.OnClosed();
    }
}
