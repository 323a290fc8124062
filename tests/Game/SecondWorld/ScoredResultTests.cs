using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.SecondWorld;

/// <summary>What the result of a scored level shows, also when it comes again after a restart.</summary>
public sealed class ScoredResultTests : SecondWorldTest
{
    /// <param name="stars">What the interrupted result has won.</param>
    /// <param name="isTaken">Whether its coins were taken on another device since.</param>
    /// <param name="isOffered">Whether the coins are offered again.</param>
    [Theory]
    [InlineData(1, false, true)]
    [InlineData(0, false, false)]
    [InlineData(1, true, false)]
    public void AnInterruptedResultIsOfferedUntilItsCoinsAreTaken(int stars, bool isTaken, bool isOffered)
    {
        var (level, city) = (FirstLevel, World.Cities[0]);
        new StoredInt(VideoRelief.CoinWorld2PuzzleKey, KeyStore.Account).Value = (int)level;
        new StoredText(SecondWorldManager.InterruptedResultKey, KeyStore.Account).Value =
            Json.Write(new ChallengeLevelData { levelId = (int)level, cityId = city.LevelCityId, getCoin = true, newStar = stars });
        city.CityLevels.Find(known => known.levelId == (int)level)!.getCoin = isTaken ? 1 : 0;
        World.GetLevel(level)!.StarNum = stars;
        Assert.Equal((isOffered, isOffered), (World.IsHaveAdExceptionData(level), SecondWorldPlay.Instance.OpensFinished(level)));
        new StoredInt(VideoRelief.CoinWorld2PuzzleKey, KeyStore.Account).Value = (int)level + 1;
        Assert.False(World.IsHaveAdExceptionData(level + 1)); // The result is that of another level.
    }

    /// <param name="isInterrupted">Whether the result is shown again after a restart, when the stars that it won are the old ones.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OldStarsAreAVictoryOnlyWhenAResultIsShownAgain(bool isInterrupted)
    {
        var page = Stage.Open<SecondWorldResultPanel>(GameState.SecondWorldResultPanel).ShowEnd;
        page.Show(new() { levelId = (int)FirstLevel, oldStar = 2 }, isInterrupted);
        Assert.Equal((isInterrupted, !isInterrupted), (page.WinObj.ActiveSelf, page.FailObj.ActiveSelf));
    }

    /// <param name="isRecord">Whether the model was built faster than ever before.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFasterBuildingIsMarkedAsARecord(bool isRecord)
    {
        var play = PuzzleManager.Instance;
        UserDataManager.Instance.SetFloat($"{play.CurrentLevel}{ProfileKeys.Seconds}", 75);
        play.SetNewRecord(isRecord, isRecord);
        Stage.Panels.ShowUI(GameState.SecondWorldResultPanel);
        Stage.App.Frames(2);
        var page = Stage.Find<SecondWorldResultPanel>(GameState.SecondWorldResultPanel).ShowMode;
        Assert.Equal(DescriptionPage.FormatTime(75, isRecord), page.TotalTime.Text);
    }

    /// <param name="isBreaking">1 when the score by hand is the best so far.</param>
    /// <param name="oldStar">The stars before, or less than none at the first time.</param>
    /// <param name="isRecord">Whether a record is celebrated.</param>
    [Theory]
    [InlineData(1, 0, true)]
    [InlineData(1, -1, false)]
    [InlineData(0, 3, false)]
    public void TheFirstScoreOfALevelBreaksNoRecord(int isBreaking, int oldStar, bool isRecord)
    {
        var result = new ChallengeLevelData { levelId = (int)FirstLevel, isBreaking = isBreaking, oldStar = oldStar };
        var panel = Stage.Open<SecondWorldResultDetailPanel>(GameState.SecondWorldResultDetailPanel, result);
        Assert.Equal(isRecord, panel.OperateNewRecord.ActiveSelf);
    }
}
