/*
 * Leads a new player through the lottery as a chain in which finishing one step shows the next.
 * Start runs on the wish screen and ends with the wish itself; Continue runs on the board and
 * enters at the shuffle or at the free card. Each step checks again whether the guide is due, so
 * the chain stops once it is not.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>The first visit: choose and wish on the wish screen, then shuffle and pick on the board.</summary>
internal static class LotteryGuide
{
    private const GuideIdType Guide = GuideIdType.CharacterLottery;

    private static bool IsDue => GuideHelper.Instance.IsCanStartGuide(Guide);

    public static void Start(CharacterLotteryPanel panel)
    {
        // The guide points at the second character, so with fewer than two it does not start.
        if (panel.Roles is not [_, var second, ..]) return;

        Show(0, panel.RewardGuideObj, Texts.Get(TextId.LotteryGuideStart), -300, () => Show(1, second.Owner, "", -50, () =>
        {
            // The ordinary click stores the second character as the selection, which the wish in
            // the next step then reads.
            second.OnBtnClick();
            Show(2, panel.SelectCharBtn.Owner, Texts.Get(TextId.LotteryGuideWish), -50, panel.OnSelectCharBtnClick);
        }));
    }

    /// <summary>Goes on with the step that fits the buttons that the board shows.</summary>
    public static void Continue(CharacterLotteryTenPanel board)
    {
        if (board.ShuffleBtnObj.Owner.IsActive)
        {
            // The first step only explains the table; the second points at the button and ends by
            // running its handler.
            Show(3, board.Table.Owner, Texts.Get(TextId.LotteryGuideShuffle), -530,
                () => Show(4, board.ShuffleBtnObj.Owner, "", -100, board.OnShuffleBtnClick));
        }
        else if (board.AllOpenBtnObj.Owner.IsActive)
        {
            var text = CharacterLotteryManager.NeedsVideo ? TextId.LotteryGuideVideo : TextId.LotteryGuideFreeCard;
            Show(5, board.FreeCard.AdButton.Owner, Texts.Get(text), -100, () =>
            {
                board.FreeCard.EarnWithoutVideo();
                PointAtCards(board.Table);
            });
        }
    }

    private static void Show(int step, SceneObject target, string message, float dialogY, Action next)
    {
        // Checked when the step is about to appear, because the target or the guide's state may
        // have changed since the previous one.
        if (target == null || !IsDue) return;

        HomeUi.Close(GameState.ActivityCountdownPanel);
        GuideMgr.Instance.Show(UIGroup.SECOND, GuideStep.Spoken(Guide, step, message, next) with
        {
            Target = target,
            DialogPosition = new(0, dialogY, 0),
        });
    }

    /// <summary>
    /// The last step: it passes no next action, and moves the hand between slots 0, 2 and 7, which
    /// the table must therefore have.
    /// </summary>
    private static void PointAtCards(LotteryTable table)
    {
        if (table == null || !IsDue) return;

        GuideMgr.Instance.Show(UIGroup.SECOND, GuideStep.Spoken(Guide, 6, Texts.Get(TextId.LotteryGuidePick), null) with
        {
            DialogPosition = new(0, -530, 0),
            HandCycle = [.. new[] { 0, 2, 7 }.Select(slot => table.CanvasPlaceOf(slot))],
            CompletesOnTarget = false,
        });
    }
}
