using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A player's wheel: each spin wins one of the slots that are left, for the next price of the list.</summary>
/// <param name="wheel">What the owner keeps of it; null when there is none.</param>
internal sealed class LuckyWheel(Player player, List<WheelSlot> slots, List<WheelPrice> prices, WheelState? wheel)
{
    private readonly Bill bill = new(player);

    public TurntableButton Button =>
        wheel is null || wheel.Won.Count >= slots.Count ? TurntableButton.None
        : wheel.FreeSpins > 0 ? TurntableButton.Free
        : Price?.Button ?? TurntableButton.None;

    private WheelPrice? Price => wheel is null ? null : prices.ElementAtOrDefault(wheel.Priced);

    /// <summary>A new wheel, or another free spin of the one that is not finished.</summary>
    public static WheelState Win(WheelState? unfinished)
    {
        if (unfinished is null) return new();

        unfinished.FreeSpins++;
        return unfinished;
    }

    /// <summary>The owner keeps the wheel afterwards, unless its button is <see cref="TurntableButton.None"/>.</summary>
    public Reply<object> Spin(ReqTurntableDataReceive request)
    {
        var button = Button;
        if (wheel is null || button == TurntableButton.None) return NetWorkErrorCode.INVALID_PARAM;
        if (request.type == 1 && button != TurntableButton.PaidOrVideo) return NetWorkErrorCode.INVALID_PARAM;
        if (!Pay(request, button)) return bill.Shortage;

        if (wheel.FreeSpins > 0) wheel.FreeSpins--;
        else wheel.Priced++;
        var slot = Draw(slots.FindAll(slot => !wheel.Won.Exists(won => won.Slot == slot.Id)));
        var replacement = Flowers.Replacement(player, slot.Goods);
        bill.Give(replacement > 0 ? replacement : slot.Goods, slot.Count);
        wheel.Won.Add(new(slot.Id, replacement, slot.Count));
        return Describe(new TurntableDataReceive
        {
            turntableId = slot.Id,
            rewardList = [StoreGoods.Item(slot.Goods, slot.Count)],
            changeItemList = bill.Totals,
        });
    }

    /// <summary>Without slots when there is no wheel.</summary>
    public T Describe<T>(T state) where T : TurntableState
    {
        if (wheel is null) return state;

        state.turntableData = slots.ConvertAll(Describe);
        state.buttonType = Button;
        if (state.buttonType > TurntableButton.Free) state.consumeRewardList = [StoreGoods.Item(Price!.Goods, Price.Count)];
        return state;
    }

    private bool Pay(ReqTurntableDataReceive request, TurntableButton button) => button == TurntableButton.Free
        || (request.type == 1 ? bill.PayForVideo(request.costAds) : bill.Pay(Price!.Goods, Price.Count));

    private WheelSlot Draw(List<WheelSlot> left)
    {
        var ticket = player.Random.Next(left.Sum(slot => slot.Rate));
        return left.Find(slot => (ticket -= slot.Rate) < 0) ?? left[^1];
    }

    private TurntableData Describe(WheelSlot slot)
    {
        var won = wheel!.Won.Find(won => won.Slot == slot.Id);
        return new()
        {
            turntableId = slot.Id,
            turntableType = slot.Tier,
            boxItemList = [StoreGoods.Item(slot.Goods, slot.Count)],
            isReceive = won is null ? 0 : 1,
            oldIdAndNewId = won?.Replacement ?? 0,
            flowerSum = won is { Replacement: > 0 } ? won.Count : 0,
        };
    }
}
