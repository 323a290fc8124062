/*
 * Puts the game under many combinations of ad rules and compares what it then does with a record.
 * The test goes through offers to remove ads, ads due on each occasion, and the sequence of ad
 * kinds. Each part adds its results to `lines` under a readable key, and the file is written or
 * compared once, at the end. All parts share one game and its singletons, so they set the rules
 * and counters they depend on before they ask.
 */
using Brenvale.Game.Ads;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.Ads;
using Brenvale.Protocol;
using Brenvale.Tests.Records;

namespace Brenvale.Game.Tests.Records;

/// <summary>When the server's rules bring a player an ad, or the offer to be rid of ads.</summary>
public sealed class AdRuleRecordTests : IDisposable
{
    /// <summary>
    /// The ads are counted from 0 up to and including 7, which makes eight tries for an offer; the
    /// levels run from 0 to 2 and the turns from 0 to 6.
    /// </summary>
    private const int MostAds = 7, MostLevels = 3, MostTurns = 7;
    private const float SecondsOfAd = 3;

    /// <summary>Their conditions are the parity of the day, and the ads seen before the first and before a further offer.</summary>
    private static readonly (string Name, string Types, string Values)[] offers =
        [("off", "", ""), ("daily", "6_7", "3_5"), ("on odd days", "5_6_7", "1_2_4"), ("on even days", "5_6_7", "2_1_6")];

    private static readonly IaaConfigType[] interruptions =
        [IaaConfigType.EnterPuzzle, IaaConfigType.CompletePuzzle, IaaConfigType.SwitchLabel];

    private static readonly IaaConfigType[] banners = [IaaConfigType.BannerPuzzle, IaaConfigType.BannerStore];

    private readonly TestGame game = new(PlayerStage.FirstCity, _ => AdCampaign.Begin());

    private readonly Dictionary<string, string> lines = [];

    private static StoreManager Store => StoreManager.Instance;

    private static AdUserManager Users => AdUserManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheyApplyAsTheRecordSays()
    {
        for (var day = 0; day < 2; day++)
        {
            foreach (var limited in offers)
            {
                // Each of the four rules is paired with each, itself included, which gives 16
                // lines a day.
                foreach (var lasting in offers) NoteOffers(limited, lasting);
            }

            TimeManager.Skip(TimeSpan.FromDays(1));
        }

        foreach (var type in interruptions.Concat(banners)) NoteAds(type);
        // The turns are noted with this kit, so it is chosen before the first of them and given
        // time to settle.
        new AdsDebugOptions().Kit = AdsDebugOptions.Implementation.Overseas;
        game.Settle(SecondsOfAd);
        foreach (var style in Enum.GetValues<ReplaceAdsType>()) NoteTurns(style);

        var file = new RecordFile("Game/Records/AdRules.txt");
        if (RecordFile.IsWriting) file.Write(lines);
        else RecordFile.Compare((file, lines));
    }

    private static PlayMode? ModeOf(PuzzleName level) => PlayerDataManager.Instance.GetLevelDataById(level)?.PlayMode;

    /// <summary>
    /// Empty conditions make a rule that is closed. Otherwise both strings are lists joined by
    /// underscores, with as many values as conditions: "6_7" goes with "3_5".
    /// </summary>
    private static IaaConfigConfig Rule(IaaConfigType type, string conditions, string values) => new()
    {
        id = (int)type,
        isOpen = conditions == "" ? 0 : 1,
        conditionType = conditions,
        conditionVal = values,
        effectiveTime = 2,
    };

    /// <summary>On a new day, then once more, and when the hours of the limited offer are over.</summary>
    private void NoteOffers((string Name, string Types, string Values) limited, (string Name, string Types, string Values) lasting)
    {
        Users.UpdateDataFromServer(
        [
            Rule(IaaConfigType.EffectiveTimeAdPop, limited.Types, limited.Values),
            Rule(IaaConfigType.RemoveAd, lasting.Types, lasting.Values),
        ]);
        // What the game remembers of offers shown would carry over from the previous pair of
        // rules, so this and the time below are reset before the first question.
        UserDataManager.Instance.SetString("DailyFirstRemoveAdPanelHadShownKey", "", KeyStore.Account);
        Store.SetDailyFirstShowLimitedRemoveAdTime(0);
        // The order matters: the second call finds the game as the first offer left it, since
        // `NextOffer` resets only the counts of ads.
        var (first, second) = (NextOffer(), NextOffer());
        Store.SetDailyFirstShowLimitedRemoveAdTime(1);
        var day = TimeManager.Now.Day % 2 == 1 ? "odd day" : "even day";
        lines[$"{day}, limited offer {limited.Name}, lasting one {lasting.Name}"] = $"{first}; {second}; later {NextOffer()}";
    }

    private string NextOffer()
    {
        // Both counts start at zero for each offer, so the number in the result is that of the ads
        // since the previous offer, not since the start of the day.
        Store.ResetDailyWatchInterAdCount();
        Store.ResetIaaTotalWatchInterAdCount();
        for (var ads = 0; ads <= MostAds; ads++)
        {
            // Asked before an ad is added, so an offer that needs no ads is noted as "after 0".
            if (Store.TryShowPopUp())
            {
                // The panel needs a moment to open before it can be read as the last of the open
                // states. It is then hidden, so that the next search starts from the world again.
                game.Settle(0.1f);
                var panel = UIManager.Instance.OpenStates.Last();
                UIManager.Instance.HideAllBut(GameState.MyWorld);
                return $"{panel} after {ads}";
            }

            Store.AddDailyWatchInterAdCount(1);
            Store.AddIaaTotalWatchInterAdCount(1);
        }

        return "none";
    }

    /// <summary>For each way to play a level, whether an ad is due at once or after a long time, by the levels finished.</summary>
    private void NoteAds(IaaConfigType type)
    {
        // One level stands for each play mode. Levels without data have no mode and drop out.
        var levels = Enum.GetValues<PuzzleName>().Where(level => ModeOf(level) != null).DistinctBy(ModeOf).ToList();
        foreach (var (name, conditions, values) in new[] { ("always", "-1", "0"), ("levels", "1", "1"), ("seconds", "2", "9999") })
        {
            Users.UpdateDataFromServer([Rule(type, conditions, values)]);
            for (var finished = 0; finished < MostLevels; finished++)
            {
                PlayerDataManager.Instance.SetLevelCompleteCount(finished);
                // A banner's rule is asked without the level, whereas an interstitial's answer may
                // differ from one play mode to the next.
                var due = levels.FindAll(level =>
                    banners.Contains(type) ? Users.GetIsShowAdBanner(type) : Users.IsShowInterstitialAd(type, level));
                // Modes are listed only when some but not all are due; an empty list becomes
                // "nowhere".
                lines[$"{type} by {name}, {finished} finished"] = due.Count == levels.Count
                    ? "everywhere"
                    : string.Join(" ", due.Select(level => $"{ModeOf(level)}").DefaultIfEmpty("nowhere"));
            }
        }
    }

    /// <summary>Which ads follow each other when videos or native ads replace some of the interstitials.</summary>
    private void NoteTurns(ReplaceAdsType style)
    {
        var strategy = AdsMgr.Instance.Strategy;
        strategy.Records.Clear();
        strategy.Records.Add(new()
        {
            enable_strateg = 1,
            replace_ad_type = (int)style,
            isp_to_native_threshold_x = 2,
            native_to_ispthreshold_y = 1,
            rewarded_to_isp_threshold_z = 2,
        });
        // Called only after the new record has replaced the old ones, so that the strategy works
        // with this style.
        strategy.FilterInterstitialShowCfgData([]);
        List<string> shown = [];
        for (var turn = 0; turn < MostTurns; turn++)
        {
            var isShown = AdsMgr.Instance.DoShowAd(InterstitialScene.PuzzleEnd);
            // `LastChance` is read right after the attempt, before anything else can happen in the
            // game. A turn in which no ad was shown still takes its place in the sequence, marked
            // as missing.
            shown.Add($"{strategy.LastChance}{(isShown ? "" : " missing")}");
            game.Settle(SecondsOfAd);
            // Whatever this turn has shown must be gone before the next one. A house ad is closed
            // as watched if there is one, and a native ad is hidden separately.
            game.App.World.FindComponent<HouseAd>()?.Close(isWatched: true);
            game.Settle(1);
            SDKSAdManager.Instance.HideNativeAd();
        }

        lines[$"replaced by {style}"] = string.Join(", ", shown);
    }
}
