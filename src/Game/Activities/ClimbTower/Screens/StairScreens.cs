using System.Collections.Frozen;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;
using static Brenvale.Game.Ui.GameState;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>
/// The screens of a stair event or climb tower, and how they differ from those of the others. The screens of its levels are in
/// <see cref="StairPlay"/>.
/// </summary>
internal sealed record StairScreens
{
    private static readonly FrozenDictionary<PuzzleLevelEnterType, StairScreens> All = new Dictionary<PuzzleLevelEnterType, StairScreens>
    {
        [PuzzleLevelEnterType.UPSTAIR] = new()
        {
            Board = ActivityChallengePanel,
            Poster = ChristmasPublicityPanel,
            Props = BuyTimePropsPanel,
            TimePack = DiamondExchange.SmallTime,
            KeyFlight = CommonAnimationType.Key,
            KeyName = TextId.SledgeTickets,
            KeyScene = 12,
            Goal = TextId.ChristmasGoal,
            GiveUpQuestion = TextId.GiveChristmasStairUp,
            Ad = InterstitialScene.Success,
            ReportNumber = 1,
        },
        [PuzzleLevelEnterType.FLOURISHCHANGAN] = new()
        {
            Board = FlourishChangAnChallengePanel,
            Poster = FlourishChangAnPublicityPanel,
            Keys = FlourishChangAnExChangeKeyDialog,
            KeyFlight = CommonAnimationType.Key,
            KeyScene = 13,
            Goal = TextId.ChangAnGoal,
            GiveUpQuestion = TextId.GiveChangAnStairUp,
            Ad = InterstitialScene.SuccessChangAn,
            OpeningKey = "playFlourshChangAnKey",
            ReportNumber = 2,
        },
        [PuzzleLevelEnterType.TROY] = new()
        {
            Board = TroyChallengePanel,
            Poster = TroyPublicityPanel,
            Help = TroyHelpPanel,
            Props = TroyBuyTimePropsPanel,
            Keys = TroyExChangeKeyDialog,
            HasLargePack = true,
            KeyFlight = CommonAnimationType.Apple,
            KeyName = TextId.GoldenApples,
            KeyScene = 15,
            Rules = ClimbTowerTexts.TroyRules,
            Goal = TextId.TroyGoal,
            GiveUpQuestion = TextId.GiveTroyStairUp,
            Ad = InterstitialScene.SuccessTroy,
            ReportNumber = 4,
        },
        [PuzzleLevelEnterType.FASTFURIOUS] = new()
        {
            Board = FastFuriousChallengePanel,
            Poster = FastFuriousPublicityPanel,
            Help = FastFuriousHelpPanel,
            Props = FastFuriousBuyTimePropsPanel,
            HasLargePack = true,
            KeyFlight = CommonAnimationType.Leaves,
            KeyName = TextId.Leaves,
            KeyReport = "event_buy_leaves",
            KeyScene = 19,
            Rules = ClimbTowerTexts.DinosaurRules,
            Goal = TextId.DinosaurGoal,
            GiveUpQuestion = TextId.GiveDinosaurStairUp,
            Ad = InterstitialScene.SuccessFastFurious,
            OpeningKey = "playFastFuriousKey",
        },
        [PuzzleLevelEnterType.ClimbTowerFragment] = new()
        {
            Board = ClimbTowerFramentChallengePanel,
            Poster = ClimbTowerFramentPublicityPanel,
            Help = ClimbTowerFramentHelpPanel,
            Props = ClimbTowerFramentBuyTimePropsPanel,
            Diamonds = ClimbTowerFramentBuyDiamondPanel,
            Kit = ClimbTowerFramentBuyGiftPanel,
            Tickets = ClimbTowerFramentCardVolumePanel,
            Prize = ClimbTowerFramentRewardPanel,
            ReviveScene = ThinkingCoinsConsumeScene.Coins_ClimberReliverScene,
            KeyFlight = CommonAnimationType.ClimbTowerFragmentTicket,
            KeyReport = "event_tower_tickets_{0}",
            Rules = ClimbTowerTexts.TowerRules,
        },
        [PuzzleLevelEnterType.ClimbTowerDiversified] = new()
        {
            Board = ClimbTowerDiversifiedChallengePanel,
            Poster = ClimbTowerDiversifiedPublicityPanel,
            Help = ClimbTowerDiversifiedHelpPanel,
            Props = ClimbTowerDiversifiedBuyTimePropsPanel,
            Diamonds = ClimbTowerDiversifiedBuyDiamondPanel,
            Kit = ClimbTowerDiversifiedBuyGiftPanel,
            Tickets = ClimbTowerDiversifiedCardVolumePanel,
            Prize = ClimbTowerDiversifiedRewardPanel,
            KeyFlight = CommonAnimationType.ClimbTowerDiversifiedWorldTicket,
            KeyReport = "event_tower_tickets_{0}",
            Rules = ClimbTowerTexts.TowerRules,
        },
        [PuzzleLevelEnterType.ClimbTowerAroundWorld] = new()
        {
            Board = ClimbTowerAroundWorldChallengePanel,
            Poster = ClimbTowerAroundWorldPublicityPanel,
            Help = ClimbTowerAroundWorldHelpPanel,
            Props = ClimbTowerAroundWorldBuyTimePropsPanel,
            Diamonds = ClimbTowerAroundWorldBuyDiamondPanel,
            Kit = ClimbTowerAroundWorldBuyGiftPanel,
            Tickets = ClimbTowerAroundWorldCardVolumePanel,
            Prize = ClimbTowerAroundWorldRewardPanel,
            ReviveScene = ThinkingCoinsConsumeScene.Coins_ClimberTicketScene,
            KeyFlight = CommonAnimationType.ClimbTowerAroundWorldTicket,
            KeyReport = "event_{1}_tickets_{0}",
            Rules = ClimbTowerTexts.TourRules,
            Ad = InterstitialScene.ClimbTowerAroundWorld,
            OpeningKey = "playClimbTowerAroundWorldKey",
            Music = "bg20",
        },
    }.ToFrozenDictionary();

    public required GameState Board { get; init; }

    public required GameState Poster { get; init; }

    /// <summary>None where the board says it all.</summary>
    public GameState Help { get; init; }

    /// <summary>Sells tips and extra time on the board, or the diamonds for <see cref="TimePack"/>.</summary>
    public GameState Props { get; init; }

    /// <summary>Sold in a level whose time is over; null where a pack for money is.</summary>
    public DiamondPack? TimePack { get; init; }

    /// <summary>Who has bought ad removal or the gift package before is offered a larger pack of props.</summary>
    public bool HasLargePack { get; init; }

    /// <summary>Leads a player who lacks keys to city levels, or sells them; none where the board sells them itself.</summary>
    public GameState Keys { get; init; }

    /// <summary>Sells diamonds to a player who lacks them for a key; none where the store does.</summary>
    public GameState Diamonds { get; init; }

    /// <summary>Sells the whole kit.</summary>
    public GameState Kit { get; init; }

    /// <summary>Sells tickets.</summary>
    public GameState Tickets { get; init; }

    /// <summary>Shows a level that two cards have won.</summary>
    public GameState Prize { get; init; }

    /// <summary>What the coins for more time are reported under.</summary>
    public ThinkingCoinsConsumeScene ReviveScene { get; init; } = ThinkingCoinsConsumeScene.Coins_DelayScene;

    /// <summary>What flies into the counter of keys.</summary>
    public required CommonAnimationType KeyFlight { get; init; }

    /// <summary>The text that names its keys in a sentence.</summary>
    public int KeyName { get; init; } = TextId.TowerKeys;

    /// <summary>The event that reports bought keys, with their price and the kit's name; empty for none.</summary>
    public string KeyReport { get; init; } = "";

    /// <summary>Where bought keys come from in the reports of currencies; 0 for none.</summary>
    public int KeyScene { get; init; }

    /// <summary>The text on the board that says what the top brings. It gets the kit's name.</summary>
    public int Goal { get; init; }

    /// <summary>The lines of its rules, given its kit's name.</summary>
    public Func<string, string[]> Rules { get; init; } = _ => [];

    /// <summary>The text that asks whether to leave a stair. It gets the number of built models and the keys for a level.</summary>
    public int GiveUpQuestion { get; init; } = TextId.GiveStairUp;

    /// <summary>The ad that may follow a won level.</summary>
    public InterstitialScene Ad { get; init; } = InterstitialScene.ClimbTower_InterstitialScene;

    /// <summary>The music of its board; empty where the music goes on.</summary>
    public string Music { get; init; } = "";

    /// <summary>Remembers that the poster's opening was played; empty for a poster without one.</summary>
    public string OpeningKey { get; init; } = "";

    /// <summary>The activity's number in reports.</summary>
    public int ReportNumber { get; init; } = 6;

    public static StairScreens Of(PuzzleLevelEnterType route) => All[route];
}
