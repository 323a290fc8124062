using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Towers whose stored progress or tables have gaps.</summary>
public sealed class TowerRepairTests : ClimbTowerScreenTest
{
    public TowerRepairTests() => Begin(Tower);

    private static UpStair_ActivityItem Row => LocalModelManager.Instance.UpStair_ActivityItem.GetBeanById(Tower.ActivityId)!;

    private static int Top => Tower.StairDatas.Count - 1;

    /// <param name="won">The last stair whose levels are all built; -1 for the top one.</param>
    /// <param name="hasCard">Whether its card was turned.</param>
    /// <param name="stored">The stair on which the player was.</param>
    /// <param name="repaired">Where the player goes on; -1 for the top.</param>
    [Theory]
    [InlineData(2, false, -1, 2)]
    [InlineData(2, true, -1, 3)]
    [InlineData(2, false, 2, 2)]
    [InlineData(2, true, 3, 3)]
    [InlineData(2, true, 5, 3)]
    [InlineData(-1, true, 0, -1)]
    public void WhoHasWonAStairGoesOnThere(int won, bool hasCard, int stored, int repaired)
    {
        if (won < 0) won = Top;
        for (var stair = 0; stair <= won; stair++)
        {
            Tower.StairDatas[stair].Finish();
            if (stair < won || hasCard) Tower.StairDatas[stair].SetRewardFragmentID(LevelRandomTeam.Bomb, 0);
        }

        Tower.SetCurrentBattleStair(stored, -1);
        Tower.ResetDataFromServer();
        Assert.Equal((repaired < 0 ? Top : repaired, won), (Tower.GetCurrentBattleStairIndex(), Tower.HadFinishStairIndex()));
        Assert.Equal(!hasCard, Tower.IsCardDue(won));
    }

    [Fact]
    public void AWonStairHasAllItsLevels()
    {
        Tower.FinishStair(1);
        Tower.StairDatas[1].QuitStair();
        Tower.ResetDataFromServer();
        Assert.Equal(3, Tower.GetFinishedLevelsInStair(1));
        Tower.FinishStair(0);
        Assert.Equal(1, Tower.HadFinishStairIndex());
    }

    /// <param name="damage">What is wrong with the fourth stair.</param>
    [Theory]
    [InlineData("one time for three levels")]
    [InlineData("two levels")]
    [InlineData("unknown board")]
    [InlineData("unknown stair")]
    public void ADamagedStairClosesItsTowerAlone(string damage)
    {
        var stair = LocalModelManager.Instance.UpStair_ActivityDatas.GetBeanById(8004)!;
        switch (damage)
        {
            case "one time for three levels": stair.BattleTargetTime = "80"; break;
            case "two levels": stair.BattleLevels = "5_6"; break;
            case "unknown board": stair.RandomTeamId = 999; break;
            default: Row.RelateDatas = "8001_999"; break;
        }

        var tower = new ClimbTowerDiversifiedActivityManager();
        Assert.Equal((0, false), (tower.StairDatas.Count, tower.IsActivated()));
        Assert.NotEmpty(new ClimbTowerAroundWorldActivityManager().StairDatas);
    }

    /// <param name="number">The music in the tower's row.</param>
    /// <param name="music">What its levels play.</param>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(0, 1)]
    [InlineData(999, 1)]
    public void ATowerWithoutMusicOfItsOwnPlaysTheFirst(int number, int music)
    {
        Row.MusicId = number;
        Assert.Equal(music, new ClimbTowerDiversifiedActivityManager().GetLevelMusicId());
    }

    /// <param name="prizes">The prizes of the ranking in the tower's row.</param>
    /// <param name="frame">The frame that its first places win.</param>
    [Theory]
    [InlineData("1:IconBg109", PlayerIconBg.IconBg109)]
    [InlineData("1:IconBgNone", PlayerIconBg.IconBg110)]
    [InlineData("1:109", PlayerIconBg.IconBg110)]
    [InlineData("", PlayerIconBg.IconBg110)]
    public void TheRankingWinsTheTowersFrameUnlessItsRowHasAnother(string prizes, PlayerIconBg frame)
    {
        Row.RankListRewardList = prizes;
        Assert.Equal(frame, new ClimbTowerDiversifiedActivityManager().GetCurrIconBg());
    }

    [Fact]
    public void OldEditionsAreForgottenOneAfterTheOther()
    {
        const int Handled = 74, Last = 76;
        var handled = new StoredInt("DeleteClimbTowerBattleSuccessId") { Value = Handled };
        StoredInt[] keys = [.. new[] { Handled + 1, Last }.Select(edition => new StoredInt(Tower.KeyOf("FinishedStairIndexKey", edition)))];
        foreach (var key in keys) key.Value = 1;
        foreach (var key in keys)
        {
            // They come again until they are deleted.
            for (var login = 0; login < 2; login++) Assert.Equal([key.Name], OldTowerKeys.TakeNext());
            key.Remove();
        }

        Assert.Empty(OldTowerKeys.TakeNext());
        Assert.Equal(Last, handled.Value);
    }
}
