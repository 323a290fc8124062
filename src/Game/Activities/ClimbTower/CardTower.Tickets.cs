using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The tickets that win a stair at once, and the packs for the climb. All towers share one stock of tickets.</summary>
public abstract partial class CardTower
{
    private const int TicketsOfPack = 6;
    private const int SpeedUpDays = 14;
    private const int PropsScene = 1;

    private static readonly StoredInt tickets = new("AroundWorldCardVolumeCountDataKey_1");
    private static readonly StoredBool isFreeTicketLeft = new("AroundWorldIsShowFreeCardVolumeKey_1", fallback: true);

    private readonly StoredInt packsOnOffer;
    private readonly StoredBool offersTickets;
    private readonly StoredBool showsTicketDot;

    /// <summary>Whether to show the tickets fly, and how many there are more.</summary>
    public Signal<bool, int> TicketsChanged { get; } = new();

    /// <summary>The red dot of the ticket button may have changed.</summary>
    public Signal TicketDotChanged { get; } = new();

    public int GetCardVolumeTicket() => tickets.Value;

    public void ChangeCardVolumeTicket(int num, bool IsOpenAnima = false)
    {
        tickets.Value += num;
        TicketsChanged.Raise(IsOpenAnima, num);
        RefreshRedPoint();
    }

    /// <summary>Wins the present stair with a ticket; false without one, and for a stair that is already won.</summary>
    public bool UseCardVolumeTicket()
    {
        var stair = GetPlayableStairIndex();
        if (stair < 0 || GetCardVolumeTicket() < 1) return false;

        SetCurrentBattleStair(stair, -1);
        SetClickButtonState(ClimbTowerOperatingStateType.ClickImmediateFlopState);
        FinishStair(stair);
        ChangeCardVolumeTicket(-1);
        App.Current.Get<Settings>().SaveAgainstKill();
        return true;
    }

    /// <summary>The tickets in a pack.</summary>
    public int CardVolumeTicketMaxCount() => TicketsOfPack;

    /// <summary>The packs that are still sold at the low price.</summary>
    public int GetCardVolumeTicketBuyCount() => packsOnOffer.Value;

    public void BuyCardVolumeTicketSuccess()
    {
        if (packsOnOffer.Value > 0) packsOnOffer.Value--;
        ChangeCardVolumeTicket(TicketsOfPack, true);
    }

    /// <summary>Gives a speed-up pack in one step, so that a kill loses nothing.</summary>
    public void BuySpeedUpPackageSuccess(int delayNum, int ticketNum, int cardVolumeNum)
    {
        Player.SetGoods(GoodsType.Delay, Player.GetGoods(GoodsType.Delay) + delayNum, PropsScene);
        ChangeUpStairKeyCount(ticketNum, cardVolumeNum, true);
        ChangeCardVolumeTicket(cardVolumeNum);
    }

    /// <summary>Sold in the last two weeks.</summary>
    public bool IsShowSpeedUpPackage() => IsUnderWay && LeftTime().Days < SpeedUpDays;

    public bool IsShowCardVolumeBtnRedPoint() =>
        IsUnderWay && GetHadKeyCount() <= 0 && GetCardVolumeTicket() <= 0 && showsTicketDot.Value;

    public void SetCardVolumeBtnRedPointState(bool isShow)
    {
        showsTicketDot.Value = isShow;
        RefreshRedPoint();
    }

    public void RefreshRedPoint() => TicketDotChanged.Raise();

    /// <summary>Offers tickets, once; false when nothing has opened.</summary>
    public bool TryOfferTickets()
    {
        var isDue = packsOnOffer.Value > 0 && GetCardVolumeTicket() <= 0 && offersTickets.Value && !isFreeTicketLeft.Value;
        if (!IsUnderWay || !isDue || !TryShow(TicketOffer)) return false;
        offersTickets.Value = false;
        return true;
    }

    /// <summary>Offers the free ticket; false when nothing has opened.</summary>
    public bool TryShowFreeTicket() => IsUnderWay && isFreeTicketLeft.Value && TryShow(FreeTicket);

    /// <summary>Gives the one free ticket of all towers. A second call does nothing.</summary>
    public void TakeFreeTicket()
    {
        if (!isFreeTicketLeft.Value) return;
        isFreeTicketLeft.Value = false;
        ChangeCardVolumeTicket(1, true);
    }

    /// <summary>Its entry among the activities with a VIP gift.</summary>
    public abstract VipEnterType VipType { get; }

    private protected override void OnNewDay() => showsTicketDot.Value = true;

    private protected override void OnKeysOrTicketsChanged() => RefreshRedPoint();

    private static bool TryShow(GameState panel) => UIManager.Instance.ShowUI(panel, UIGroup.SECOND) != null;
}
