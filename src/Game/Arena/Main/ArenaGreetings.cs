/*
 * Chooses what to show over the arena's main screen, at most one greeting for each call of
 * ShowPriorityDialog. The greetings are tried in a fixed order; each checks its own condition,
 * opens its panel, usually marks itself as seen, and returns true to stop the search. Later calls
 * therefore reach the next one. ShowNextBadge and OnSeasonStartSeen continue the chain from other
 * points, and all of them rely on the season data and flags in ArenaManager.
 */
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>What greets the player on the arena's main screen, one thing after another. Each comes once, as its stored flag says.</summary>
internal sealed class ArenaGreetings(ArenaPanel screen)
{
    /// <summary>The panels of the greetings, in the order of <see cref="All"/>. None covers what came before it.</summary>
    private static readonly GameState[] panels =
    [
        GameState.ArenaBattleResultRewardPanel, GameState.ArenaTierLastWeekResultPanel, GameState.CommonDialog,
        GameState.ArenaRankRewardPanel, GameState.AchievementAniPanel, GameState.ArenaTierInitThisWeekPanel,
        GameState.ArenaCommonDialogPanel,
    ];

    /// <summary>
    /// Held in memory only. It keeps this instance from showing the prize twice while the season
    /// data still counts a reward as left.
    /// </summary>
    private bool hadShowLastRankReward;

    private static ArenaManager Arena => ArenaManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    private static AchievementPopUps Badges => AchievementDataManager.Instance.PopUps;

    private static ArenaGloableMessageData? Season => Arena.Season;

    /// <summary>The places of a week have been counted, and the player may like its winners.</summary>
    private static bool HasLastWeek => Season is { preRankSeasonId: > 0 } season && season.ArenaState != ArenaStatus.SETTLE_ACCOUNTS;

    /// <summary>They return true when they have shown something.</summary>
    private Func<bool>[] All =>
    [
        ShowUnseenBattle, ShowLastWeeksRank, ShowSeasonStart, ShowPlacePrize, Badges.IsHaveArenaAchievementReward, ShowThisWeeksRank,
        ShowDailyNote, ShowLikeGuide,
    ];

    public void ShowPriorityDialog(bool isFromResult)
    {
        // A panel's position limits which greetings may appear over it. With ArenaRankRewardPanel
        // on top the index is 3, so only the first four are tried; a state outside the list gives
        // -1 and allows all eight. A new greeting must therefore take the same position in both
        // lists.
        var current = Array.IndexOf(panels, Ui.GetCurrentStateWithoutNotices());
        var allowed = current < 0 ? All.Length : current + 1;
        // Any stops at the first greeting that returns true, so the later ones are not even
        // checked.
        if (Ui.IsOpenPanel(GameState.ArenaPanel) && All.Take(allowed).Any(greeting => greeting())) return;
        // Reached when no greeting was shown, also when the arena's panel is not open. The extra
        // reward has its turn only if the win dialog did not appear.
        if (!Arena.ShowArenaTotalWinTimesDialog(isFromResult)) Arena.ShowExtraFallRewardDialog();
    }

    /// <summary>Lets the reward for last week's rank fly to its counters.</summary>
    public void ShowWeekReward(ArenaWeekRewardResponseData? reward)
    {
        // A missing reward becomes group 0. Only the kinds of goods are passed on, without
        // amounts, and nothing is raised if none of the three kinds is present.
        var kinds = GoodItemsManager.Instance.ParseGoodsTeamByIdToList(reward?.goodsTeamConfigId ?? 0)
            .Where(goods => goods.Type is GoodsType.BattleAreaToken or GoodsType.Coin or GoodsType.Diamond)
            .Select(goods => Ui.GetAnimationTypeByGoodsType(goods.Type)).ToList();
        if (kinds.Count == 0) return;

        UIManager.Instance.GoodsArrived.Raise(new UIManager.ShowAnimationData
        {
            CommonAnimationTypes = kinds,
            UiGroup = UIGroup.SECOND,
        });
    }

    /// <summary>After a badge or the prize for a place, the next badge that waits.</summary>
    public void ShowNextBadge()
    {
        var isCovered = Ui.GetCurrentState() is GameState.ArenaRankRewardPanel or GameState.AchievementPanel or GameState.CommonDialog;
        if (Ui.IsOpenPanel(GameState.ArenaPanel) && !isCovered) Badges.IsHaveArenaAchievementReward();
    }

    /// <summary>The game has ended during a battle, which the server had booked.</summary>
    private static bool ShowUnseenBattle()
    {
        // Without a stored battle the search moves on to the next greeting.
        if (ArenaKeys.UnseenBattle.ReadRecord<ArenaMatchResultData>() is not { } battle) return false;

        ArenaBattleResultRewardPanel.Show(battle, ArenaRewardsLeft.Tokens);
        return true;
    }

    private static bool ShowLastWeeksRank()
    {
        if (!Arena.IsShowLastWeekReward()) return false;

        Ui.ShowUIWithInputData(GameState.ArenaTierLastWeekResultPanel, UIGroup.FIRST, Season);
        // Clearing the flag lets the next call pass on to later greetings.
        Arena.SetShowLastWeekReward(false);
        return true;
    }

    private static bool ShowThisWeeksRank()
    {
        // While the server's arena is not open the flag stays set, so this greeting waits.
        if (Arena.IsRemoteNotOpen() || !Arena.IsShowCurrentTier()) return false;

        Ui.ShowUIWithInputData(GameState.ArenaTierInitThisWeekPanel, UIGroup.FIRST, Season);
        Arena.SetShowCurrentTier(false);
        return true;
    }

    private static bool ShowDailyNote()
    {
        // Saving the time below is what ends this note for the day, so it must follow the showing.
        if (Arena.GetArenaState() != ArenaStatus.OPENING || Arena.IsSameDayOpen()) return false;

        ArenaCommonDialogPanel.Show("", Texts.Get(TextId.ArenaDailyNote));
        Arena.SaveCurOpenDateTime();
        return true;
    }

    private bool ShowSeasonStart()
    {
        // Two flags guard this: a season has started, and its message has not been shown. Both are
        // changed below, as soon as the dialog is requested and before the player answers.
        if (!Arena.GetIsArenaSeasonStart() || Arena.GetIsArenaSeasonStartExchangeTip()) return false;

        Ui.ShowDialog(new(Texts.Get(TextId.ArenaSeasonBegins, Arena.GetArenaName()))
        {
            Title = Texts.Get(TextId.ArenaNewSeason),
            YesText = Texts.Get(TextId.KitUnderstood),
            OnYes = OnSeasonStartSeen,
            BodyHeight = 140,
            LineSpacing = 1.3f,
        });
        Arena.SetIsArenaSeasonStartExchangeTip(true);
        Arena.SetIsArenaSeasonStart(false);
        return true;
    }

    private void OnSeasonStartSeen()
    {
        // The prize goes before badges, and a badge is tried only when there is no prize to show.
        if (!ShowPlacePrize()) ShowNextBadge();
    }

    private bool ShowPlacePrize()
    {
        // Needs a counted week outside settlement and at least one reward left to collect.
        if (!HasLastWeek || hadShowLastRankReward || Season is not { leftPreRankRewardTimes: > 0 } season) return false;

        hadShowLastRankReward = true;
        // The ids are compared as text, which works whatever types the two sides have.
        var isWinner = $"{season.firstRoleUserId}" == $"{UserDataManager.Instance.GetUserId()}";
        Ui.ShowUIWithInputData(GameState.ArenaRankRewardPanel, UIGroup.SECOND, new ArenaRankRewardPanelData(
            season.preRankSeasonId, season.preRankStepId, season.preRewardItemList, isWinner, season.firstRoleName, season.charactor,
            season.charactorColor));
        return true;
    }

    private bool ShowLikeGuide()
    {
        // Nothing is marked here; the greeting returns until GuideMgr reports the module as
        // finished.
        if (!HasLastWeek || GuideMgr.Instance.IsModuleFinishAll(GuideModuleKeys.ArenaLike, false)) return false;

        GuideMgr.Instance.Show(UIGroup.FIRST, new GuideStep(GuideModuleKeys.ArenaLike, 0, Arena.ShowRankList)
        {
            Target = screen.RankListBtn.Owner,
            DialogPosition = HomeGuide.Lowered,
            OnlyLoadLocal = false,
        }.Saying(Texts.Get(TextId.CharacterGuideLook)));
        return true;
    }
}
