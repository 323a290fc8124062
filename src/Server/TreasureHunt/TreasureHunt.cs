using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's treasure hunt during one request. <see cref="Keep"/> stores what was changed.</summary>
internal sealed class TreasureHunt
{
    public const int Id = 24;
    private const string Name = "hunt";

    private readonly TreasureHuntCommon_TreasuerHuntConfig config;
    private readonly TreasureHuntEnergy energy;
    private readonly TreasureHuntNote note;
    private readonly List<int> models;
    private readonly List<TreasureHuntCaseRewardData> rewards = [];

    public TreasureHunt(Player player, Round round)
    {
        (Player, Round, Rules) = (player, round, player.Rules.On<TreasureHuntRules>("TreasureHunt"));
        config = player.Tables.Rows<TreasureHuntCommon_TreasuerHuntConfig>().Find(row => row.Id == Id) ?? new();
        models = KitTurns.ModelsOf(player, round.Kit);
        note = player.Note<TreasureHuntNote>(Name);
        State = note.Rounds.Of(round.Number);
        energy = new(player, note, Rules, config.EnergyLimit);
    }

    public Player Player { get; }

    public Round Round { get; }

    public TreasureHuntRules Rules { get; }

    public TreasureHuntState State { get; }

    public BestBuildings Buildings => note.Buildings;

    public TreasureHuntBoard Board => new(State.Cells);

    public TreasureHuntShop Shop => new(Player, Round);

    /// <summary>Sells the whole kit of the round.</summary>
    private int Product =>
        Player.Tables.Rows<TreasureHuntCommon_TreasuerHuntConfig>().Find(row => row.KitId == Round.Kit)?.ProductEnumId ?? 0;

    public bool IsFinished => State.IsFinished;

    /// <summary>A round that the player has not entered yet brings its energy.</summary>
    public bool HasEnergy => !HasEntered || !energy.IsEmpty;

    private bool HasEntered => State.Floor > 0;

    public void Keep() => Player.Keep(Name, note);

    /// <summary>Lets energy come back, and starts the player's first floor of a round.</summary>
    public void Enter()
    {
        energy.Refill();
        if (HasEntered) return;

        energy.FillUpTo(Rules.Energy);
        foreach (var (prop, count) in Rules.Props) Player.Goods.Add(prop, count);
        StartFloor(1);
    }

    /// <summary>The day's first visit brings VIP players their energy. A kit that was bought opens the door of the floor.</summary>
    public TreasureHuntConfigData Visit()
    {
        if (new Receipts(Player).TryClaim(Product)) TakeBoughtKit();
        var gift = energy.GiveToVip(config.VipEnergy);
        var hunt = Describe();
        hunt.vipRewardList = gift;
        return hunt;
    }

    public Reply<TreasureHuntConfigData> Use(TreasureHuntUseType use, int pos)
    {
        if (IsFinished || Board[pos] is not { } cell || !TreasureHuntBoard.Allows(use, cell))
            return new(NetWorkErrorCode.INVALID_PARAM, Describe());
        if (Pay(use) is var code and not NetWorkErrorCode.OK) return new(code, Describe());

        var changes = Board.Use(use, pos);
        if (use == TreasureHuntUseType.Clear && ++cell.costPowerNum < cell.num) changes = [];
        else if (use == TreasureHuntUseType.Clear) changes.Add(new(pos, TreasureHuntGridStatus.OpenedAndFinished));
        Board.Apply(changes);
        return Describe(pos, use);
    }

    /// <summary>Takes coins, or the model behind the door. What was taken already gives nothing more.</summary>
    public Reply<TreasureHuntConfigData> Take(int pos)
    {
        if (Board[pos] is not { type: TreasureHuntGridType.Reward or TreasureHuntGridType.LevelRewardDoor } cell
            || cell.state is not (TreasureHuntGridStatus.OpenedNotFinish or TreasureHuntGridStatus.OpenedAndFinished))
        {
            return new(NetWorkErrorCode.INVALID_PARAM, Describe());
        }

        if (cell.state == TreasureHuntGridStatus.OpenedNotFinish) Take(cell);
        return Describe(pos);
    }

    /// <summary>Goes through the door of a floor, with the coins that lie open. A floor that was left before stays left.</summary>
    public Reply<TreasureHuntConfigData> Leave(int floor)
    {
        if (floor < State.Floor) return Describe();
        if (floor > State.Floor || floor >= models.Count || Board.Door is not { state: TreasureHuntGridStatus.OpenedAndFinished })
            return new(NetWorkErrorCode.INVALID_PARAM, Describe());

        TakeOpenCoins();
        StartFloor(floor + 1);
        return Describe();
    }

    public bool PayEnergy()
    {
        if (!Player.Goods.Spend(HuntGoods.Energy, 1)) return false;

        Player.Did(PlayerAct.SpendHuntEnergy);
        return true;
    }

    private int Pay(TreasureHuntUseType use)
    {
        if (use is TreasureHuntUseType.Open or TreasureHuntUseType.Clear)
            return PayEnergy() ? NetWorkErrorCode.OK : NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH;

        var prop = use == TreasureHuntUseType.Hammer ? HuntGoods.Hammer : HuntGoods.Eye;
        return Player.Goods.Spend(prop, 1) ? NetWorkErrorCode.OK : NetWorkErrorCode.USER_RESOURCE_NOTENOUGH;
    }

    private void StartFloor(int floor)
    {
        (State.Floor, State.Scores, State.Attempt) = (floor, [], null);
        State.Cells = new TreasureHuntFloor(Player, Rules).LayOut(floor, models.ElementAtOrDefault(floor - 1));
    }

    private void Take(TreasureHuntCaseData cell)
    {
        cell.state = TreasureHuntGridStatus.OpenedAndFinished;
        if (cell.type == TreasureHuntGridType.Reward) Give(cell.rewardId, cell.num);
        else if (Unlocks.GrantLevel(Player, cell.rewardId)) rewards.Add(new(TreasureHuntCaseRewardData.Level, cell.rewardId, 1));
        else Give(HuntGoods.Coin, Rules.DoorCoins);
        if (cell.type == TreasureHuntGridType.LevelRewardDoor && State.Floor >= models.Count) Finish();
    }

    private void Give(int goods, int count)
    {
        Player.Goods.Add(goods, count);
        rewards.Add(new(TreasureHuntCaseRewardData.Goods, goods, count));
    }

    /// <summary>The last door ends the hunt, and pays the coins that lie open.</summary>
    private void Finish()
    {
        State.IsFinished = true;
        TakeOpenCoins();
    }

    private void TakeOpenCoins()
    {
        foreach (var cell in State.Cells)
        {
            if (cell is { type: TreasureHuntGridType.Reward, state: TreasureHuntGridStatus.OpenedNotFinish }) Take(cell);
        }
    }

    private void TakeBoughtKit()
    {
        models.ForEach(model => Unlocks.GrantLevel(Player, model));
        Board.Apply(Board.OpenDoor());
        if (State.Floor >= models.Count) Finish();
    }

    private TreasureHuntConfigData Describe(int pos = 0, TreasureHuntUseType use = TreasureHuntUseType.None) => new()
    {
        id = Id,
        resTimes = Round.MillisecondsLeft(Player.Now),
        openState = (int)Round.State,
        startTime = Round.StartTime,
        endTime = Round.EndTime,
        redPoint = !IsFinished && HasEnergy ? 1 : 0,
        floorId = State.Floor,
        isFinish = IsFinished ? 1 : 0,
        pos = pos,
        useType = use,
        caseDataList = State.Cells,
        bagItemList = HuntGoods.Of(Player),
        caseGoodsIdList = Shop.Offers,
        rewardList = rewards,
    };
}
