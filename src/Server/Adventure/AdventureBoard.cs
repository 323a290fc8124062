/*
 * Plays rolls on a player's board: a roll takes its move from a waiting event or a paid or free
 * dice, moves the player, and books tokens and the end cell's event into one bill. The constructor
 * loads the stored state, or starts a new one if the board number differs. Roll changes that state
 * in memory only, so a caller has to call Keep afterwards. An event that brings another move is
 * held in the state until the next roll, which must use it up before any dice.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>One player's adventure board during one request. <see cref="Keep"/> stores what has changed.</summary>
internal sealed class AdventureBoard
{
    private const string Name = "adventure";
    private const int Sides = 6;
    private const int OrdinaryRoll = 1, RedRoll = 2;

    private readonly Player player;
    private readonly List<List<DiceItem>> floors;
    private readonly DailyAllowance freeRolls;
    private readonly DailyAllowance rolls;

    public AdventureBoard(Player player, int board, List<List<DiceItem>> floors)
    {
        (this.player, this.floors) = (player, floors);
        (State, Rules) = (StateOf(board), player.Rules.On<AdventureRules>("Adventure"));
        (freeRolls, rolls) = (new(player, $"{Name}/free"), new(player, $"{Name}/rolls"));
    }

    public AdventureState State { get; }

    public AdventureRules Rules { get; }

    /// <summary>
    /// The limit is chosen at each read, by the default rules 5 with a running month card and 3
    /// without, so it follows a card that starts or ends during the day.
    /// </summary>
    public int FreeRollsLeft => freeRolls.LeftOf(MonthCard.IsRunning(player) ? Rules.VipFreeRolls : Rules.FreeRolls);

    /// <summary>The rolls of today that fill the gift boxes.</summary>
    public int RollsToday => rolls.Used;

    /// <summary>
    /// Built anew at each read, so it follows a wheel that Land has just won or Roll has dropped.
    /// </summary>
    public LuckyWheel Wheel => new(player, Rules.WheelSlots, Rules.WheelPrices, State.Wheel);

    /// <summary>What the player has not gone through yet; the default for nothing.</summary>
    public DiceFloorEventType OpenEvent => State.Waiting != default ? State.Waiting
        : Wheel.Button == TurntableButton.Free ? DiceFloorEventType.TurnTable
        : default;

    /// <summary>
    /// Floors count from 1, the list from 0. The clamp keeps a stored floor usable if the board has
    /// fewer: floor 5 of 4 reads the last. There must be at least one floor, or Clamp throws.
    /// </summary>
    private List<DiceItem> Cells => floors[Math.Clamp(State.Floor, 1, floors.Count) - 1];

    /// <summary>
    /// The way to the model, which is the last cell: with 20 cells, position 15 leaves 4.
    /// </summary>
    private int CellsLeft => Cells.Count - 1 - State.Position;

    public void Keep() => player.Keep(Name, State);

    /// <summary>Moves the player, and books all that the way and the cell at its end bring.</summary>
    public Reply<AdventureRollData> Roll(AdventureRollReqData request)
    {
        if (State.IsFinished) return NetWorkErrorCode.INVALID_PARAM;

        var bill = new Bill(player);
        var (cost, move) = State.Waiting != default ? TakeWaitingMove(request)
            : request.type == RedRoll ? PayRed(bill, request.number)
            : PayOrdinary(bill);
        // 0 comes from a dice that could not be paid: throws and drawn moves are never 0 while
        // cells are left. It returns before the position or the day's count changes.
        if (move == 0) return NetWorkErrorCode.DAILY_GACHA_ACTIVITY_NOT_OPEN;

        // An event's move belongs to the roll that won it, so it fills no gift box.
        if (cost != AdventureRollCost.Event) CountRoll();
        // Rolling on gives up a wheel whose free spin is used; one that still has it stays.
        if (Wheel.Button != TurntableButton.Free) State.Wheel = null;
        // The number shown can differ from the way gone: a red 6 with 4 cells left shows 6 and
        // moves 4, and a move of -2 shows 2.
        var roll = new AdventureRollData
        {
            costType = cost,
            number = cost == AdventureRollCost.RedDice ? request.number : Math.Abs(move),
            fromId = State.Position,
            toId = State.Position + move,
        };
        State.Position = roll.toId;
        // Needs the new position, from which DrawMove measures. It may also reset floor and
        // position, so the roll has to hold its own cells by now.
        Land(roll, bill);
        roll.changeItemList = bill.Totals;
        return roll;
    }

    /// <summary>
    /// A board whose models the player has already is finished from the start. The wheel stays with the player, because its first spin
    /// was won.
    /// </summary>
    private AdventureState StateOf(int board)
    {
        var state = player.Note<AdventureState>(Name);
        // 0 means that no board was noted yet. It counts as the first one, so that the state is
        // used as it is there.
        if (state.Board == 0) state.Board = AdventureFloors.FirstBoard;
        if (state.Board == board) return state;

        var hasAll = Unlocks.HasAll(player, floors.Select(cells => cells[^1].Level));
        return new() { Board = board, Wheel = state.Wheel, IsFinished = hasAll };
    }

    private (AdventureRollCost Cost, int Move) TakeWaitingMove(AdventureRollReqData request)
    {
        // A waiting move is free and not chosen, so a request for the red dice is refused instead
        // of ignored.
        if (request.type != OrdinaryRoll) throw new RefusedException(NetWorkErrorCode.INVALID_PARAM);

        // A Back move was drawn on landing and already told to the game, so it is replayed;
        // OneMore throws now. Both fields are cleared next, so that an event moves the player
        // once.
        var move = State.Waiting == DiceFloorEventType.Back ? State.Move : Throw();
        (State.Waiting, State.Move) = (default, 0);
        return (AdventureRollCost.Event, move);
    }

    private (AdventureRollCost Cost, int Move) PayOrdinary(Bill bill)
    {
        if (FreeRollsLeft == 0) return (AdventureRollCost.Dice, bill.Pay(AdventureGoods.Dice, 1) ? Throw() : 0);

        freeRolls.Use();
        return (AdventureRollCost.Free, Throw());
    }

    private (AdventureRollCost Cost, int Move) PayRed(Bill bill, int number)
    {
        if (number is < 1 or > Sides) throw new RefusedException(NetWorkErrorCode.INVALID_PARAM);

        // The chosen number is cut at the model, as a throw is, but the dice costs the same.
        return (AdventureRollCost.RedDice, bill.Pay(AdventureGoods.RedDice, 1) ? Math.Min(number, CellsLeft) : 0);
    }

    /// <summary>No roll passes the model.</summary>
    private int Throw() => player.Random.Next(1, Math.Min(Sides, CellsLeft) + 1);

    private void CountRoll()
    {
        rolls.Use();
        player.Did(PlayerAct.EnterAdventure);
    }

    private void Land(AdventureRollData roll, Bill bill)
    {
        // Sums the cells after the start up to and including the end: from 3 to 6 these are 4, 5
        // and 6. A move back, say from 6 to 4, skips more than it takes and brings nothing.
        var tokens = Cells.Take(roll.toId + 1).Skip(roll.fromId + 1).Sum(cell => cell.ItemScore);
        var cell = Cells[roll.toId];
        bill.Give(AdventureGoods.Token, tokens);
        if (cell.ItemEventType == DiceFloorEventType.Normal || State.Spent.Contains(roll.toId))
        {
            roll.allFinishEventList = [.. State.Spent];
            return;
        }

        State.Spent.Add(roll.toId);
        roll.allFinishEventList = [.. State.Spent];
        switch (cell.ItemEventType)
        {
            case DiceFloorEventType.Double:
                // The same sum once more, for the whole way and not just this cell: 12 tokens
                // become 24.
                bill.Give(AdventureGoods.Token, tokens);
                break;
            case DiceFloorEventType.OneMore:
                State.Waiting = DiceFloorEventType.OneMore;
                break;
            case DiceFloorEventType.Back:
                (State.Waiting, State.Move) = (DiceFloorEventType.Back, DrawMove());
                break;
            case DiceFloorEventType.Award when cell.Award is { } award:
                bill.Give(award.itemId, award.itemNum);
                break;
            case DiceFloorEventType.TurnTable:
                State.Wheel = LuckyWheel.Win(State.Wheel);
                break;
            case DiceFloorEventType.Model:
                Finish(roll, cell.Level);
                break;
        }
    }

    /// <summary>Neither before the first cell nor beyond the model.</summary>
    private int DrawMove()
    {
        var back = Math.Min(Rules.MostBack, State.Position);
        // The upper bound is exclusive and results from 0 up are raised by one, so 0 never comes
        // out. By the default rules, position 5 with 4 or more cells left draws -3 to -1 or 1 to
        // 4, each equally likely.
        var move = player.Random.Next(-back, Math.Min(Rules.MostOn, CellsLeft));
        return move < 0 ? move : move + 1;
    }

    private void Finish(AdventureRollData roll, int level)
    {
        Unlocks.GrantLevel(player, level);
        // On the last floor the player stays on the model and the board is closed to rolls. On
        // others the next floor starts at cell 0 with its events unspent.
        if (State.Floor >= floors.Count)
        {
            State.IsFinished = true;
            return;
        }

        (State.Floor, State.Position, State.Spent) = (State.Floor + 1, 0, []);
        roll.nextFloorId = State.Floor;
    }
}
