/*
 * Runs a weighted lottery without repeats over the table's slots, with its state in
 * progress.State.Wheel. Spin checks the request against the current button, takes payment, draws
 * among the slots not yet won, gives the goods and describes the wheel in the reply. The button is
 * derived anew whenever it is read, so a spin's changes show in its own reply. When no button is
 * left, the wheel is removed.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The player's wheel: each spin wins one of the slots that are left, for the next price of the list.</summary>
internal sealed class LuckyWheel(Player player, SecondWorldProgress progress)
{
    private readonly Bill bill = new(player);

    private List<WorldTwoLevelConfig_WorldTwoLottery> Slots => player.Tables.Rows<WorldTwoLevelConfig_WorldTwoLottery>();

    private List<WorldTwoLevelConfig_WorldTwoLotteryCost> Prices => player.Tables.Rows<WorldTwoLevelConfig_WorldTwoLotteryCost>();

    private SecondWorldState.WheelState? Wheel => progress.State.Wheel;

    /// <summary>
    /// Priced goes up with each paid spin and is the index of the next price; the result is null
    /// once the list has run out.
    /// </summary>
    private WorldTwoLevelConfig_WorldTwoLotteryCost? Price => Wheel is { } wheel ? Prices.ElementAtOrDefault(wheel.Priced) : null;

    private TurntableButton Button =>
        Wheel is null || Wheel.Won.Count >= Slots.Count ? TurntableButton.None
        : Wheel.FreeSpins > 0 ? TurntableButton.Free
        : (TurntableButton)(Price?.CostType ?? 0);

    /// <summary>Another wheel adds a free spin to the one that is not finished.</summary>
    public void Win(TurntableState state)
    {
        if (Wheel is null) progress.State.Wheel = new();
        else Wheel.FreeSpins++;
        Describe(state);
    }

    public Reply<object> Spin(ReqTurntableDataReceive request)
    {
        // Read once, before the spin changes the counters from which it is derived.
        var button = Button;
        if (Wheel is not { } wheel || button == TurntableButton.None) return NetWorkErrorCode.INVALID_PARAM;
        if (request.type == 1 && button != TurntableButton.PaidOrVideo) return NetWorkErrorCode.INVALID_PARAM;
        if (!Pay(request, button)) return bill.Shortage;

        // Free spins go first and leave the price where it is.
        if (wheel.FreeSpins > 0) wheel.FreeSpins--;
        else wheel.Priced++;
        var slot = Draw([.. Slots.Where(slot => !wheel.Won.Exists(won => won.Slot == slot.ChestId))]);
        // A replacement is what the player is really given; the reply's rewardList still names the
        // slot's own good, and Won keeps the replacement for Describe.
        var replacement = Flowers.Replacement(player, slot.ChestGood);
        bill.Give(replacement > 0 ? replacement : slot.ChestGood, slot.ChestNum);
        wheel.Won.Add(new(slot.ChestId, replacement, slot.ChestNum));

        var reply = new TurntableDataReceive
        {
            turntableId = slot.ChestId,
            rewardList = [StoreGoods.Item(slot.ChestGood, slot.ChestNum)],
            changeItemList = bill.Totals,
        };
        Describe(reply);
        // Comes after Describe, which needs the wheel to list the slots.
        if (reply.buttonType == TurntableButton.None) progress.State.Wheel = null;
        progress.Keep();
        return reply;
    }

    /// <summary>Without slots when there is no wheel.</summary>
    public T Describe<T>(T state) where T : TurntableState
    {
        if (Wheel is null) return state;
        state.turntableData = Slots.ConvertAll(Describe);
        state.buttonType = Button;
        if (state.buttonType > TurntableButton.Free) state.consumeRewardList = [StoreGoods.Item(Price!.CostGood, Price.CostNum)];
        return state;
    }

    private bool Pay(ReqTurntableDataReceive request, TurntableButton button) => button == TurntableButton.Free
        || (request.type == 1 ? bill.PayForVideo(request.costAds) : bill.Pay(Price!.CostGood, Price.CostNum));

    private WorldTwoLevelConfig_WorldTwoLottery Draw(List<WorldTwoLevelConfig_WorldTwoLottery> left)
    {
        var ticket = player.Random.Next(left.Sum(slot => slot.ChestRate));
        // Each slot owns as many tickets as its ChestRate: with 5, 3 and 2, ticket 6 becomes 1 and
        // then -2, so the second slot wins. If the rates add up to 0, the ticket does not fall
        // below zero and the last slot is taken.
        return left.Find(slot => (ticket -= slot.ChestRate) < 0) ?? left[^1];
    }

    private TurntableData Describe(WorldTwoLevelConfig_WorldTwoLottery slot)
    {
        var won = Wheel!.Won.Find(won => won.Slot == slot.ChestId);
        return new()
        {
            turntableId = slot.ChestId,
            turntableType = slot.ChestRare,
            boxItemList = [StoreGoods.Item(slot.ChestGood, slot.ChestNum)],
            isReceive = won is null ? 0 : 1,
            oldIdAndNewId = won?.Replacement ?? 0,
            flowerSum = won is { Replacement: > 0 } ? won.Count : 0,
        };
    }
}
