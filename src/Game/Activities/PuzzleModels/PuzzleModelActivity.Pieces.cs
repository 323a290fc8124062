using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>The pieces that jigsaws bring, and the models for which they are traded.</summary>
public abstract partial class PuzzleModelActivity
{
    private const int TicketsOfPack = 8;
    private const int PiecesOfPack = 240;
    private const int SpeedUpDays = 14;

    private readonly StoredInt pieces;
    private readonly StoredInt piecesBefore;

    /// <summary>The tickets or the pieces have changed.</summary>
    public Signal<ItemType> ItemChanged { get; } = new();

    public int CurrentHadItemPiecesCount => pieces.Value;

    /// <summary>The pieces of the edition before that are still to be paid out in coins.</summary>
    public int GetOldHadItemPiecesCount() => piecesBefore.Value;

    internal void ChangeOldItemPiecesCount(int change) => piecesBefore.Value = Math.Max(piecesBefore.Value + change, 0);

    /// <summary>The pieces for the first solution of a jigsaw.</summary>
    public int GetCurrentPuzzleLevelReward(JigsawPuzzleEnumName jigsaw) => GroupOf(jigsaw) is { } group
        ? group.RewardPieceTempList.ElementAtOrDefault(group.Jigsaws.ToList().IndexOf(jigsaw))
        : 0;

    /// <param name="isSaved">Tells the screens.</param>
    public void ChangeTicketCount(int change, bool isSaved) => Change(tickets, change, isSaved, ItemType.Ticket);

    /// <param name="isSaved">Tells the screens.</param>
    public void ChangeItemPiecesCount(int change, bool isSaved) => Change(pieces, change, isSaved, ItemType.Pieces);

    /// <summary>The price of a model in pieces; 0 when it is not for trade.</summary>
    public int GetKitLevelExchangePiecesNumber(PuzzleName level) => TradeOf(level)?.ExchangeCount ?? 0;

    /// <summary>True when the player has every model.</summary>
    public bool IsExchangeAllKitLevel() => ActivityDatasList.All(trade => Player.GetIsUnlocked(trade.BattleLevels));

    /// <summary>The model was traded for, so its effect is due.</summary>
    public void ReadyLevel(PuzzleName level) => TradeOf(level)?.Ready();

    /// <summary>Pays the pieces that are left after the last model in coins, one each; answers how many.</summary>
    public int CashLeftovers() => IsExchangeAllKitLevel() ? Cash(pieces) : 0;

    /// <summary>Pays what the edition before has left in coins, one each; answers how many.</summary>
    public int CashOldPieces() => Cash(piecesBefore);

    public void BuySpeedUpPackageSuccess()
    {
        ChangeTicketCount(TicketsOfPack, true);
        ChangeItemPiecesCount(PiecesOfPack, true);
    }

    public int SpeedUpPackageTicketCount() => TicketsOfPack;

    public int SpeedUpPackagePieceCount() => PiecesOfPack;

    /// <summary>Sold in the last two weeks.</summary>
    public bool IsShowSpeedUpPackage() => IsActivated() && !IsFinished() && End is { } end && end.Left.Days < SpeedUpDays;

    /// <summary>A player who has never used a ticket has the first one.</summary>
    public int StartOf(string key) => key == tickets.Name ? FreeTickets : 0;

    /// <summary>A reward mail has given tickets or pieces. The mailbox itself has already raised their number.</summary>
    public void AddData(string key, string value)
    {
        if (key == tickets.Name) ChangeTicketCount(0, true);
        else if (key == pieces.Name) ChangeItemPiecesCount(0, true);
    }

    /// <summary>A repair mail has set them.</summary>
    public void CoverData(string key, string value) => AddData(key, value);

    /// <summary>The player has every model: reports it, and counts it among the day's tasks.</summary>
    internal void ReportAllModelsWon()
    {
        DailyTaskDataModule.Instance.Count(DailyTaskType.CompleteActivity, DailyTaskActivityType.ClimbTowerLostPiecesActivity);
        ReportKitCompleted();
    }

    private static int Cash(StoredInt left)
    {
        var count = left.Value;
        if (count <= 0) return 0;
        left.Value = 0;
        Player.AddGoods(GoodsType.Coin, count);
        App.Current.Get<Settings>().SaveAgainstKill();
        return count;
    }

    private ActivityDatas? TradeOf(PuzzleName level) => ActivityDatasList.FirstOrDefault(trade => trade.BattleLevels == level);

    private void Change(StoredInt count, int change, bool isAnnounced, ItemType item)
    {
        count.Value = Math.Max(count.Value + change, 0);
        if (isAnnounced) ItemChanged.Raise(item);
    }

    /// <summary>The last jigsaw gives the models that were not traded for.</summary>
    private void OnSolved(int jigsaw)
    {
        if (!HoldsJigsaw((JigsawPuzzleEnumName)jigsaw) || !IsAllLevelFinished() || IsExchangeAllKitLevel()) return;
        Player.SyncActivityKitData((Kit)GetLevelKitId());
        ReportAllModelsWon();
    }
}
