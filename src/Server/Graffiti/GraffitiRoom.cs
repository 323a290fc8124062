using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>
/// One player's graffiti room during one request: brushes uncover the cells of a floor, and a floor that is done gives its model. What
/// changes it answers a result code; <see cref="Keep"/> stores the change.
/// </summary>
internal sealed class GraffitiRoom
{
    public const int Brush = 2111;
    public const int CellsPerFloor = 9;

    private const string Name = "graffiti";
    private const int FirstEdition = 67;
    private const int FreeDraw = 0;

    private readonly Player player;
    private readonly GraffitiChamberConfig_GraffitiChamberItem? config;
    private readonly DailyAllowance freeCells;
    private readonly List<GraffitiChamberConfig_GraffitiChamberGiftDatas> giftRows;

    public GraffitiRoom(Player player)
    {
        this.player = player;
        config = ConfigOf(player);
        (State, Rules) = (StateOf(config?.Id ?? FirstEdition), player.Rules.On<GraffitiRules>("Graffiti"));
        freeCells = new(player, $"{Name}/free");
        BrushPrice = new(player, $"{Name}/brushes", Rules.BrushPrice, Rules.BrushPriceStep);
        PackPrice = new(player, $"{Name}/packs", Rules.PackPrice, Rules.PackPriceStep);
        giftRows = player.Tables.Rows<GraffitiChamberConfig_GraffitiChamberGiftDatas>();
    }

    public GraffitiState State { get; }

    public GraffitiRules Rules { get; }

    public RisingPrice BrushPrice { get; }

    public RisingPrice PackPrice { get; }

    /// <summary>The models of the floors; none when a row of the tables is damaged.</summary>
    public List<int> Levels => config is not null
        && StoreGoods.Numbers(config.RelateFloorDatas, '_').ConvertAll(LevelOf) is var levels && !levels.Contains(0) ? levels : [];

    public int Brushes => player.Goods.Count(Brush);

    public int FreeCellsLeft => freeCells.LeftOf(MonthCard.IsRunning(player) ? Rules.VipFreeCells : Rules.FreeCells);

    public bool HasLeftovers => State.IsFinished && (Brushes > 0 || Boxes.Full.Any());

    public bool HasSomethingToDo => !State.IsFinished && (FreeCellsLeft > 0 || Boxes.Full.Any());

    public IEnumerable<GraffitiChamberGiftData> Gifts => giftRows.Select(row => new GraffitiChamberGiftData(
        row.Id,
        Boxes.IsTaken(BoxOf(row)) ? OpenGiftState.HaveReceive
        : Boxes.IsFull(BoxOf(row)) ? OpenGiftState.CanReceive
        : OpenGiftState.NotOpen,
        row.GiftExchageNum, row.GetBrushReward, row.BuyBrushReward, row.BuyBrushCoinPrice));

    /// <summary>As full as the cells that are painted by now.</summary>
    private GiftBoxes Boxes => new(player, Name, giftRows.ConvertAll(BoxOf), State.Cells, State.Edition - FirstEdition);

    /// <summary>The row of the round's kit.</summary>
    public static GraffitiChamberConfig_GraffitiChamberItem? ConfigOf(Player player)
    {
        var rows = player.Tables.Rows<GraffitiChamberConfig_GraffitiChamberItem>();
        var kit = Calendar.RoundOf(player, ActivityOpenStateType.GraffitiChamber).Kit;
        return rows.Find(row => row.KitId == kit) ?? rows.Find(row => row.Id == FirstEdition);
    }

    public void Keep() => player.Keep(Name, State);

    /// <summary>Uncovers cells that are drawn by lot.</summary>
    /// <param name="latest">Gets the uncovered cells.</param>
    public int Draw(int floor, int brushes, List<int> latest)
    {
        var hidden = Enumerable.Range(1, CellsPerFloor).Except(State.Open).ToList();
        if (State.IsFinished || floor != State.Floor) return NetWorkErrorCode.GRAFFITI_BRUSH_FLOORERROR;
        if (brushes is not (FreeDraw or 1) && brushes != hidden.Count) return NetWorkErrorCode.GRAFFITI_BRUSHNUM_ERROR;
        if (brushes == FreeDraw && FreeCellsLeft == 0) return NetWorkErrorCode.GRAFFITI_NO_FREETIMES;
        if (!player.Goods.Spend(Brush, brushes)) return NetWorkErrorCode.GRAFFITI_BRUSHNUM_NOENOUGH;

        if (brushes == FreeDraw) freeCells.Use();
        latest.AddRange(hidden.OrderBy(_ => player.Random.Next()).Take(Math.Max(brushes, 1)));
        State.Open.AddRange(latest);
        State.Cells += latest.Count;
        player.Did(PlayerAct.EnterGraffitiChamber);
        return NetWorkErrorCode.OK;
    }

    /// <summary>Gives the model of a floor without hidden cells, and opens the next floor.</summary>
    public void FinishFloor()
    {
        if (State.Open.Count < CellsPerFloor) return;

        Unlocks.GrantLevel(player, Levels[State.Floor - 1]);
        if (State.Floor == Levels.Count) State.IsFinished = true;
        else (State.Floor, State.Open) = (State.Floor + 1, []);
    }

    public bool TakeGift(int id, bool isForCoins) => Boxes.Take(new Bill(player), id, isForCoins);

    public bool BuyBrush(Bill bill)
    {
        var price = MonthCard.IsRunning(player) ? BrushPrice.Now * Rules.VipPercent / 100 : BrushPrice.Now;
        if (!bill.Sell(StoreGoods.Item(Goods.Coin, price), [StoreGoods.Item(Brush, 1)])) return false;

        BrushPrice.Raise();
        State.BrushesBought++;
        return true;
    }

    public bool BuyPack()
    {
        List<CBagItem> goods = [StoreGoods.Item(Brush, Rules.PackBrushes), StoreGoods.Item(Goods.Coin, Rules.PackCoins)];
        if (!new Bill(player).Sell(StoreGoods.Item(Goods.Diamond, PackPrice.Now), goods)) return false;

        PackPrice.Raise();
        return true;
    }

    /// <summary>Turns the brushes in hand and in full gifts into coins.</summary>
    public void SellLeftovers()
    {
        foreach (var gift in Boxes.Full.ToList()) Boxes.Take(new Bill(player), gift.Id, isForCoins: false);

        new Bill(player).TurnIntoCoins(Brush, Rules.LeftoverCoins);
    }

    /// <summary>A room whose models the player has already is finished from the start.</summary>
    private GraffitiState StateOf(int edition)
    {
        var state = player.Note<GraffitiState>(Name);
        if (state.Edition == 0) state.Edition = FirstEdition;
        return state.Edition == edition ? state : new() { Edition = edition, IsFinished = Unlocks.HasAll(player, Levels) };
    }

    private static GiftBox BoxOf(GraffitiChamberConfig_GraffitiChamberGiftDatas row) => new(
        row.Id, row.GiftExchageNum, StoreGoods.Item(Brush, row.GetBrushReward), StoreGoods.Item(Brush, row.BuyBrushReward),
        row.BuyBrushCoinPrice);

    private int LevelOf(int floor) =>
        player.Tables.Rows<GraffitiChamberConfig_GraffitiChamberLevelDatas>().Find(row => row.Id == floor)?.GetLevelReward ?? 0;
}
