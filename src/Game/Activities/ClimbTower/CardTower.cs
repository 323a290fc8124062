using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>
/// A climb tower: every stair that was won turns a card on a reward board, and two cards of a level win it. A ticket wins a stair at once.
/// </summary>
public abstract partial class CardTower : StairActivity, IDiamondKitSeller
{
    private readonly StoredInt wasKitBought;
    private readonly StoredText operatingState;

    private protected CardTower(StairRules rules)
        : base(rules)
    {
        wasKitBought = Number("CurrentActivityGiftDataKey");
        operatingState = new(KeyOf("ClickButtonStateDataKey"));
        guideSteps = Number("CurrentNewbieGuideCountKey", GuideSteps);
        paidCards = Number("TeamIDIndexDataKey", -1);
        packsOnOffer = Number("CardVolumeBuyCountDataKey", 1);
        offersTickets = Flag("IsShowBuyCardVolumeKey", true);
        showsTicketDot = Flag("IsShowRedPointKey", true);
    }

    protected override bool RemindsOfEnd => true;

    /// <summary>The screen that offers tickets.</summary>
    protected abstract GameState TicketOffer { get; }

    /// <summary>The screen of the free ticket.</summary>
    protected abstract GameState FreeTicket { get; }

    /// <summary>It goes by the name of its kit.</summary>
    public override int GetActivityLanguageId() => GetLevelKitNameId();

    /// <summary>True once the card of the top stair is turned.</summary>
    public override bool IsFinished() => base.IsFinished() && StairDatas[^1].GetRewardFragmentID() >= 0;

    /// <summary>How the present stair was won.</summary>
    public ClimbTowerOperatingStateType GetClickButtonState() =>
        Enum.TryParse<ClimbTowerOperatingStateType>(operatingState.Value, out var state) ? state : ClimbTowerOperatingStateType.NONE;

    public void SetClickButtonState(ClimbTowerOperatingStateType state) => operatingState.Value = $"{state}";

    /// <summary>True when the present stair was won by a ticket.</summary>
    public override bool IsWayUpFree => GetClickButtonState() == ClimbTowerOperatingStateType.ClickImmediateFlopState;

    /// <summary>The store product of its whole kit.</summary>
    public string GetCurrentProductId() => Row is { Product: > 0 } row ? ProductOf(row) : "";

    public int GetLevelKitBuyType() => Row?.BuyType ?? 0;

    public int GetLevelKitBuyGoodsId() => Row?.BuyValueId ?? 0;

    public int GetLevelKitBuyValue() => DiamondConfigManager.Instance.GetDiamondCostNumById(GetLevelKitBuyGoodsId());

    /// <summary>The whole kit was bought.</summary>
    public bool IsHadBuyGift() => wasKitBought.IsSet;

    /// <summary>A product with a whole kit was paid for or restored. That of an earlier edition gives the kit alone.</summary>
    public virtual void BuyGiftSuccess(string productId, bool isRestore = false)
    {
        if (Tables.Activities().Find(row => row.Product > 0 && ProductOf(row) == productId) is not { } row) return;
        if (row.Id == ActivityId) WinAll();
        else Player.SyncActivityKitData((Kit)row.KitId);
    }

    /// <summary>Wins all stairs and gives the whole kit.</summary>
    public virtual void WinAll()
    {
        if (IsFinished()) return;
        foreach (var stair in StairDatas) stair.Finish();
        foreach (var stair in StairDatas.Where(stair => stair.GetRewardFragmentID() < 0)) AutoSetStairFragmentData(stair);
        SetCurrentBattleStair(StairDatas.Count - 1, -1);
        wasKitBought.IsSet = true;
        FinishStair(StairDatas.Count - 1);
    }

    /// <summary>True when the player has every level that the boards can give.</summary>
    public bool IsExchangeAllKitLevel() =>
        Boards.SelectMany(board => board.GetAllEffectLevels()).All(level => Player.GetIsUnlocked((PuzzleName)level));

    /// <summary>Of a kit of any edition.</summary>
    public override bool IsFinishedByKitId(Kit kit) => Player.LevelsOf(kit).All(level => Player.GetIsUnlocked(level))
        && ((int)kit != GetLevelKitId() || IsFinished());

    private protected override bool IsSettled(int stair) => GetStairDataByIndex(stair) is { } won && won.GetRewardFragmentID() >= 0;

    private protected override void OnMovingUp(int from) => SetClickButtonState(ClimbTowerOperatingStateType.NONE);

    private protected override void ForgetInterruptedLevels(StairBattleData stair)
    {
        foreach (var level in stair.Levels.Where(level => Player.IsClimbTowerHaveProgress((PuzzleName)level.Id)))
            Player.ResetClimbTowerPuzzleProgress((PuzzleName)level.Id);
    }

    /// <summary>Reports once that the kit is complete.</summary>
    private protected void ReportWholeKit()
    {
        if (IsExchangeAllKitLevel()) ReportKitCompleted();
    }

    /// <summary>The present stair stays until its card is turned; otherwise it is the last one won or the next.</summary>
    private protected override void RepairProgress()
    {
        base.RepairProgress();
        var won = HadFinishStairIndex();
        if (won < 0 || won >= StairDatas.Count || GetCurrentBattleStairIndex() - won is 0 or 1) return;
        var isCardDue = StairDatas[won].GetRewardFragmentID() < 0;
        SetCurrentBattleStair(isCardDue ? won : Math.Min(won + 1, StairDatas.Count - 1), -1);
    }

    private static string ProductOf(StairActivityRow row) => PayMgr.Instance.GetProductIdByProductIdEnum((PayProductEnum)row.Product);
}
