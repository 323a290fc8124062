using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>Keeps a result on the device while a video for one of its rewards runs, so that a killed game can show it again.</summary>
public sealed partial class SecondWorldManager
{
    internal const string InterruptedResultKey = "AdCoinExcptionLevelData";

    private static readonly StoredText storedResult = new(InterruptedResultKey, KeyStore.Account);
    private static readonly StoredInt coinVideo = new(VideoRelief.CoinWorld2PuzzleKey, KeyStore.Account);
    private static readonly StoredInt wheelVideo = new(VideoRelief.World2TurntableKey, KeyStore.Account);

    private ChallengeLevelData? lastResult;

    private enum Subject { LevelCoins = 2, Wheel = 10 }

    private enum Stage { Recorded = 1, Spun = 3, Cleared = 8 }

    /// <summary>The level's last result, also one whose video was interrupted by the end of the game.</summary>
    /// <param name="level">None for the last result of all.</param>
    public ChallengeLevelData? GetLevelData(PuzzleName level = PuzzleName.None)
    {
        if (level == PuzzleName.None || lastResult?.levelId == (int)level) return lastResult;
        return ReadInterrupted((int)level) is { } stored ? lastResult = stored : null;
    }

    public void RecordExceptionLevelData(bool isTurntable)
    {
        if (lastResult is not { } result) return;
        storedResult.Value = Json.Write(result);
        SecondWorldPuzzleManager.Instance.RecordGrades();
        Report(isTurntable ? Subject.Wheel : Subject.LevelCoins, result.levelId, Stage.Recorded);
    }

    /// <summary>The video's reward has been handled.</summary>
    public void ClearExceptionLevelData(bool isTurntable, int levelId)
    {
        if (levelId < 1) levelId = coinVideo.Value > 0 ? coinVideo.Value : wheelVideo.Value;
        storedResult.Value = "";
        (coinVideo.Value, wheelVideo.Value) = (0, 0);
        StoredGrades.Clear();
        if (levelId > 0 && !isTurntable) Report(Subject.LevelCoins, levelId, Stage.Cleared);
    }

    /// <summary>True when the level opens with an earlier result, whose coins are still to be taken.</summary>
    public bool IsHaveAdExceptionData(PuzzleName level)
    {
        var interrupted = coinVideo.Value > 0 ? coinVideo.Value : wheelVideo.Value;
        return level != PuzzleName.None && interrupted == (int)level
            && ReadInterrupted(interrupted) is { getCoin: true } result && Math.Max(result.oldStar, result.newStar) > 0;
    }

    private static void Report(Subject subject, int level, Stage stage) =>
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_request, (int)subject, level, (int)stage);

    /// <summary>The server knows whether the coins were taken before the game ended.</summary>
    private ChallengeLevelData? ReadInterrupted(int level)
    {
        if (storedResult.ReadRecord<ChallengeLevelData>() is not { } result || result.levelId != level) return null;
        var isTaken = GetCity(result.cityId)?.CityLevels.Exists(known => known.levelId == level && known.getCoin == 1) == true;
        if (isTaken) result.getCoin = false;
        return result;
    }
}
