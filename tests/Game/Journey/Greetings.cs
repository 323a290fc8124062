/*
 * Holds the knowledge of which control gets a player past which panel, in two tables that are
 * built once. AnswersTo serves panels that ask for a reaction, and WaysOutOf serves screens that
 * lie on the way to my world. CommonDialog is in neither table, because its answer depends on the
 * text it shows, which Asks reads from the open dialog. The diary also uses AnswersTo to decide
 * which panels count as greetings after a return home.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Journey;

/// <summary>
/// How a player who never pays gets past each panel: by the first of its listed controls that can be touched. A panel that is not
/// listed here is a dead end of the journey.
/// </summary>
internal static class Greetings
{
    /// <summary>
    /// Belongs to harmlessDialogs, so a CommonDialog showing the text with this id is answered with
    /// YesBtnObj. An id added to that list is confirmed wherever its text appears, so it must not
    /// be one that also reports an error.
    /// </summary>
    private const int TicketGiftText = 2098;

    /// <summary>
    /// The order within a row matters, since the first control that can be touched wins: on
    /// GuideForcePanel the highlighted object is tried before the mask, and receiveBtn comes before
    /// vipReceiveBtn. A panel listed here also counts in the diary when it opens directly over a
    /// home screen, and so towards the limit in CheckThatHomeDoesNotNag. Moving a panel to the
    /// other table therefore changes what that check sees.
    /// </summary>
    private static readonly Dictionary<GameState, string[]> popUps = Table(
        (["myHighLightObj", "bgMask"], [GameState.GuideForcePanel, GameState.GuideForceOneClickStitchingPanel]),
        (["m_okBt"], [GameState.OneClickStitchingPushPanel]),
        (["GetBtn"], [GameState.BuildRewardPanel]),
        (["SureBtn"], [GameState.CivilizationTreeOpenPanel, GameState.ArenaOpenPanel, GameState.ArenaResultPanel]),
        (["PickBtn"], [GameState.CivilizationTreeReceivePanel]),
        (["gotoBtn"], [GameState.ExchangeCharactorPanel]),
        (["CloseBtn", "yesBtn"], [GameState.ExchangeKitPanel]),
        (["BtnText"], [GameState.ChampionshipsPropOpenPanel]),
        (["Background"], [GameState.CharactorGetTipsPanel, GameState.PetGetTipsPanel]),
        (["closeBtn", "btnStart"], [GameState.SecondWorldTurnTablePanel]),
        (["Shade"],
        [
            GameState.MysteryDispatchResultRewardPanel, GameState.TreasureBoxRewardPanel, GameState.PetHomeUpLevelPanel,
            GameState.CommonRewardInfoPanel,
        ]),
        (["UpBtn"], [GameState.CharactorLevelUpPanel]),
        (["PortraitSkipBtn"], [GameState.CGVideoPanel]),
        (["receiveBtn", "vipReceiveBtn"], [GameState.AutoFinishGuidePanel, GameState.DailyTaskGiftRewardPanel, GameState.ArenaGuidePanel]),
        (["ReceiveBtn"], [GameState.ReturnGiftPackagePanel, GameState.PetReceivePiecePanel]),
        (["FreeReceiveBtn"], [GameState.AutoFinishFreeReceivePanel]),
        (["getBtn"], [GameState.AchievementRewardPanel, GameState.SysAchievementRewardPanel]),
        (["m_cancelBt", "SkipOpeningBtn", "SkipObj", "ClickBg", "BgButton"],
        [
            GameState.GachaSinglePanel, GameState.GachaTenPanel, GameState.GachaRewardKitPanel, GameState.GachaRewardCharactorPanel,
            GameState.DailyGachaSinglePanel, GameState.DailyGachaTenPanel, GameState.DailyGachaRewardKitPanel,
            GameState.DailyGachaRewardCharactorPanel, GameState.CharacterLotteryRewardPlayerPanel, GameState.ArenaCommonDialogPanel,
        ]),
        (["CloseBtn"],
        [
            GameState.AchievementAniPanel, GameState.ActivityHelpPanel, GameState.FortuneGetPlayerPanel,
            GameState.GachaPublicityPanel, GameState.DailyGachaPublicityPanel, GameState.CharacterLotteryPublicPanel,
            GameState.LimitedCollectPopPanel, GameState.LimitedPurchasePopPanel, GameState.BuyCoinKitPanel, GameState.SaleGiftDialog,
            GameState.CumulateRechargePanel, GameState.DailyGachaSpecialPackagePanel, GameState.TowerPopPanel,
            GameState.ClimbTowerDiversifiedPublicityPanel, GameState.RankListClimbRewardAlertPanel,
            GameState.ClimbTowerDiversifiedFreeReceivePanel, GameState.ClimbTowerDiversifiedHelpPanel,
            GameState.GraffitiChamberPublicPanel, GameState.AdventurePublicPanel, GameState.CombosPopPublicPanel,
            GameState.PetHomeBattlePublicPanel, GameState.PetInteractivePopPanel, GameState.TravelDiaryPublicPanel,
            GameState.PuzzleModelPublicPanel, GameState.TreasureHuntPublicPanel, GameState.FortunePublicityPanel,
            GameState.FestivalPopPanel, GameState.FestivalSelfChosePanel, GameState.FestivalReceivedDiamondPanel,
            GameState.ArenaBattleResultRewardPanel, GameState.ArenaBattleTierUpRewardPanel, GameState.ArenaTierLastWeekResultPanel,
            GameState.ArenaTierInitThisWeekPanel, GameState.UpScoreDialog, GameState.CombosPopHelpPanel, GameState.DecorateExplainPanel,
            GameState.WorkShopPopPanel, GameState.ChallengeStarPublicPanel, GameState.ChampionshipsPublicPanel,
            GameState.ActivityCountdownPanel, GameState.SevenSignCharPieceReceiveDialog, GameState.SkyDropGiftDialog,
        ]));

    /// <summary>
    /// These panels are left rather than answered, so they are not noted as greetings. The order
    /// within a row counts here too: a result panel tries its claim button before the ones that
    /// merely go on. MyWorld has no row because it is the goal, and WaysOutOf gives an empty array
    /// for it as for any unlisted panel, whereas AnswersTo gives null. MainUI does have a row,
    /// although the diary treats it as a home screen.
    /// </summary>
    private static readonly Dictionary<GameState, string[]> screens = Table(
        (["ClaimBtn", "ContinueBtn", "RewardCoinBtn", "NextLevel"], [GameState.puzzleResultPanel]),
        (["ClaimBtn", "ContinueBtn", "CoinBtn", "EndBackObj", "CloseBtn"], [GameState.SecondWorldResultPanel]),
        (["closeGuideObj"], [GameState.SecondWorldPanel]),
        (["backToWorldChoseGuideObj"], [GameState.MainUI]),
        (["MyWorldBtn"], [GameState.WorldChoicePanel, GameState.AchievementPanel, GameState.KitCategoryPanel, GameState.ExplorePanel]),
        (["BackBtn"],
        [
            GameState.CharactorsPanel, GameState.StorePanel, GameState.GachaPanel, GameState.DailyGachaPanel, GameState.FestivalMainPanel,
            GameState.MysteryPanel, GameState.MysteryGoBattlePanel, GameState.ArenaPanel, GameState.ChampionshipsResultPanel,
        ]),
        (["BackBtn"],
        [
            GameState.PetHomeOperatorUI, GameState.BuildChoicePanel, GameState.TowerSelectPanel, GameState.TowerMainPanel,
            GameState.SmallHouseOperatorUI, GameState.SmallHouseChoicePanel, GameState.PetListPanel, GameState.PetChoicePanel,
            GameState.ArenaRankListPanel, GameState.ArenaRankLastSeasonListPanel,
        ]),
        (["BackGuideObj"], [GameState.KitUI]),
        (["CloseBtn", "MainBtn", "BackBtn"], [GameState.CivilizationTreePanel]),
        (["CloseButton"], [GameState.WishTreeActivityPanel]),
        (["closeBtn"], [GameState.KitInfoPanel]),
        (["Close"], [GameState.OverallActivtyBar]),
        (["CloseBtn"],
        [
            GameState.CharacterDetailsPanel, GameState.DailyTaskPanel, GameState.MessageCenterPanel, GameState.RecentPlayPanel,
            GameState.InvitePanel, GameState.CityGiftPanel, GameState.PetDetailsPanel,
        ]));

    /// <summary>Errors come in the same dialog, so it is confirmed unasked only with these texts.</summary>
    private static readonly int[] harmlessDialogs =
        [TextId.ResultHomeIsSet, TextId.KitGuideDone, TextId.CharacterGiftReceived, TicketGiftText];

    /// <summary>The controls that answer a guide, a gift or an offer; null for any other panel.</summary>
    public static string[]? AnswersTo(GameState panel) =>
        panel == GameState.CommonDialog && Asks(TextId.LeaveWheelQuestion) ? ["CancelBtnObj"]
        : panel == GameState.CommonDialog && Asks(harmlessDialogs) ? ["YesBtnObj"]
        : popUps.GetValueOrDefault(panel);

    /// <summary>The controls that lead from a screen towards my world.</summary>
    public static string[] WaysOutOf(GameState screen) => screens.GetValueOrDefault(screen, []);

    /// <summary>
    /// Needs an open CommonDialog, which is why AnswersTo compares the panel first. One label that
    /// equals one of the texts is enough, but it must match as a whole, after WithLines has treated
    /// the expected text; a label with anything added does not match. AnswersTo asks about leaving
    /// the wheel before it asks about the harmless texts, so cancelling takes precedence.
    /// </summary>
    private static bool Asks(params int[] texts) => UIManager.Instance.GetObjByGameState(GameState.CommonDialog)!.GetAllBelow<Text>()
        .Any(shown => texts.Any(id => shown.Text == LanguageManager.WithLines(Texts.Get(id))));

    /// <summary>
    /// Spreads each row over its panels: the row with Background and two panels becomes two entries
    /// that share one array, so callers must not change the array they get. A panel listed twice
    /// within a table makes ToDictionary throw, which fails the first use of this class instead of
    /// letting one row silently win.
    /// </summary>
    private static Dictionary<GameState, string[]> Table(params (string[] Controls, GameState[] Panels)[] rows) =>
        rows.SelectMany(row => row.Panels.Select(panel => (panel, row.Controls))).ToDictionary();
}
