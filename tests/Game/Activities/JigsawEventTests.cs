using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The activities with jigsaws, on rows of their own.</summary>
public sealed class JigsawEventTests : ActivityTest
{
    private const PuzzleName ClockTower = (PuzzleName)465;
    private const PuzzleName GreatTower = (PuzzleName)466;

    private static LocalModelManager Tables => LocalModelManager.Instance;

    private static JigsawPuzzleManager Jigsaws => JigsawPuzzleManager.Instance;

    [Fact]
    public void JigsawsBringPiecesThatAreTradedForModels()
    {
        var models = StartPuzzleModels();
        var first = models.GetJigsawPuzzleLevelId();
        Assert.Equal((3, ClockTower), (models.GetHadTicketCount(), Jigsaws.GetLeveId(first)));
        Assert.Equal(30, models.GetCurrentPuzzleLevelReward(first));

        models.SetCurrentEntryPuzzleType(EntryPuzzleType.TicketEntryPuzzle);
        Enter(first);
        Enter((JigsawPuzzleEnumName)12);
        Assert.Equal((2, EntryPuzzleType.None), (models.GetHadTicketCount(), models.GetCurrentEntryPuzzleType()));

        models.ChangeItemPiecesCount(140, true);
        var coins = Player.GetGoods(GoodsType.Coin);
        foreach (var level in new[] { ClockTower, GreatTower })
        {
            Assert.Equal(0, models.CashLeftovers());
            models.ChangeItemPiecesCount(-models.GetKitLevelExchangePiecesNumber(level), true);
            Player.SetUnLockState(level, true);
        }

        Assert.Equal((true, 20, 0), (models.IsFinished(), models.CashLeftovers(), models.CashLeftovers()));
        Settle();
        Assert.Equal(20, Player.GetGoods(GoodsType.Coin) - coins);
    }

    [Fact]
    public void AStairOfLostPiecesOpensItsGiftAndTheWayUpTakesTheKey()
    {
        Tables.ClimbTowerConfig_ActivityItem.GetBeanById(1)!.RelateDatas = "101_102";
        var stairs = Tables.ClimbTowerConfig_ActivityDatas.GetAllBeans();
        stairs.Add(new() { Id = 101, GetReward = "2|50", BattleLevels = "3_4_5" });
        stairs.Add(new() { Id = 102, GetReward = "1|465", BattleLevels = "6_7_8" });
        var lost = new ClimbTowerLostPiecesActivityManager();
        lost.RecordParticipation();
        Run(ActivityOpenStateType.LostPieces);
        lost.FreshTicketByDate();

        lost.SetBattleLevelIsVedioInFree(3);
        Assert.Equal((false, true), (lost.IsStairBattleLevelVedioIn(3), lost.IsStairBattleLevelVedioIn(4)));
        lost.SetStairBattleLevelIsVedioIn(4);
        Assert.False(lost.IsStairBattleLevelVedioIn(4));

        var diamonds = Player.GetGoods(GoodsType.Diamond);
        Assert.False(lost.TakeGift());
        lost.GetStairDataByIndex(0)!.Finish();
        Assert.Equal((true, false), (lost.TakeGift(), lost.TakeGift()));
        Settle();
        Assert.Equal(50, Player.GetGoods(GoodsType.Diamond) - diamonds);

        Assert.Equal((1, true, false), (lost.GetHadKeyCount(), lost.MoveUp(), lost.MoveUp()));
        Assert.Equal((0, 1, false), (lost.GetHadKeyCount(), lost.GetCurrentBattleStairIndex(), lost.IsFinished()));
        lost.GetStairDataByIndex(1)!.Finish();
        Assert.True(lost.TakeGift());
        Assert.Equal((true, 1, true), (lost.IsFinished(), lost.GetCurrModeNumber(), Player.GetIsUnLock(ClockTower)));
    }

    private static ClimbTowerPuzzleModelActivityManager StartPuzzleModels()
    {
        var row = Tables.PuzzleActivityConfig_ActivityItem.GetBeanById(8)!;
        (row.RelateActivityDatas, row.RelatePuzzleDatasCount) = ("1_2", 2);
        foreach (var (id, model) in new[] { (1, ClockTower), (2, GreatTower) })
        {
            Tables.PuzzleActivityConfig_ActivityDatas.GetAllBeans()
                .Add(new() { Id = id, BattleLevels = (int)model, LevelExchangeCount = 45 + 10 * id });
            Tables.PuzzleActivityConfig_ActivityPuzzleDatas.GetAllBeans()
                .Add(new() { Id = id, LevelId = (int)model, GetRewardPiece = "30_40_50" });
        }

        var models = new ClimbTowerPuzzleModelActivityManager();
        models.InitDataInfo();
        Run(ActivityOpenStateType.PuzzleModel);
        models.FreshTicketByDate();
        return models;
    }

    private void Enter(JigsawPuzzleEnumName jigsaw)
    {
        AssetProvider.Instance.UseSimulatedPath = true;
        Jigsaws.StartLevel(jigsaw, GameState.MyWorld, false, 0);
        Settle(2);
        Ui.HideUI(GameState.JigsawPuzzlePanel);
        Settle();
    }
}
