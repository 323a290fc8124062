/*
 * Builds the catalogue of reward and spending scenes that KillTrial plays, kills at a random
 * moment and checks for lost or doubled goods. A scene is data: small script constants are joined
 * with "; " into its Setup, Level and Script. KillTrial calls Arrange and plays Setup in the
 * test's own game, then lets the executable play Level and Script until the kill. Whatever belongs
 * to the measured change must therefore stand in Script, and its preconditions in Setup. The group
 * methods return the scenes, All joins them once, and Named and Matching pick from it.
 */
using System.Text.RegularExpressions;
using static Brenvale.Game.Framework.PlayerStage;

namespace Brenvale.Game.Tests.KillPlay;

/// <summary>The ways in which a player gains and spends.</summary>
internal static partial class KillScenes
{
    /// <summary>
    /// Waits for the battle screen so that a following "finish" meets an open level. As a scene's
    /// Level it is played again after a kill only if the restarted game is not already in battle.
    /// </summary>
    private const string NextLevel = "option StartNextLevel; until BattleUI; wait 3";
    /// <summary>
    /// Leaves the result panel by ContinueBtn instead of ClaimBtn, because the buttons for the
    /// bonus videos and for NextLevel are clicked after it.
    /// </summary>
    private const string RewardPage = "until puzzleResultPanel; wait 1; click ContinueBtn";
    /// <summary>
    /// The closing wait gives the reward time to arrive before the script ends: KillTrial requires
    /// the last state shown by the executable to equal the holdings found after the restart.
    /// </summary>
    private const string Result = "until puzzleResultPanel; wait 1; click ClaimBtn; wait 3";
    private const string Video = "try WatchAdBtn; wait 7; click CloseBtn; wait 3";
    /// <summary>
    /// Both clicks are required, so this fits only a purchase that does ask for payment. It ends
    /// without a wait, which a scene adds itself if it needs one; after a Setup the greetings
    /// script begins with a wait anyway.
    /// </summary>
    private const string Payment = "click PaymentSheet/ConfirmBtn; click YesBtnObj";
    /// <summary>
    /// A kill can fall between the payment and the opening of the bag. The script is then played
    /// without a payment sheet, where the plain clicks of Payment would fail.
    /// </summary>
    private const string PaymentOnce = "try PaymentSheet/ConfirmBtn; wait 1; try YesBtnObj"; // what is paid opens without
    private const string Helpers = "click ShopEnter; click CoinAndPropTab";
    private const string Character = "open CharacterDetailsPanel; wait 3";
    /// <summary>
    /// Serves both upgrades in the setup of "knowledge", first on the level page and then on the
    /// star page, so the right page must already be open.
    /// </summary>
    private const string HighestStep = "drag Progress AddBtn; click UpBtn; wait 3";
    private const string DailyGacha = "click dailyGachaBtnObj; wait 1";
    /// <summary>
    /// The script of "welcome tickets", and part of the setup of the other daily gacha scenes.
    /// There it takes the one-time welcome beforehand, so their own scripts can start from
    /// DailyGacha and their measured change leaves the welcome out.
    /// </summary>
    private const string DailyWelcome = $"{DailyGacha}; click YesBtnObj; wait 1";
    /// <summary>
    /// Expects the timed page to be open: the setup of "timed gacha" clicks TimeUpBtn just before
    /// it.
    /// </summary>
    private const string TimedPick = "click Pick1/PickBtn; click OpenBtn; wait 4";
    /// <summary>
    /// Stops at the buy button. The scene "whole kit" adds the confirming click, and its setup
    /// provides the coins.
    /// </summary>
    private const string FestivalKit =
        "click KitBtn; drag 270,800 270,500; click Culture_Light; drag 270,800 270,600; click buyBtn";
    private const string Mystery = "click ShopEnter; click SecretTab";
    private const string Rename = "open ChangeNameDialog; click ChangeNameInput";
    /// <summary>
    /// Belongs to the setup of the arena scenes, so that naming the player is over before their
    /// change is measured.
    /// </summary>
    private const string ArenaName = $"{Rename}; type \"Ada\"; click YesBtn; wait 2";
    private const string Garden = "open CivilizationTreePanel; wait 1";
    /// <summary>
    /// Holds in one go what the scene "flowers" splits between Setup and Script: the first MainBtn
    /// click and the wait of 9 prepare the flowers, the second click and PickBtn take them. Later
    /// garden scenes use it whole, as a setup.
    /// </summary>
    private const string PickFlowers = $"{Garden}; click MainBtn; wait 9; click MainBtn; click PickBtn; wait 2";
    private const string Weekly = "click DailyTaskEnter; click WeeklyTab";
    /// <summary>
    /// Takes one reward per click. The setup of "weekly prize" repeats it three times to claim
    /// three tasks before the prize is exchanged.
    /// </summary>
    private const string Claim = "click receiveBtn";
    private const string Invitation = "open InvitePanel; click BindTab";
    private const string Collection = "click OverallActivityEnter; drag 440,909 300,909; click \"Travel Collection\"";
    /// <summary>
    /// Both the script of "collection tokens" and the last step in the setup of "collection prize",
    /// so a change here alters what one scene measures and what the other starts from.
    /// </summary>
    private const string Tokens = $"{Collection}; click ReceiveTokenBtn; click GetScoreBtn; wait 2";
    /// <summary>
    /// The id has to be set before StartJigsaw, which takes no argument of its own.
    /// </summary>
    private const string Jigsaw = "option JigsawId 4; option StartJigsaw; wait 2";
    private const string Album = "option OpenLostPieces; wait 2";
    private const string Puzzles = "option OpenPuzzleModels; wait 2";
    /// <summary>
    /// Played in a Setup, as are the other rounds. KillTrial.Run measures how far the game's clock
    /// is ahead and starts the executable with the same lead, so the round is still on there. A
    /// lead of a day or more also keeps KillTrial from setting the clock back for the next start.
    /// </summary>
    private const string PuzzleRound = "option DaysAhead 8; wait 2";
    private const string WorkshopRound = "option DaysAhead 12; wait 2";
    private const string Workshop = "option OpenWorkshop; wait 2; option OpenWorkshop; wait 2";
    private const string CombosRound = "option DaysAhead 16; wait 2";
    /// <summary>
    /// Opens the event twice because the gift for a returning player may come up at the first
    /// opening. That panel is closed in between, and the second opening leaves the event itself in
    /// front. Board, Graffiti and Hunt do the same.
    /// </summary>
    private const string Combos = "option OpenCombos; wait 2; try ReturnGiftPanel/CloseBtn; option OpenCombos; wait 2";
    private const string Board = "option OpenAdventure; wait 2; try ReturnGiftPanel/CloseBtn; option OpenAdventure; wait 2";
    private const string Graffiti = "option OpenGraffitiRoom; wait 2; try ReturnGiftPanel/CloseBtn; option OpenGraffitiRoom; wait 2";
    /// <summary>
    /// Played in Setup and again at the start of the script, since the executable starts at home
    /// and not in the house. The "until" step holds back the clicks until the house has loaded.
    /// </summary>
    private const string House =
        "option OpenSmallHouse; until SmallHouseOperatorUI; wait 1; click BuildBtnObj; wait 1; click BuildTab; wait 1";
    private const string Island =
        "option OpenPetHome; until PetHomeOperatorUI; wait 3; click BuildBtnObj; wait 1; click AllBuildsBtn; wait 1";
    private const string Festival = "click FestivalEnter; wait 1";
    private const string ClimbTower = "open ClimbTowerDiversifiedChallengePanel; wait 1";
    /// <summary>
    /// Leaves the tower panel open with tickets in hand, so the card scenes go on with TurnByTicket
    /// directly, without opening ClimbTower again.
    /// </summary>
    private const string StartTower = $"option DaysAhead 8; wait 2; {ClimbTower}; option AddTickets";
    /// <summary>
    /// Opening the panel is the whole setup of "floor ticket". Whatever the first visit brings is
    /// thereby received before the purchase is measured.
    /// </summary>
    private const string FreeTickets = "open TowerSelectPanel; wait 1";
    /// <summary>
    /// Starts from the panel that FreeTickets opens and ends on the result panel. Its "finish" is
    /// played within a Setup, so it is untouched by KillTrial.PlayAgain, which drops "finish;" only
    /// from a scene's Script.
    /// </summary>
    private const string WinFloor = "open TowerCharacterChoicePanel; wait 1; click Card1; click Card2; click Card3; click btnOKObj; "
        + "until BattleUI; wait 3; try BtnText; wait 3; try myHighLightObj; try CloseBtn; finish; until TowerResultPanel; wait 3";
    /// <summary>
    /// Ends in a bare "click" on purpose, and the caller appends the target: "{TurnByTicket} Card1"
    /// becomes "click Tickets; click Card1". A separator after it would cut the target off.
    /// </summary>
    private const string TurnByTicket = "click Tickets; click";
    private const string Pass = "option OpenIslandPass; wait 2";
    private const string Games = "option OpenChampionships; wait 2; try Shade; try ConfirmBtn";
    private const string Stars = "option OpenStarChallenge; wait 2";
    /// <summary>
    /// Follows the victory panel of "last star", whose setup has already won three stars, so that
    /// this win brings the model.
    /// </summary>
    private const string TakeStarModel = "click NextBtn; until GetRewardBtn; click GetRewardBtn; wait 2";
    private const string Diary = "option OpenTravelDiary; wait 2";
    /// <summary>
    /// Ends on the draw panel. "ride to the top" then clicks the direct way up and needs LeaveTop
    /// to collect the reward.
    /// </summary>
    private const string Ride =
        "option OpenFortuneTower; wait 2; try YesBtnObj; wait 1; try JoinBtnObj; until FortuneLotteryDrawPanel; wait 8";
    private const string LeaveTop = "until FortuneRewardKitPanel 30; click FortuneRewardKitPanel/button; wait 1; click RewardBtn; wait 2";
    private const string Hunt = "option OpenTreasureHunt; wait 2; try ReturnGiftPanel/CloseBtn; option OpenTreasureHunt; wait 2";
    /// <summary>
    /// Includes a first visit to the hunt, so the scripts of the hunt scenes begin with the event
    /// already opened once.
    /// </summary>
    private const string HuntRound = $"option DaysAhead 14; wait 2; {Hunt}";
    /// <summary>
    /// One purchase for each use. "diary model" repeats it five times in its setup to reach the
    /// first step, while "miles" measures a single one.
    /// </summary>
    private const string BuyMiles = "open BuyTravelByDiamondPanel; wait 1; click BuyTravelByDiamondPanel/button; wait 1";
    private const string Arena = "open ArenaPanel; wait 2; try ConfirmBtn; wait 1; try ClickBg; try CommonDialog/YesBtnObj; wait 1";
    /// <summary>
    /// Stops when ConfirmBtn appears, without clicking it. "arena battle" adds that click to its
    /// script; the setup of "arena ticket" needs only the battle that was played.
    /// </summary>
    private const string ArenaBattle =
        $"{Arena}; click playBtn; wait 1; try YesBtnObj; until StartBtn 15; wait 4; click StartBtn; until ConfirmBtn 40";
    private const string WishTrees = "option OpenWishTrees; wait 4";
    /// <summary>
    /// Common setup of the scenes that click GachaEnter: it gives the tickets and settles the wish,
    /// so that their scripts can draw or shop at once.
    /// </summary>
    private const string Wish = "option GiveGachaTickets; click GachaEnter; click WishBtn0; click YesBtnObj";
    /// <summary>
    /// Clicks SelectBtn twice by the same name, once for each piece to choose, before the choice is
    /// received.
    /// </summary>
    private const string PickTwoPieces = "click SelectBtn; click SelectBtn; click receiveBtnObj; wait 2";
    /// <summary>
    /// One round of closing. Its clicks are all "try" steps, because which of these panels is open
    /// depends on what was drawn.
    /// </summary>
    private const string ClosePrizes = "try SkipOpeningBtn; try SkipObj; try m_cancelBt; try BgButton; wait 1";

    /// <summary>All bags before the first one for money.</summary>
    private static readonly string NineBags = string.Join("; ", Enumerable.Range(1, 9).Select(bag =>
        $"click Bag{bag}/CanGetBtnObj; wait 1; try YesBtnObj; wait 1; try Shade; try GetRewardBtn; wait 1"));

    /// <summary>
    /// One click on the draw button, then eight rounds of ClosePrizes, as several prize panels can
    /// follow each other. "chosen pieces" repeats the whole four times, which makes four clicks and
    /// 32 rounds.
    /// </summary>
    private static readonly string TenDraws = $"click SceneTenBtn; wait 2; {Repeat(8, ClosePrizes)}";

    /// <summary>
    /// Static initializers run in textual order, so NineBags and TenDraws must stay above this
    /// property. Below it they would still be null when Events and Draws read them, and an
    /// interpolated null becomes empty text: the setups would lose those steps without an error.
    /// </summary>
    public static IReadOnlyList<KillScene> All { get; } =
    [
        .. Levels(), .. Cities(), .. Store(), .. Claims(), .. Draws(), .. Events(), .. Boards(), .. Contests(), .. Pets(), .. Worlds(),
        .. Characters(),
    ];

    /// <summary>
    /// Single throws for an unknown name and also for a duplicate, so scene names must be unique.
    /// The comparison is exact, unlike the search in Matching, where "level" also finds "garden
    /// level".
    /// </summary>
    public static KillScene Named(string name) => All.Single(scene => scene.Name == name);

    /// <summary>The scenes whose names match a regular expression.</summary>
    public static List<KillScene> Matching(string pattern) => [.. All.Where(scene => Regex.IsMatch(scene.Name, pattern))];

    /// <summary>
    /// Puts the separator only between the copies, so the result can be embedded like a single
    /// step: Repeat(2, "a; wait 1") gives "a; wait 1; a; wait 1".
    /// </summary>
    private static string Repeat(int times, string script) => string.Join("; ", Enumerable.Repeat(script, times));

    /// <summary>
    /// The level goes in as its number, while TapCard writes its name. The screen goes in as text,
    /// so Open(PuzzleName.Showa, GameState.kitBattlePanel) waits with "until kitBattlePanel". The
    /// caller must name the screen which that level really opens, or the wait cannot end as meant.
    /// </summary>
    private static string Open(PuzzleName level, GameState screen) =>
        $"option LevelId {(int)level}; option StartLevel; until {screen}; wait 3";

    /// <summary>Goes by the search, since the city list remembers what was folded before the kill.</summary>
    private static string TapCard(string name, PuzzleName level) =>
        $"click mainPageBtn; click firstWorldBtn; click m_searchBt; type \"{name}\"; key Enter; click m_bg; wait 1; click {level}";

    /// <summary>
    /// Arrange step of "big kit". It leaves Showa as the one level of its kit that the method does
    /// not mark, so that the scene itself finishes it.
    /// </summary>
    private static void FinishModelsOfShowa()
    {
        // Read when the method runs, not when the catalogue is built: KillTrial.Prepare calls
        // Arrange after it has created the game.
        var player = PlayerDataManager.Instance;
        // Except removes Showa and any repeated ids. The query is lazy, so the kit's list is still
        // being read while the loop body sets states.
        foreach (var level in player.GetKitLevelList(Kit.Showa).Select(id => (PuzzleName)id).Except([PuzzleName.Showa]))
        {
            player.SetUnlockState(level, true);
            // Sets the state directly instead of playing the level, so no level has to be opened
            // in the preparation.
            player.SetFinishStatus(level, true);
        }
    }

    /// <summary>
    /// Most of these scenes use Level to enter a level before the script. Write "finish;" in a
    /// Script exactly so, since KillTrial removes that text when the level reopens already
    /// finished. WithoutBonus describes the level's reward without the video's extra, which is also
    /// accepted after a kill if the full change had not been shown. With IsFirstStart the
    /// executable gets an empty folder and its own opening script, so Level there serves only for
    /// playing again.
    /// </summary>
    private static KillScene[] Levels() =>
    [
        new("first start", New, $"finish; {Result}") { Level = NextLevel, IsFirstStart = true },
        new("level", FirstCity, $"finish; {Result}") { Level = NextLevel },
        new("level of two groups", FirstCity, $"finish; {Result}") { Level = Open(PuzzleName.KyotoGoldenPavilion, GameState.BattleUI) },
        new("big kit", Rich, "finish; wait 8")
        {
            Arrange = FinishModelsOfShowa, Level = Open(PuzzleName.Showa, GameState.kitBattlePanel),
        },
        new("auto-finish", Rich, $"click AutoFinishBtnObj; click YesBtnObj; wait 20; {Result}")
        {
            Setup = $"{NextLevel}; click receiveBtn; click FreeReceiveBtn", Level = NextLevel,
        },
        new("tip", FirstCity, "click tipBtn; wait 1") { Level = NextLevel },
        new("video for coins", FirstCity, $"finish; {RewardPage}; click AdCoinBtn; {Video}")
        {
            Level = NextLevel,
            WithoutBonus = $"finish; {Result}",
        },
        new("coin lottery", FirstCity, $"finish; {RewardPage}; click AdLotteryBtn; {Video}")
        {
            Arrange = () => PlayerDataManager.Instance.AddAdRewardCoinCount(3),
            Level = NextLevel,
            WithoutBonus = $"finish; {RewardPage}; click NextLevel; wait 3",
        },
        new("share", FirstCity, "click ShareButton; click YesBtnObj; wait 3")
        {
            Level = $"{TapCard("Red Barn", PuzzleName.RedBarn)}; until puzzleResultPanel; wait 1", IsRepeatable = true,
        },
    ];

    /// <summary>
    /// None of these sets Level, although two tap a level's card. After a kill that changed
    /// nothing, the whole script with its search is therefore played again, and no check for a
    /// finished level applies.
    /// </summary>
    private static KillScene[] Cities() =>
    [
        new("video for a level", FirstCity, $"{TapCard("Festival Float", PuzzleName.KyotoFestivalFloat)}; {Video}"),
        new("coins for a level", FirstCity, $"{TapCard("Castle Keep", PuzzleName.KyotoCastleKeep)}; click YesBtnObj; wait 2")
        {
            Setup = "option GiveCoins",
        },
        new("city", Rich, "open CityUnlockConfirmDialog; click unlockBtn; click YesButton; wait 3")
        {
            Setup = "option MeetNextCityConditions", IsRepeatable = true,
        },
        new("whole kit", FirstCity, $"{FestivalKit}; click YesBtnObj; wait 2")
        {
            Setup = "option GiveCoins",
        },
        new("plane ticket", Rich, "open TicketsRunOuDialog; click YesBtn; click YesBtnObj; wait 1") { IsRepeatable = true },
    ];

    /// <summary>
    /// Scenes marked IsRepeatable can be bought again. The others are tried once more after the
    /// restart and must then change nothing. Where a purchase only opens the way to a claim, as for
    /// "month card" and "top-up gift", it stands in Setup and the kill hits the claim alone. "new
    /// name" is set to Ada first, so the scene measures a second renaming, to Bea.
    /// </summary>
    private static KillScene[] Store() =>
    [
        new("purchase", FirstCity, $"click ShopEnter; click DiamondTab; click Diamonds2/BuyBtn; {Payment}") { IsRepeatable = true },
        new("exchange", Rich, $"{Helpers}; click Exchange1/BuyBtn; click YesBtnObj; wait 1") { IsRepeatable = true },
        new("photos", Rich, $"{Helpers}; click ShopItem1/BuyBtn; try YesBtnObj; wait 1") { IsRepeatable = true },
        new("kit for money", Rich, $"open ValueGiftPanel; click BuyBtn; {Payment}; wait 1"),
        new("limited offer", Rich, $"click KitBtn; click World_Interest; click \"Jordan\"; click purchaseBtnObj; {Payment}; wait 1"),
        new("gift pack", Rich, $"open SaleGiftAllPanel; click BuyBtn; {Payment}; wait 1") { IsRepeatable = true },
        new("remove ads", Rich, $"click ShopEnter; click RemoveAdItem/BuyBtn; {Payment}; wait 1") { IsRepeatable = true },
        new("month card", Rich, "click ShopEnter; click MonthCardItem/GetRewardBtn; wait 2")
        {
            Setup = $"click ShopEnter; click MonthCardItem/BuyBtn; click YesBtnObj; {Payment}",
        },
        new("fund", Rich, $"click ShopEnter; click Funds/BuyBtn; {Payment}; wait 1"),
        new("mystery shop", Rich,
            $"{Mystery}; drag 270,800 270,200; wait 1; click \"Exchange\"; click MarsColonyOxygenGarden; click YesBtnObj; wait 2")
        {
            Setup = $"{Mystery}; click BuyBtn; click YesBtnObj",
        },
        new("top-up gift", Rich, "open CumulateRechargePanel; click Tier1; wait 2")
        {
            Setup = $"click ShopEnter; click DiamondTab; drag 270,800 270,400; click Diamonds3/BuyBtn; {Payment}",
        },
        new("video for materials", Rich, "open StoreAdPanel; click AdButton; wait 7; click CloseBtn; wait 3") { IsRepeatable = true },
        new("ad ticket", Rich, "open AdPropsBuyPanel; click ExchangeBtn; wait 1") { IsRepeatable = true },
        new("coins for diamonds", Rich, "open BuyCoinDialog; click ExchangeBtn; wait 1") { IsRepeatable = true },
        new("new name", Rich, $"{Rename}; type Bea; click YesBtn; wait 2")
        {
            Setup = $"{Rename}; type Ada; click YesBtn; wait 2", IsRepeatable = true,
        },
    ];

    /// <summary>
    /// Except for "medal", these rewards can be claimed only once, so IsRepeatable stays unset and
    /// KillTrial tries the claim again after the restart. A missing button is accepted there, a
    /// second reward is not. "free props" has a Level, so for it that step only waits.
    /// </summary>
    private static KillScene[] Claims() =>
    [
        new("mail", FirstCity, "click MailEnter; click GetAllBtn; click AllRewards/ConfirmBtn; wait 1"),
        new("task", Rich, "click DailyTaskEnter; click Task101/receiveBtn; wait 1"),
        new("task chest", Rich, "click DailyTaskEnter; click CanReceiveObj; wait 1; click receiveBtn; wait 1"),
        new("city pin", FirstCity, "click AchievementBtn; click imgGift; wait 2; click getBtn; wait 2"),
        new("medal", Rich, "click AchievementBtn; click SystemTab; click \"Builder\"; click getBtn; wait 2") { IsRepeatable = true },
        new("weekly task", Rich, $"{Weekly}; {Claim}; wait 1") { Setup = "option ReportFiveTips" },
        new("weekly prize", Rich, $"{Weekly}; click exchangeButtonObj; wait 1")
        {
            Setup = $"option ReportTenModels; option ReportTenModels; option ReportFiveTips; {Weekly}; {Claim}; {Claim}; {Claim}",
        },
        new("redeem code", Rich, "click SettingBtn; open ExchangeCodePanel; click ExchangeCodeInput; type BRENVALE; click YesBtn; wait 1"),
        new("invitation", FirstCity, $"{Invitation}; click receiveBtnObj; wait 1")
        {
            Setup = $"option UnlockInvitations; {Invitation}; click codeInputField; type BRENVALE; click bindBtn; click YesBtnObj",
        },
        new("collection tokens", Rich, Tokens) { Setup = "option UnlockCollection" },
        new("collection prize", Rich, $"{Collection}; click ReceiveAllBtn; wait 2")
        {
            Setup = $"option UnlockCollection; {Tokens}",
        },
        new("flowers", Rich, $"{Garden}; click MainBtn; click PickBtn; wait 1") { Setup = $"{Garden}; click MainBtn; wait 9" },
        new("garden skip", Rich, $"{Garden}; try \"Start growing\"; wait 1; click SkipBtn; click YesBtnObj; wait 1")
        {
            Setup = $"{PickFlowers}; click SkipBtn; click YesBtnObj; wait 1",
        },
        new("garden level", Rich, $"{Garden}; click LevelsBtn; click LevelUpBtn; wait 1")
        {
            Setup = PickFlowers,
        },
        new("calendar door", Rich, "click MoreBtn; wait 1; click AnniversarySignEnter; click RewardBtn; wait 1")
        {
            Setup = "option DaysAhead 28; wait 2",
        },
        new("welcome gift", Rich, "open SignDialog; click RewardBtn; wait 1"),
        new("parade prize", Rich, "option ShowParadeTrack; wait 1; click Point2/ReceiveBtn; wait 1")
        {
            Setup = "option FightForParade; wait 1",
        },
        new("free props", Rich, "click receiveBtn; click FreeReceiveBtn; wait 1") { Level = NextLevel },
    ];

    /// <summary>
    /// Tickets and the wish come from Setup, so the measured change is the draw itself. For the
    /// lottery the free first card is turned over in Setup too, which makes Slot2 the first one
    /// that costs something.
    /// </summary>
    private static KillScene[] Draws() =>
    [
        new("welcome tickets", Rich, DailyWelcome),
        new("daily gacha", Rich, $"{DailyGacha}; click SceneTenBtn; click YesBtn; wait 6")
        {
            Setup = $"option AddDailyGachaTickets; {DailyWelcome}", IsRepeatable = true,
        },
        new("free draw", Rich, $"{DailyGacha}; click HardcoreButton; wait 3") { Setup = DailyWelcome },
        new("timed pick", Rich, $"{DailyGacha}; click TimeUpBtn; try Pick1/PickBtn; try OpenBtn; wait 4")
        {
            Setup = $"{DailyWelcome}; click TimeUpBtn",
        },
        new("timed gacha", Rich, $"{DailyGacha}; click TimeUpBtn; click DailyTimeGachaPanel/SceneTenBtn; click YesBtn; wait 6")
        {
            Setup = $"option AddDailyGachaTickets; {DailyWelcome}; click TimeUpBtn; {TimedPick}", IsRepeatable = true,
        },
        new("gacha", Rich, "click GachaEnter; click SceneTenBtn; wait 6") { Setup = Wish, IsRepeatable = true },
        new("gacha gift", Rich, "click GachaEnter; click GiftBtn; click Gift1; wait 2") { Setup = $"{Wish}; {TenDraws}" },
        new("chosen pieces", Rich, $"click GachaEnter; click GiftBtn; click Gift4; {PickTwoPieces}")
        {
            Setup = $"{Wish}; {Repeat(4, TenDraws)}",
        },
        new("gacha shop", Rich, "click GachaEnter; click ShopBtn; click BuyBtn@2; click YesBtnObj; wait 1")
        {
            Setup = Wish, IsRepeatable = true,
        },
        new("draw ticket", Rich, $"{DailyGacha}; click AddBtn; click ExchangeBtn; wait 1") { Setup = DailyWelcome, IsRepeatable = true },
        new("lottery", Rich, "option OpenLottery; wait 2; click Slot2/Card/Body/BackImage; click YesBtn; wait 3")
        {
            // The first card is free.
            Setup = "option OpenLottery; wait 2; click SelectCharBtn; click ShuffleBtnObj; wait 5; "
                + "click Slot1/Card/Body/BackImage; wait 3; try m_cancelBt; wait 1",
        },
    ];

    /// <summary>
    /// Many of these need a running event, so their setups move the days ahead or give the goods to
    /// spend. The paid gift bag needs the nine before it: NineBags opens Bag1 to Bag9 and the
    /// script then takes Bag10. "album key" sets IsRefilledDaily, which keeps KillTrial from
    /// starting the game with an earlier date, where the refill would look like a change.
    /// </summary>
    private static KillScene[] Events() =>
    [
        new("lucky wheel", Rich, "option OpenLuckyWheel; wait 1; click BuyAllBtn; click YesBtnObj; wait 4; click Shade; wait 1")
        {
            // Skips KillTrial.TryOnceMore, which demands that a second run leaves the holdings as
            // they were. Here a second run would pay and win again.
            IsRepeatable = true,
        },
        new("ride to the top", Rich, $"{Ride}; click DirectBt; click FortuneDirectPanel/button; {LeaveTop}") { IsRepeatable = true },
        new("pass rewards", Rich, $"{Pass}; click ReceiveAllBtn; wait 1") { Setup = $"{Pass}; option EarnPassHearts; wait 1" },
        new("pass hearts", Rich, $"{Pass}; click TaskBtn; click GoBtn; click PetHomeBattleBuyTokenPanel/BuyBtn; wait 1")
        {
            IsRepeatable = true,
        },
        new("daily festival gift", Rich, $"{Festival}; click GetBtn; wait 1"),
        new("gift bag for coins", Rich, $"{Festival}; click Bag2/CanGetBtnObj; wait 1")
        {
            Setup = $"{Festival}; click Bag1/CanGetBtnObj; wait 1; click Shade",
        },
        new("gift bag for money", Rich, $"{Festival}; click Bag10/CanGetBtnObj; wait 1; {PaymentOnce}; wait 2")
        {
            Setup = $"{Festival}; {NineBags}",
        },
        new("diamond card", Rich, $"{Festival}; drag 270,800 270,640; click DiamondCard4/BuyBtn; {Payment}; wait 1"),
        new("expeditions", Rich, "open MysteryPanel; wait 1; click SendAllBtn; wait 3") { Setup = "open MysteryPanel; wait 1" },
        new("miles", Rich, $"{Diary}; {BuyMiles}") { IsRepeatable = true },
        new("diary task", Rich, $"{Diary}; click receiveButton; wait 2") { Setup = "option ReportFiveTips; wait 1" },
        new("diary model", Rich, $"{Diary}; click Step0/Tile; wait 2") { Setup = $"{Diary}; {Repeat(5, BuyMiles)}" },
        new("arena battle", Rich, $"{ArenaBattle}; click ConfirmBtn; wait 2") { Setup = ArenaName, IsRepeatable = true },
        new("arena ticket", Rich, $"{Arena}; click buyCountBtn; click YesBtnObj; wait 2")
        {
            Setup = $"{ArenaName}; {ArenaBattle}",
            IsRepeatable = true,
        },
        new("hunt cell", Rich, $"{Hunt}; click Cell_2; wait 2") { Setup = HuntRound, IsRepeatable = true },
        new("hunt energy", Rich, $"{Hunt}; click AddBtn; click BuyBtn; wait 2") { Setup = HuntRound, IsRepeatable = true },
        new("hunt pack", Rich, $"{Hunt}; click ComeOnGiftBtn; click BuyBtn; {Payment}; wait 2") { Setup = HuntRound, IsRepeatable = true },
        new("jigsaw", Rich, $"{Jigsaw}; click SkipButton; click YesBtnObj; wait 3"),
        new("album gift", Rich, $"{Album}; click Gift; wait 2") { Setup = "option SolveAlbumPage" },
        new("album key", Rich, "open LostPiecesBuyKeyPanel; click BuyBtn; wait 2")
        {
            Setup = $"option SolveAlbumPage; {Album}; click Gift; wait 1; click LostPiecesGiftPanel/CloseBtn; "
                + "click ActivityChallengeBtn; wait 2",
            IsRefilledDaily = true,
        },
        new("puzzle ticket", Rich, $"{Puzzles}; try Start; wait 3") { Setup = PuzzleRound },
        new("puzzle model", Rich, $"{Puzzles}; click ExchangeBtn; wait 2; click MayanPyramidTemple; click YesBtnObj; wait 2")
        {
            Setup = $"{PuzzleRound}; option GetPuzzlePieces",
        },
        new("old puzzle pieces", Rich, $"{Puzzles}; click receiveBtn; wait 2") { Setup = $"{PuzzleRound}; option GetOldPuzzlePieces" },
        new("workshop model", Rich, $"{Workshop}; click UnlockBtn; wait 2")
        {
            Setup = $"{WorkshopRound}; {Workshop}; option GetFragments; wait 2",
        },
        new("tower key", Rich, "open ClimbTowerDiversifiedExChangeKeyDialog; click BuyBtn; click YesBtnObj; wait 1")
        {
            Setup = StartTower, IsRepeatable = true,
        },
        new("event keys", Veteran, "open TroyExChangeKeyDialog; click BuyBtn; click YesBtnObj; wait 1")
        {
            Setup = "open TroyChallengePanel; wait 1; option RemoveKeys",
            IsRepeatable = true,
        },
        new("coin card", Rich, $"{ClimbTower}; click Card2; wait 2")
        {
            Setup = $"{StartTower}; {TurnByTicket} Card1; wait 4; option WinStair; wait 1",
        },
        new("model card", Rich, $"{ClimbTower}; click Card3; wait 2")
        {
            Setup = $"{StartTower}; {TurnByTicket} Card1; wait 4; {TurnByTicket} Card2; wait 4; option WinStair; wait 1",
        },
        new("floor ticket", Rich, "open TowerBuyTicketPanel; click BuyBtn; wait 1") { Setup = FreeTickets, IsRepeatable = true },
        new("token step", Rich, "open TowerTokenExchange; click ReceiveButton; wait 1")
        {
            Setup = $"{FreeTickets}; option Goods Tower_Token; option Amount 50; option GainGoods; wait 1",
        },
        new("left floor reward", Rich, "open TowerLostRewardPanel; click GetBtn; wait 1")
        {
            Setup = $"{FreeTickets}; {WinFloor}; click BackBtn; until TowerSelectPanel",
        },
        new("combo model", Rich, $"{Combos}; click ExchangeBtn; wait 2")
        {
            Setup = $"{CombosRound}; {Combos}; option FinishRunsWithAllItems; wait 2",
        },
        new("board roll", Rich, $"{Board}; click ChallengeBtn; wait 5") { Setup = "option DaysAhead 30; wait 2", IsRepeatable = true },
        new("brush", Rich, $"{Graffiti}; click DrawMorePensBtn; click GraffitiChamberBuyBushPanel/button; wait 1")
        {
            Setup = "option DaysAhead 2; wait 2",
            IsRepeatable = true,
        },
        new("last star", Rich, $"finish; until ChallengeStarResultVictoryPanel; wait 2; {TakeStarModel}")
        {
            Setup = $"{Stars}; {Repeat(3, "option WinStar; wait 1")}",
            Level = $"{Stars}; try YesBtnObj; try StartBtn; until BattleUI; wait 4",
        },
        new("championship kit", Rich, $"{Games}; click ExchangeBtn; wait 2; click ChampionshipsExchangePanel/ExchangeBtn; wait 2")
        {
            Setup = "option GiveChampionshipMaterials", IsRepeatable = true,
        },
        new("championship pack", Rich, $"{Games}; click PackBtn; click BuyBtn; {Payment}; wait 3"),
        new("wish trees", Rich, $"{WishTrees}; click ShareThreeTreeButton; click YesBtnObj; wait 3")
        {
            Setup = "option DaysAhead 20; wait 2; option BuildWishTrees",
        },
        new("star card", Rich, $"{Stars}; click CardBtn; wait 3"),
        new("star pack", Rich, $"{Stars}; click BagBtn; click BuyBtn; {Payment}; wait 2") { IsRepeatable = true },
        new("house model", FirstCity, $"{House}; click \"Plan: Old Well\"; click ConfirmBtnObj; wait 2")
        {
            Setup = $"option AddHomeTokens; {House}",
        },
        new("island furniture", Rich, $"{Island}; click DrawTab; click \"Plan: Acorn Cottage\"; click ConfirmBtnObj; wait 2")
        {
            Setup = $"option AddHomeTokens; {Island}",
        },
    ];

    /// <summary>
    /// CharacterId is an option that the following step relies on, so it comes first. "character
    /// unlock" sets it in both Setup and Script, because the script runs in a separate process.
    /// "knowledge" raises level and stars in its setup before its own tab is used, and "star road"
    /// closes what the first visit to its tab shows.
    /// </summary>
    private static KillScene[] Characters() =>
    [
        new("first character", FirstCity, "option GuideGift; wait 1; click ConfirmBtn; wait 6"),
        new("character unlock", Rich, "option CharacterId 3; option Unlock; wait 6")
        {
            Setup = "option CharacterId 3; option GivePieces", IsRepeatable = true,
        },
        new("character level", Rich, $"{Character}; click BtnLevelUp; click UpBtn; wait 2") { IsRepeatable = true },
        new("character star", Rich, $"{Character}; click StarLevelUpTab; click BtnSubStarObj; click UpBtn; wait 2") { IsRepeatable = true },
        new("knowledge", Rich, $"{Character}; click KnowledgeTab; wait 1; click KnowledgePanelObj/BtnLevelUp; wait 2")
        {
            Setup = $"option GiveMaterials; option GivePieces; {Character}; click BtnLevelUp; {HighestStep}; "
                + $"click StarLevelUpTab; click BtnSubStarObj; {HighestStep}",
            IsRepeatable = true,
        },
        new("star road", Rich, $"{Character}; click StarRoadTab; wait 1; click StarRoadBtn; wait 2")
        {
            Setup = $"option GiveMaterials; option UnlockKit; {Character}; click StarRoadTab; wait 2; click Shade", IsRepeatable = true,
        },
        new("story coins", Rich, $"{Character}; click ArchivesBtn; click package; click YesBtnObj; wait 1"),
        new("universal piece", Rich, "open CharactorUnivPieceExchangeDialog; click FirstRow/exchangeBtn; wait 1")
        {
            Setup = "option CharacterId 2; option GiveUniversalPiece",
        },
    ];
}
