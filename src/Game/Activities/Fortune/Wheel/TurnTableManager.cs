using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>
/// The lucky wheel beside the fortune tower. Each spin wins something that is left on it. A prize is stored in the step that draws it, and
/// <see cref="FortunePrizes"/> pays it.
/// </summary>
public sealed class TurnTableManager : InnerSingleton<TurnTableManager>
{
    /// <summary>The diamonds for everything that is left.</summary>
    public const int BuyAllPrice = 240;

    /// <summary>The diamonds for the cheapest spin.</summary>
    public const int FirstPrice = 8;

    private const int PriceStep = 3;
    private const int SpinsAPart = 4;
    private const int PiecesBeforeSecondKind = 7;

    private readonly ConfirmedDay day;

    public TurnTableManager() => day = new(TurnTableKeys.LastRefresh, StartDay);

    /// <summary>The free spin was used, or is there again.</summary>
    public Signal FreeTicketChanged { get; } = new();

    /// <summary>A new day has brought a new wheel.</summary>
    public Signal DayChanged { get; } = new();

    public bool IsOpen { get; set; }

    /// <summary>The panel shows a spin. A new day waits meanwhile.</summary>
    public bool IsRolling { get; set; }

    public bool IsPlayable => Pool.IsComplete;

    /// <summary>The places in their order around the wheel.</summary>
    public List<TurnTableSlot> Slots => Describe(Wheel);

    private static FortuneManager Tower => FortuneManager.Instance;

    private TurnTablePool Pool => field ??= new();

    /// <summary>A new one is set up when none is stored, or one that can't be read.</summary>
    private TurnTableData Wheel
    {
        get => TurnTableKeys.Wheel.ReadRecord<TurnTableData>() is { Order.Count: > 0 } stored && stored.Order.TrueForAll(IsKnown)
            ? stored
            : Build();
        set => TurnTableKeys.Wheel.Value = Json.Write(value);
    }

    public void Init() => TimeManager.OnMinutesChange.Add(day.Check);

    /// <summary>Starts a new day if one has begun.</summary>
    public void ResetDataFromServer() => day.Check(TimeManager.Now);

    /// <summary>Today's free spin is left.</summary>
    public bool IsShowFreeTicketRedPoint() => IsPlayable && TurnTableKeys.FreeSpins.Value == 0;

    /// <summary>The diamonds for the next spin.</summary>
    public int GetNeedDiamondNum()
    {
        var isCheap = TurnTableKeys.WasEmptied.IsSet && TurnTableKeys.BoughtBeforeFreeSpin.Value == 0;
        return FirstPrice + PriceStep * (TurnTableKeys.PaidSpins.Value + (isCheap ? 0 : 1));
    }

    /// <summary>Draws an item, which the player has won with it; null when nothing is left. A paid spin is paid already.</summary>
    public TurnTableSlot? Spin(bool isFree)
    {
        var wheel = Wheel;
        if (Draw(wheel) is not { } won) return null;

        wheel.Taken.Add(won.ItemId);
        App.Current.Get<ServerSdk>().SaveTogether(() =>
        {
            Wheel = wheel;
            Count(isFree);
            Win([won]);
        });
        if (isFree) FreeTicketChanged.Raise();
        return won;
    }

    /// <summary>Gives everything that is left, which is paid, and sets up the next wheel.</summary>
    public List<TurnTableSlot> TakeAll()
    {
        var left = Slots.FindAll(slot => !slot.IsTaken);
        App.Current.Get<ServerSdk>().SaveTogether(() =>
        {
            TurnTableKeys.BoughtBeforeFreeSpin.Value = IsShowFreeTicketRedPoint() ? TurnTableKeys.BoughtBeforeFreeSpin.Value + 1 : 0;
            Win(left);
            Refill();
        });
        return left;
    }

    /// <summary>Sets up the next wheel when nothing is left on this one; false when something is.</summary>
    public bool RefillIfEmpty()
    {
        if (Slots.Exists(slot => !slot.IsTaken)) return false;

        App.Current.Get<ServerSdk>().SaveTogether(Refill);
        return true;
    }

    /// <summary>Starts afresh, as on a new day.</summary>
    internal void Reset(DateTime today)
    {
        StoredInt[] counts =
        [
            TurnTableKeys.FreeSpins, TurnTableKeys.PaidSpins, TurnTableKeys.WasEmptied, TurnTableKeys.BoughtBeforeFreeSpin,
            .. Enumerable.Range(1, TurnTablePool.Kinds).Select(TurnTableKeys.WheelsOf),
        ];
        foreach (var count in counts) count.Value = 0;
        TurnTableKeys.Wheel.Value = "";
        TurnTableKeys.LastRefresh.Set(today);
        FreeTicketChanged.Raise();
    }

    private static void Count(bool isFree)
    {
        (isFree ? TurnTableKeys.FreeSpins : TurnTableKeys.PaidSpins).Value++;
        TurnTableKeys.AllSpins.Value++;
    }

    private static void Win(List<TurnTableSlot> won)
    {
        FortunePrizes.Add(won.Select(slot => KeyValuePair.Create(slot.Item.ItemType, slot.Item.ItemCount)));
        won.ForEach(slot => FortuneReports.Won(slot.Item.ItemType));
    }

    /// <summary>Which prizes the player needs most.</summary>
    private static int ChooseKind()
    {
        if (Tower.Character is not { } character) return 1;

        var pieces = character.GetHadPieceCount(CharacterForm.Second);
        var hasSecond = character.IsUnlockedByLevel(CharacterForm.Second) || pieces >= character.SecondLevelSliceCount;
        if (hasSecond && !character.IsNormalHeadUnlocked() && !character.IsNormalHeadCanUnlock()) return 5;
        if (character.IsHeterochromiaHeadUnlocked() || character.IsHeterochromiaHeadCanUnlock()) return 4;
        return hasSecond ? 3 : pieces > PiecesBeforeSecondKind ? 2 : 1;
    }

    private void StartDay(DateTime today)
    {
        if (IsRolling) return;

        Reset(today);
        DayChanged.Raise();
    }

    private void Refill()
    {
        TurnTableKeys.PaidSpins.Value = 0;
        TurnTableKeys.WasEmptied.IsSet = true;
        Build();
    }

    private bool IsKnown(int item) => Pool.Find(item) is not null;

    private TurnTableData Build()
    {
        if (!IsPlayable) return new();

        var kind = ChooseKind();
        var teams = Pool.TeamsOf(kind, TurnTableKeys.WheelsOf(kind).Value++);
        List<int> order = [.. teams.SelectMany(Pool.TeamOf).Select(entry => entry.Item)];
        order.Shuffle();
        return Wheel = new() { Teams = teams, Order = order };
    }

    /// <summary>Pieces of a head that the player does not need any more show as lucky coins.</summary>
    private List<TurnTableSlot> Describe(TurnTableData wheel)
    {
        var heads = new HeadPieces();
        return wheel.Order.ConvertAll(id =>
        {
            var (row, isTaken) = (Pool.Find(id)!, wheel.Taken.Contains(id));
            var item = new TurnTableItemData(row);
            var isNeeded = isTaken || heads.Needs(item);
            return new TurnTableSlot(id, isNeeded || Pool.Find(row.ChangeItemId) is not { } other ? item : new(other), isTaken);
        });
    }

    /// <summary>The weights of taken items go to those that are left in their part of the wheel.</summary>
    private TurnTableSlot? Draw(TurnTableData wheel)
    {
        var left = Describe(wheel).FindAll(slot => !slot.IsTaken);
        if (left.Count == 0) return null;

        var spins = TurnTableKeys.FreeSpins.Value + TurnTableKeys.PaidSpins.Value;
        var team = Pool.TeamOf(wheel.Teams[spins / SpinsAPart % wheel.Teams.Count]);
        var open = team.Where(entry => left.Exists(slot => slot.ItemId == entry.Item)).ToList();
        if (open.Count == 0) return left[App.Current.Rng.Range(0, left.Count)];

        var bonus = (team.Sum(entry => entry.Weight) - open.Sum(entry => entry.Weight)) / open.Count;
        var draw = App.Current.Rng.Range(0f, open.Sum(entry => entry.Weight + bonus));
        var won = open.Find(entry => (draw -= entry.Weight + bonus) <= 0).Item;
        return left.Find(slot => slot.ItemId == (won > 0 ? won : open[^1].Item));
    }
}
