namespace Brenvale.Protocol;

/// <summary>
/// A floor of the treasure hunt: five rows of four cells, and the rules by which they open. The game and the server work them out alike.
/// The rules answer changes and leave the cells alone until <see cref="Apply"/>.
/// </summary>
public sealed class TreasureHuntBoard(List<TreasureHuntCaseData> cells)
{
    public const int Entrance = 0;

    private const int Rows = 5, Columns = 4;
    private const TreasureHuntGridStatus Waiting = TreasureHuntGridStatus.OpenedNotFinish, Done = TreasureHuntGridStatus.OpenedAndFinished;

    public IReadOnlyList<TreasureHuntCaseData> Cells => cells;

    public TreasureHuntCaseData? Door => cells.Find(cell => cell.type == TreasureHuntGridType.LevelRewardDoor);

    public TreasureHuntCaseData? this[int pos] => cells.Find(cell => cell.pos == pos);

    /// <summary>The neighbours left, right, above and below. The entrance is nobody's neighbour.</summary>
    public static List<int> Around(int pos)
    {
        var (row, column) = (pos / Columns, pos % Columns);
        (int Row, int Column)[] places = [(row, column - 1), (row, column + 1), (row - 1, column), (row + 1, column)];
        return
        [
            .. places.Where(place => place is { Row: >= 0 and < Rows, Column: >= 0 and < Columns })
                .Select(place => place.Row * Columns + place.Column).Where(each => each != Entrance),
        ];
    }

    /// <summary>What an eye shows: the cell and three beside it, to the right and below where there are any.</summary>
    public static List<int> EyeArea(int pos)
    {
        var across = pos % Columns < Columns - 1 ? 1 : -1;
        var down = pos / Columns < Rows - 1 ? Columns : -Columns;
        return [pos, pos + across, pos + down, pos + across + down];
    }

    public static bool Allows(TreasureHuntUseType use, TreasureHuntCaseData cell) => use switch
    {
        TreasureHuntUseType.Hammer => cell.state != TreasureHuntGridStatus.OpenedAndFinished
            && !(HoldsPrize(cell) && cell.state == TreasureHuntGridStatus.OpenedNotFinish),
        TreasureHuntUseType.Eye => Revealed(cell.state) is not null,
        TreasureHuntUseType.Clear =>
            cell is { type: TreasureHuntGridType.Obstacle, state: TreasureHuntGridStatus.OpenedNotFinish },
        TreasureHuntUseType.Open => cell.state is TreasureHuntGridStatus.CanOpen or TreasureHuntGridStatus.CanOpenPerspective,
        _ => false,
    };

    /// <summary>What a use changes. Energy for an obstacle frees the cells around it only with its last unit.</summary>
    public List<TreasureHuntCaseUpdateData> Use(TreasureHuntUseType use, int pos) => (use, this[pos]) switch
    {
        (_, null) => [],
        (TreasureHuntUseType.Hammer, { } cell) => [.. Release(pos), new(pos, HoldsPrize(cell) ? Waiting : Done)],
        (TreasureHuntUseType.Eye, _) => Changes(EyeArea(pos), Revealed),
        (TreasureHuntUseType.Clear, _) => Release(pos),
        (TreasureHuntUseType.Open, { } cell) =>
        [
            .. Changes(Around(pos), IsBlocker(cell) ? Locked : Reached),
            new(pos, cell.type == TreasureHuntGridType.Empty ? Done : Waiting),
        ],
        _ => [],
    };

    /// <summary>Frees the neighbours of a finished challenge or obstacle, unless another one still holds them.</summary>
    public List<TreasureHuntCaseUpdateData> Release(int pos) => Changes(Around(pos).Where(each => !IsHeld(each, besides: pos)), Freed);

    /// <summary>What a bought kit opens: the door, and the way around it.</summary>
    public List<TreasureHuntCaseUpdateData> OpenDoor() =>
        Door is { } door ? [.. Changes(Around(door.pos), Reached), new(door.pos, Done)] : [];

    public void Apply(IEnumerable<TreasureHuntCaseUpdateData> changes)
    {
        foreach (var change in changes) this[change.pos]?.state = change.state;
    }

    private static bool IsBlocker(TreasureHuntCaseData cell) =>
        cell.type is TreasureHuntGridType.ChallengeLevel or TreasureHuntGridType.Obstacle;

    private static bool HoldsPrize(TreasureHuntCaseData cell) =>
        cell.type is TreasureHuntGridType.Reward or TreasureHuntGridType.LevelRewardDoor;

    private static TreasureHuntGridStatus? Reached(TreasureHuntGridStatus state) => state switch
    {
        TreasureHuntGridStatus.CanNotOpen => TreasureHuntGridStatus.CanOpen,
        TreasureHuntGridStatus.CannotOpenPerspective => TreasureHuntGridStatus.CanOpenPerspective,
        _ => null,
    };

    private static TreasureHuntGridStatus? Freed(TreasureHuntGridStatus state) => state switch
    {
        TreasureHuntGridStatus.BeLocked => TreasureHuntGridStatus.CanOpen,
        TreasureHuntGridStatus.BeLockedPerspective => TreasureHuntGridStatus.CanOpenPerspective,
        _ => Reached(state),
    };

    private static TreasureHuntGridStatus? Locked(TreasureHuntGridStatus state) => state switch
    {
        TreasureHuntGridStatus.CanNotOpen or TreasureHuntGridStatus.CanOpen => TreasureHuntGridStatus.BeLocked,
        TreasureHuntGridStatus.CannotOpenPerspective or TreasureHuntGridStatus.CanOpenPerspective =>
            TreasureHuntGridStatus.BeLockedPerspective,
        _ => null,
    };

    private static TreasureHuntGridStatus? Revealed(TreasureHuntGridStatus state) => state switch
    {
        TreasureHuntGridStatus.CanNotOpen => TreasureHuntGridStatus.CannotOpenPerspective,
        TreasureHuntGridStatus.CanOpen => TreasureHuntGridStatus.CanOpenPerspective,
        TreasureHuntGridStatus.BeLocked => TreasureHuntGridStatus.BeLockedPerspective,
        _ => null,
    };

    private bool IsHeld(int pos, int besides) => Around(pos).Exists(each =>
        each != besides && this[each] is { state: TreasureHuntGridStatus.OpenedNotFinish } cell && IsBlocker(cell));

    private List<TreasureHuntCaseUpdateData> Changes(
        IEnumerable<int> places, Func<TreasureHuntGridStatus, TreasureHuntGridStatus?> next) =>
        [.. places.Select(pos => this[pos]).OfType<TreasureHuntCaseData>()
            .Where(cell => next(cell.state) is not null)
            .Select(cell => new TreasureHuntCaseUpdateData(cell.pos, next(cell.state)!.Value))];
}
