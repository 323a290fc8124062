using Brenvale.Engine;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>
/// One reward board: the cards that several stairs turn in turn. They are drawn once and stay the same. A card is a level or one of the
/// codes below; two cards of a level win it.
/// </summary>
public sealed class LevelRandomTeam
{
    public const int Bomb = 0;
    public const int Pieces = 10001;
    public const int Coins = 10002;
    public const int NoCard = -1;

    /// <summary>A cell that holds no card.</summary>
    public const int Closed = -2;

    private const int Cells = 9;

    private readonly StairTables tables;
    private readonly StairBoardRow row;
    private readonly StoredText stored;

    internal LevelRandomTeam(StairTables tables, StairBoardRow row) =>
        (this.tables, this.row, stored) = (tables, row, new($"{tables.BoardKey}_{row.Id}"));

    public int Id => row.Id;

    private List<int> Result => [.. stored.Value.Split('_').Where(part => int.TryParse(part, out _)).Select(IdList.Number)];

    /// <summary>The cells of a board.</summary>
    public static int RandomCount() => Cells;

    /// <summary>The card that the stair with this place among the board's stairs gets; -1 when there is none.</summary>
    public int GetResultId(int index)
    {
        if (stored.Value == "") GenerateResult();
        return Result is var cards && index >= 0 && index < cards.Count ? cards[index] : NoCard;
    }

    /// <summary>The levels that the board can give.</summary>
    public List<int> GetAllEffectLevels() => [.. row.Levels];

    /// <summary>One entry a cell; null for an unknown layout.</summary>
    public IReadOnlyList<int>? GetTemplateData() => tables.Layouts.ElementAtOrDefault(row.Rule - 1);

    /// <summary>
    /// Equal entries of the layout get the same level. A drawn level can come a second time by itself, but not a third time.
    /// </summary>
    private void GenerateResult()
    {
        var pool = GetAllEffectLevels();
        var layout = GetTemplateData() ?? [];
        List<int> result = [];
        Dictionary<int, int> drawn = [];
        foreach (var entry in layout.Where(entry => entry != Closed))
        {
            if (tables.FixedCards.Contains(entry))
            {
                result.Add(entry);
            }
            else if (drawn.TryGetValue(entry, out var level))
            {
                result.Add(level);
                pool.Remove(level);
            }
            else if (pool.Count > 0)
            {
                level = drawn[entry] = pool[App.Current.Rng.Range(0, pool.Count)];
                if (result.Contains(level)) pool.Remove(level);
                result.Add(level);
            }
        }

        stored.Value = string.Join('_', result);
    }
}
