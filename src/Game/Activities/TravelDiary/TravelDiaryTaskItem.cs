/*
 * Shows one task of the diary and offers the button that fits its state: claim, buy, go, closed or
 * finished. TravelDiaryPanel calls Show on each redraw, and the button handlers then act on the
 * task stored there. WayTo maps a kind of task to the action that leads to its place; the panel
 * also uses it to sort closed tasks last.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Arena;
using Brenvale.Game.Home;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>The present task of one chain, with the way to it or its miles.</summary>
public sealed class TravelDiaryTaskItem : Component
{
    private const float RestSeconds = 1;

    /// <summary>
    /// Set by Show, and read by Type, Status and the button handlers, so Show must come first.
    /// </summary>
    private TravelDiaryTaskMsgData task = null!;
    /// <summary>
    /// Whether the claim button was visible after the last Show.
    /// </summary>
    private bool wasClaimable;

    public Text DescText = null!;
    public Text MileageNumText = null!;
    public Text ProgressText = null!;
    public SceneObject Progress = null!;
    public SceneObject SaleNote = null!;
    public Image Fill = null!;
    public SceneObject GoButton = null!;
    public SceneObject ClosedButton = null!;
    public SceneObject ReceiveButton = null!;
    public SceneObject BuyButton = null!;
    public SceneObject Finished = null!;

    private static TravelDiaryManager Diary => TravelDiaryManager.Instance;

    private static OverallActivityManager Hub => OverallActivityManager.Instance;

    private TravelDiaryTaskType Type => DiaryTask.TypeOf(task.taskId);

    /// <summary>A finished fortune tower has no more rides.</summary>
    private TravelDiaryTaskStatu Status => task.status != (int)TravelDiaryTaskStatu.CanReceive
        && Type == TravelDiaryTaskType.PerDayJoinFortune && FortuneManager.Instance.IsFinished()
            ? TravelDiaryTaskStatu.Completed
            : (TravelDiaryTaskStatu)task.status;

    public void Show(TravelDiaryTaskMsgData shown)
    {
        task = shown;
        var isSale = task.taskId == TravelDiaryManager.BuyTravelTaskId;
        var status = Status;
        // The sale row has no condition to count, so its text takes the number from the diary's
        // data instead of the task.
        DescText.Text = DiaryTask.TextOf(task.taskId, isSale ? Diary.Data!.tavelInitVal : task.maxCondNum);
        // A task without a config row leaves just the plus sign.
        MileageNumText.Text = $"+{DiaryTask.Find(task.taskId)?.TaskReward}";
        Progress.SetActive(!isSale);
        SaleNote.SetActive(isSale);
        ProgressText.Text = Texts.Progress(task.progress, task.maxCondNum);
        // The cast keeps the fraction, so 3 of 12 fills 0.25, and the lower bound of 1 avoids
        // dividing by zero.
        Fill.FillAmount = task.progress / (float)Math.Max(task.maxCondNum, 1);

        // The flags below leave one button or mark visible. A sale row shows buy or finished; any
        // other row shows claim, finished, or one of go and closed, depending on WayTo.
        var isOnTheWay = !isSale && status is not (TravelDiaryTaskStatu.CanReceive or TravelDiaryTaskStatu.Completed);
        BuyButton.SetActive(isSale && !Diary.HasAllMiles);
        ReceiveButton.SetActive(!isSale && status == TravelDiaryTaskStatu.CanReceive);
        Finished.SetActive(isSale ? Diary.HasAllMiles : status == TravelDiaryTaskStatu.Completed);
        GoButton.SetActive(isOnTheWay && WayTo(Type) is not null);
        ClosedButton.SetActive(isOnTheWay && WayTo(Type) is null);
        // Compares with the previous Show, so it must run before wasClaimable is overwritten. It
        // applies when a claimed task gives way to one still to be done.
        if (wasClaimable && GoButton.ActiveSelf) RestGoButton();
        wasClaimable = ReceiveButton.ActiveSelf;
    }

    /// <summary>Null while the place is closed.</summary>
    internal static Action? WayTo(TravelDiaryTaskType type) => type switch
    {
        TravelDiaryTaskType.TotalCompleteModel or TravelDiaryTaskType.PerDayUseTipsNum => () => LeaveFor(GameState.WorldChoicePanel),
        TravelDiaryTaskType.TotalJoinAreanTimes
            when ArenaManager.Instance.IsOpen() == ArenaOpenState.OPEN && ArenaManager.Instance.GetArenaState() == ArenaStatus.OPENING =>
            LeaveForArena,
        TravelDiaryTaskType.PerDayJoinFortune when FortuneManager.Instance.IsActivated() =>
            () => Hub.OpenOverallActivityUI(OverallActivityType.Fortune),
        TravelDiaryTaskType.TotalConsumeDiamondNum => () => PlayerDataManager.Instance.OnGoToShopStore(GoodsType.Coin),
        TravelDiaryTaskType.JoinGacha when GachaManager.Instance.IsActivated() => () => LeaveFor(GameState.GachaPanel),
        TravelDiaryTaskType.PetSendGift when PetHomeManager.Instance.IsFunctionUnlock() => LeaveForPets,
        _ => null,
    };

    /// <summary>
    /// The hub's panel is left before the next screen opens; the ways to the arena and the pets
    /// keep the same order.
    /// </summary>
    private static void LeaveFor(GameState screen) => UIManager.Instance.GoTo(() =>
    {
        Hub.ExitOverallActivityPanel();
        UIManager.Instance.ShowUI(screen);
    });

    private static void LeaveForArena()
    {
        Hub.ExitOverallActivityPanel();
        ArenaEntry.Visit();
    }

    private static void LeaveForPets()
    {
        Hub.ExitOverallActivityPanel();
        TaskRoutes.GoToPets();
    }

    /// <summary>It takes the place of "Claim", where a second tap must not leave the diary.</summary>
    private void RestGoButton()
    {
        var button = GoButton.Get<Button>()!;
        button.Interactable = false;
        CallLater(() => button.Interactable = true, RestSeconds);
    }

    /// <summary>
    /// The way is looked up again at the tap, as the place may have closed since the row was drawn;
    /// then nothing happens.
    /// </summary>
    private void GoButtonClick() => WayTo(Type)?.Invoke();

    private void ReceiveButtonClick()
    {
        // Read before the claim is sent, because a redraw may put another task in this row before
        // the reply comes, and the flight must show the miles of the claimed one.
        var miles = DiaryTask.Find(task.taskId)?.TaskReward ?? 0;
        Diary.Claim(task.taskId, reply =>
        {
            // Another device may have claimed it, or a new day has begun.
            if (reply.Code is NetWorkErrorCode.TraveDiary_taskStatusError or NetWorkErrorCode.TraveDiary_taskReset) Diary.Refresh();
            else if (ActivityDialogs.Accept(reply)) TravelDiaryTopInfo.FlyMiles(miles);
        });
    }

    private void BuyButtonClick() => UIManager.Instance.ShowUI(GameState.BuyTravelByDiamondPanel, UIGroup.SECOND);
}
