using Brenvale.Engine;
using Brenvale.Game.Activities.LimitedCollect;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The reward boards and their cards.</summary>
public abstract partial class CardTower
{
    private const int GuideSteps = 2;
    private const int CoinScene = 19;

    private readonly StoredInt guideSteps;
    private readonly StoredInt paidCards;

    /// <summary>The boards in the order of their stairs.</summary>
    public IReadOnlyList<LevelRandomTeam> Boards => field ??= [.. StairDatas.Select(stair => stair.GetRandomTeamId()).Distinct()
        .Select(id => new LevelRandomTeam(Tables, Tables.Board(id)!))];

    /// <summary>How often the guide still points at the cards.</summary>
    public int GetCurrentNewbieGuideCount() => guideSteps.Value;

    public void ChangeCurrentNewbieGuideCount(int count) => guideSteps.Value = Math.Max(guideSteps.Value + count, 0);

    /// <summary>The number of the stair's board, from 1.</summary>
    public int GetGridIndexByStairIndex(int stairIndex) =>
        GetStairDataByIndex(stairIndex) is { } stair ? Boards.ToList().FindIndex(board => board.Id == stair.GetRandomTeamId()) + 1 : -1;

    public override bool IsCardDue(int stairIndex) =>
        GetStairDataByIndex(stairIndex) is { } stair && stair.IsFinished() && stair.GetRewardFragmentID() < 0;

    /// <summary>
    /// Turns the card in a cell for the present stair, and gives what it shows, in one step. Null when no card is due or the cell is not
    /// free.
    /// </summary>
    public TurnedCard? TurnCard(int gridIndex)
    {
        var index = GetCurrentBattleStairIndex();
        var isFree = GetAllFragmentByStairIndex(index).ElementAtOrDefault(gridIndex) == LevelRandomTeam.NoCard;
        if (!isFree || !IsCardDue(index) || GetStairDataByIndex(index) is not { } stair || NextCardOf(stair) is not { } next) return null;

        stair.SetRewardFragmentID(next, gridIndex);
        ChangeCurrentNewbieGuideCount(-1);
        var type = GetStairRewardTypeByGridIndex(index, gridIndex, out var card);
        var count = Pay(stair, type, card);
        GiveKitWhenFinished();
        App.Current.Get<Settings>().SaveAgainstKill();
        return new TurnedCard(type, card, count);
    }

    /// <summary>What the stair's card shows. A level counts as won when its other card lies on another cell.</summary>
    public ClimbTowerRewardType GetStairRewardTypeByGridIndex(int stairIndex, int gridIndex, out int rewardId)
    {
        rewardId = LevelRandomTeam.NoCard;
        if (GetStairDataByIndex(stairIndex) is not { } stair) return ClimbTowerRewardType.NONE;
        var card = rewardId = stair.GetRewardFragmentID();
        return card switch
        {
            < 0 => ClimbTowerRewardType.NONE,
            LevelRandomTeam.Bomb => ClimbTowerRewardType.OHTER,
            LevelRandomTeam.Pieces => ClimbTowerRewardType.CHARACTERFRAGMENT,
            LevelRandomTeam.Coins => ClimbTowerRewardType.COIN,
            _ when StairsOfBoard(stair).Exists(IsOtherCard) => ClimbTowerRewardType.LEVEL,
            _ => ClimbTowerRewardType.FRAGMENT,
        };

        bool IsOtherCard(StairBattleData other) =>
            other.GetRewardFragmentID() == card && other.GetRewardFragmentGetIndex() != gridIndex;
    }

    /// <summary>The cards on the stair's board by their cells: -1 where none is turned yet, -2 where there is none.</summary>
    public List<int> GetAllFragmentByStairIndex(int stairIndex)
    {
        var cells = Enumerable.Repeat(LevelRandomTeam.NoCard, LevelRandomTeam.RandomCount()).ToList();
        if (GetStairDataByIndex(stairIndex) is not { } stair) return cells;

        var layout = BoardOf(stair).GetTemplateData() ?? [];
        for (var cell = 0; cell < layout.Count; cell++)
        {
            if (layout[cell] == LevelRandomTeam.Closed) cells[cell] = LevelRandomTeam.Closed;
        }

        foreach (var other in StairsOfBoard(stair).Where(other => other.GetRewardFragmentGetIndex() >= 0))
            cells[other.GetRewardFragmentGetIndex()] = other.GetRewardFragmentID();
        return cells;
    }

    /// <summary>The coins or pieces that the card in a cell has paid.</summary>
    public int GetCurrStairIndexRewardPiece(int teamId, int itemID) => PaidBy(teamId, itemID).Value;

    /// <summary>Gives a stair its card without the player, on the first free cell.</summary>
    private protected void AutoSetStairFragmentData(StairBattleData stair)
    {
        var free = GetAllFragmentByStairIndex(StairDatas.ToList().IndexOf(stair)).IndexOf(LevelRandomTeam.NoCard);
        if (NextCardOf(stair) is not { } card || free < 0) return;
        stair.SetRewardFragmentID(card, free);
        OnCardGiven(stair, card);
    }

    /// <summary>Runs for each card that the player has got with the whole kit.</summary>
    private protected virtual void OnCardGiven(StairBattleData stair, int card)
    {
    }

    /// <summary>Gives the reward character's pieces for a card.</summary>
    private protected virtual void GivePieces(int count)
    {
    }

    /// <summary>Counts the card among those with an amount, and answers its amount.</summary>
    private protected int AmountOf(StairBattleData stair)
    {
        var amount = stair.GetRewardId(++paidCards.Value);
        PaidBy(stair.GetRandomTeamId(), stair.GetRewardFragmentGetIndex()).Value = amount;
        return amount;
    }

    private protected override bool IsDamaged(StairRow row) => Tables.Board(row.Board) is null;

    private StoredInt PaidBy(int teamId, int cell) => Number($"CharactorPieceDataKey_{teamId}_{cell}");

    private LevelRandomTeam BoardOf(StairBattleData stair) => Boards.First(board => board.Id == stair.GetRandomTeamId());

    private List<StairBattleData> StairsOfBoard(StairBattleData stair) =>
        [.. StairDatas.Where(other => other.GetRandomTeamId() == stair.GetRandomTeamId())];

    /// <summary>The cards are dealt in the order of the stairs, whichever cell the player picks. Null when all are turned.</summary>
    private int? NextCardOf(StairBattleData stair)
    {
        var place = StairsOfBoard(stair).FindIndex(other => other.GetRewardFragmentID() < 0);
        return BoardOf(stair).GetResultId(place) is >= 0 and var card ? card : null;
    }

    private int Pay(StairBattleData stair, ClimbTowerRewardType type, int card)
    {
        switch (type)
        {
            case ClimbTowerRewardType.LEVEL:
                Player.SetUnlockState((PuzzleName)card, true);
                LimitedCollectManager.Instance.SendGetPuzzle([card]);
                ReportWholeKit();
                return 0;
            case ClimbTowerRewardType.COIN:
                var coins = AmountOf(stair);
                Player.AddGoods(GoodsType.Coin, coins, scene: CoinScene);
                return coins;
            case ClimbTowerRewardType.CHARACTERFRAGMENT:
                var pieces = AmountOf(stair);
                GivePieces(pieces);
                return pieces;
            default:
                return 0;
        }
    }
}
