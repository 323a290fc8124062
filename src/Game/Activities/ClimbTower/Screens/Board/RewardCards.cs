/*
 * Fills the cards of a stair's reward board from the tower's stored values, and moves a hand over
 * those still closed. Show pairs values with cards by their order below Grid, so that order is
 * also the cell number. PointAtCards starts or stops a repeating PointAtNext, which looks up the
 * closed cards anew each time.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The nine cards of a reward board, and the hand that points at closed ones.</summary>
public sealed class RewardCards : Component
{
    private const int Columns = 3;
    private const float SecondsOnACard = 1.2f;

    private int nextRow;

    public SceneObject Grid = null!;
    public SceneObject Hand = null!;

    private List<RewardCard> Cards => field ??= Grid.GetAllBelow<RewardCard>(withInactive: true);

    internal void Show(CardTower tower, int stair)
    {
        if (tower.GetStairDataByIndex(stair) is not { } data) return;
        var values = tower.GetAllFragmentByStairIndex(stair);
        var pieces = tower is ClimbTowerAroundWorldActivityManager tour ? tour.PieceGoods : default;
        foreach (var (cell, card) in Cards.Index())
        {
            var value = values[cell];
            var hasCount = value is LevelRandomTeam.Coins or LevelRandomTeam.Pieces;
            var count = hasCount ? tower.GetCurrStairIndexRewardPiece(data.GetRandomTeamId(), cell) : 0;
            card.Cell = cell;
            card.Get<Button>()!.Enabled = tower.IsCardDue(stair);
            // Coins and pieces never count as a pair. A level does when its value stands in two
            // cells or more.
            card.Show(value, count, value > 0 && !hasCount && values.Count(other => other == value) > 1, pieces);
        }
    }

    internal void PointAtCards(bool isOn)
    {
        CancelCalls(PointAtNext);
        Hand.SetActive(false);
        if (isOn) CallLater(PointAtNext, 0, every: SecondsOnACard);
    }

    /// <summary>The rows take turns; within a row it is any closed card.</summary>
    private void PointAtNext()
    {
        var rows = Cards.Where(card => card.IsClosed).GroupBy(card => card.Cell / Columns).ToList();
        Hand.SetActive(rows.Count > 0);
        if (rows.Count == 0) return;
        // The remainder runs over rows that still have a closed card: with rows 0 and 2 left, they
        // alternate.
        var row = rows[nextRow++ % rows.Count].ToList();
        Hand.Position = row[App.Current.Rng.Range(0, row.Count)].Owner.Position;
    }
}
