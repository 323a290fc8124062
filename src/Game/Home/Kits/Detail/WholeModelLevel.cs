/*
 * Takes the player into a whole-model level, straight away if it is unlocked and through a
 * purchase if it is not. Enter decides, Buy offers the price in coins or diamonds, and both paths
 * end in StartPuzzle. A locked level with any other play mode is not started.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Home;

/// <summary>Starts or sells the level that puts a whole kit together.</summary>
internal static class WholeModelLevel
{
    private const int NotHaveInterstitial = 2;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static PuzzleManager Puzzle => PuzzleManager.Instance;

    public static void Enter(PuzzleName level)
    {
        if (!LevelEntry.IsPossible || Player.GetLevelDataById(level) is not { } data) return;
        // False only for a finished level without progress, which is therefore entered without an
        // ad.
        var isUnderWay = !data.IsFinish || Player.IsHaveProgress(level);
        Player.SetLevelOnEnterNotCompleteValue(level, isUnderWay);
        if (Player.GetIsUnlocked(level))
        {
            if (data.PlayMode == PlayMode.PlayMode_Free && isUnderWay && CanShowInterstitialAd(level, data))
                AdsMgr.Instance.ShowInterstitialAd(InterstitialScene.PuzzleStart);
            StartPuzzle(level);
        }
        else if (data.PlayMode is PlayMode.PlayMode_Pay or PlayMode.PlayMode_Diamond)
        {
            Buy(level, data.PlayMode == PlayMode.PlayMode_Pay ? GoodsType.Coin : GoodsType.Diamond);
        }
    }

    private static void Buy(PuzzleName level, GoodsType goods)
    {
        // Read once, so that the amount offered is also the one handed to the delivery.
        var price = Player.GetPayNum(level);
        Payment.Offer(LevelNames.Of(level), goods, price, () =>
        {
            LevelPurchase.Deliver(level, goods, price);
            StartPuzzle(level);
        });
    }

    private static void StartPuzzle(PuzzleName level)
    {
        Puzzle.SetCurrentPuzzleName(level);
        Puzzle.StartPuzzle();
    }

    private static bool CanShowInterstitialAd(PuzzleName level, LevelData data)
    {
        // The two switches work in opposite ways: this one forbids the ad when true, the next when
        // false.
        if (CloudMgr.Instance.GetBoolValue("IsShieldInterstitialAdWhenEnterLevel", true)) return false;
        if (!FirebaseMgr.GetFirebaseBoolean("BV_EnterFreeLevelInterstitialSwitch", true)) return false;
        if (data.CityIndex != City.Brenvale3D) return data.Type != (int)LevelType.BigKit;
        // The first two levels of this city's list show no ad, and neither does any level while
        // the list has two or fewer. Of levels 7, 8 and 9 only 9 can have one. Without a list the
        // ad is allowed.
        return Player.GetCityLevelList(City.Brenvale3D) is not { } levels
            || (levels.Count > NotHaveInterstitial && !levels.Take(NotHaveInterstitial).Contains((int)level));
    }
}
