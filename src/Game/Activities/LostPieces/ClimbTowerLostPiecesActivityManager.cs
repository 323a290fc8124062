using System.Collections.Immutable;
using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.LostPieces;

/// <summary>
/// The lost pieces: stairs of jigsaws. One jigsaw of a stair is free, the others cost a video; a solved stair opens its gift, and the way
/// up takes the key of the day.
/// </summary>
public sealed partial class ClimbTowerLostPiecesActivityManager() : StairActivity(
    new(1, ActivityOpenStateType.LostPieces, OverallActivityType.LostPieces, "")
    {
        Tables = new LostPiecesTables(),
        KitMode = PlayMode.PlayMode_LostPieces,
        KitPlace = 230,
        FreeKeys = 1,
        LeastKeys = 0,
        MostKeys = 1,
        KeyPrices = [10, 20, 30],
        StartsOnSecondDay = true,
        OddKeys = ImmutableDictionary.CreateRange(
        [
            KeyValuePair.Create("LastRefreshTicketDateKey", "LastRefreshClimbTowerTicketDateKey"),
            KeyValuePair.Create("CurrentUpStairKeyDataKey", "CurrentClimbTowerKeyDataKey"),
            KeyValuePair.Create("DailyTicketBuyCountKey", "TodayClimbTowerBuyTicketNumberKey"),
            KeyValuePair.Create("FinishedStairIndexKey", "FinishedClimbTowerIndexKey"),
            KeyValuePair.Create("ParticiateCount", "ParticiateClimbTowerCount"),
            KeyValuePair.Create("CurrentUpStairIndexKey", "CurrentClimbTowerIndexKey"),
        ]),
    }), IJigsawEvent, ILeadingKit
{
    private static readonly AppLocal<ClimbTowerLostPiecesActivityManager> instance = new(() => new());

    private static readonly StoredInt isGiftTaken = new("ShowNextButtonClimbTowerDateKey_1");
    private static readonly StoredInt modelsWon = new("TotalClimbTowerNumberModelsObtained_1");
    private static readonly StoredInt giftsToday = new("CurrentClimbTowerGiftCount_1");

    private readonly AccountLocal<int> newlySolved = new();

    public static ClimbTowerLostPiecesActivityManager Instance => instance.Value;

    private int Stair => Math.Max(GetCurrentBattleStairIndex(), 0);

    private bool IsGiftDue => !isGiftTaken.IsSet && !IsFinished() && GetStairDataByIndex(Stair)?.IsFinished() == true;

    private StoredInt IsFreeEntryLeft => new($"CurrentClimbTowerFreeConsumptionTimes_{Stair}", fallback: 1);

    public override void InitDataInfo()
    {
        base.InitDataInfo();
        JigsawPuzzleManager.Instance.Solved.Add(jigsaw =>
        {
            if (LevelOf(jigsaw) is not { } level) return;
            level.IsFinished = true;
            newlySolved.Value = jigsaw;
        });
    }

    public bool HoldsJigsaw(JigsawPuzzleEnumName jigsaw) =>
        StairDatas.Any(stair => stair.Levels.Any(level => level.Id == (int)jigsaw));

    /// <summary>Nothing to do only between a taken gift and the next key.</summary>
    public override bool IsShowRedPoint() => IsUnderWay && (!isGiftTaken.IsSet || GetHadKeyCount() > 0);

    public override bool IsPrizeWaiting => IsUnderWay && IsGiftDue;

    /// <summary>True when the jigsaw costs a video.</summary>
    public bool IsStairBattleLevelVideoIn(int levelId) => LevelOf(levelId) is { IsUnlocked: false, IsFinished: false };

    /// <summary>Opens a jigsaw without a video. The first of a stair locks the others.</summary>
    public void SetBattleLevelIsVideoInFree(int levelId)
    {
        if (!IsFreeEntryLeft.IsSet) return;
        foreach (var level in GetStairAllLevelDatas(Stair).Where(level => level.Id != levelId)) level.IsUnlocked = false;
        IsFreeEntryLeft.IsSet = false;
    }

    /// <summary>A video has opened the jigsaw.</summary>
    public void SetStairBattleLevelIsVideoIn(int levelId) => LevelOf(levelId)?.IsUnlocked = true;

    /// <summary>The jigsaw that was solved since the last call; 0 for none.</summary>
    public int TakeNewlySolved()
    {
        var jigsaw = newlySolved.Value;
        newlySolved.Value = 0;
        return jigsaw;
    }

    /// <summary>The first key opens the album, and the guide points at its first jigsaw, if that still is to be solved.</summary>
    public void OpenAlbum()
    {
        ChangeUpStairKeyCount(-GetConsumeTicketCount());
        RecordParticipation();
        Hub.ChangeIsGuideState(GetStairAllLevelDatas(Stair)[0] is { IsFinished: false });
    }

    /// <summary>What the stair's gift holds: a kind and a value joined by "|".</summary>
    public string GetStairRewardGift(int stairIndex) => GetStairDataByIndex(stairIndex)?.Gift ?? "";

    /// <summary>True between the gift of a stair and the way up.</summary>
    public bool IsStairFinishedGift() => isGiftTaken.IsSet;

    /// <summary>The gifts that the player has taken today.</summary>
    public int GetCurrentGiftCount() => giftsToday.Value;

    /// <summary>The models of the kit that gifts have brought.</summary>
    public int GetCurrModeNumber() => modelsWon.Value;

    /// <summary>Gives what the present stair's gift holds; the last gift finishes the activity. False when none is due.</summary>
    public bool TakeGift()
    {
        if (!IsGiftDue) return false;

        isGiftTaken.IsSet = true;
        giftsToday.Value++;
        Give(GetStairRewardGift(Stair));
        if (Stair == StairDatas.Count - 1) FinishStair(Stair);
        App.Current.Get<Settings>().SaveAgainstKill();
        return true;
    }

    private protected override void OnNewDay() => giftsToday.Value = 0;

    private protected override bool IsSettled(int stair) => isGiftTaken.IsSet;

    private protected override void OnMovingUp(int from)
    {
        isGiftTaken.IsSet = false;
        FinishStair(from);
    }

    /// <summary>A solved stair is finished only with its gift.</summary>
    private protected override void RepairProgress()
    {
    }

    private protected override bool IsDamaged(StairRow row) => LostPiecesPrize.Parse(row.Reward) is null
        || row.Levels.Exists(jigsaw => JigsawPuzzleManager.Instance.GetLevelConfigData((JigsawPuzzleEnumName)jigsaw) is null);

    private StairLevelData? LevelOf(int levelId) => GetStairAllLevelDatas(Stair).FirstOrDefault(level => level.Id == levelId);

    private void Give(string gift)
    {
        if (LostPiecesPrize.Parse(gift) is not { } prize) return;
        if (prize.Level == PuzzleName.None)
        {
            Player.AddGoods(prize.Goods, prize.Count);
        }
        else if (!Player.GetIsUnlocked(prize.Level))
        {
            Player.SetUnlockState(prize.Level, true);
            modelsWon.Value++;
        }
    }
}
