using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The daily gifts: a lantern for each day on which the player comes. One button claims all that wait.</summary>
public sealed class FestivalSignPanel : Component
{
    /// <summary>Hidden; every day is a copy of it.</summary>
    public FestivalSignItem Day = null!;
    public Button GetBtn = null!;
    public SceneObject RedPointObj = null!;

    /// <summary>Invites the player to come every day.</summary>
    public SceneObject Hint = null!;

    private static FestivalManager Festival => FestivalManager.Instance;

    private static bool IsAnyReached =>
        Festival.Data.totalLoginTaskList.Exists(gift => gift.taskStatus == FestivalTaskStatus.CanExchange);

    /// <summary>Days are counted while the first tab runs; later it shows only what still waits.</summary>
    public void InitSignPanelInfo()
    {
        Owner.SetActive(Festival.IsTab1Activated() || IsAnyReached);
        Hint.SetActive(Festival.IsTab1Activated());
        Day.ShowCopies(Festival.Data.totalLoginTaskList, (day, gift) => day.InitItemInfo(gift));
        RedPointObj.SetActive(IsAnyReached);
        GetBtn.IsFaded = !IsAnyReached;
    }

    public void OnGetBtnCallBack()
    {
        if (!IsAnyReached)
        {
            HomeUi.Toast(TextId.NothingToClaim);
            return;
        }

        GetBtn.Interactable = false;
        Festival.RequestTaskReward(this, FestivalTaskKind.Login, 0, OnClaimed);
    }

    protected override void OnCreated() => this.Listen(Festival.EntranceChanged, InitSignPanelInfo);

    protected override void OnStart() => InitSignPanelInfo();

    private void OnClaimed(NetReply<ReceiveTaskRewardData> reply)
    {
        GetBtn.Interactable = true;
        if (FestivalDialogs.Accept(reply)) FestivalRoutes.ShowRewards(new(reply.Data!.taskRewardList, () => FestivalBox.OfferHeld()));
    }
}
