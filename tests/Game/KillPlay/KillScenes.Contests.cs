/*
 * Lists kill scenes for the arena, the championships and the star challenge. The slow part, such
 * as playing a scored game or letting a week be counted, belongs to Setup, which leaves the Script
 * little more than the claim or purchase itself.
 */
using static Brenvale.Game.Framework.PlayerStage;

namespace Brenvale.Game.Tests.KillPlay;

/// <summary>The arena, the championships and the star challenge.</summary>
internal static partial class KillScenes
{
    /// <summary>
    /// The panels that may greet the player are closed with try, as they need not all appear. The
    /// "arena week" scene clicks the first of them instead, because that panel is what it tests.
    /// </summary>
    private const string ArenaByHand = "click ExploreBtn; click Arena; wait 2; try ArenaTierLastWeekResultPanel/button; wait 1; "
        + "try ArenaTierInitThisWeekPanel/button; wait 1; try ClickBg; wait 1; try CommonDialog/YesBtnObj";
    private const string ArenaShop = $"{ArenaByHand}; click arenaStoreBtn; wait 1; try ArenaDownExchangePanel/button";
    private const string CountedWeek = $"{ArenaName}; open ArenaRankLastSeasonListPanel; wait 1";

    /// <summary>
    /// Both championship scenes use this as Setup, so the result already stands when the process
    /// starts.
    /// </summary>
    private const string ScoredGame = $"{Games}; click Model; click OkBtn; until BattleUI; wait 3; finish; "
        + "until ChampionshipsResultPanel; wait 3; click BackBtn; wait 2";

    private static KillScene[] Contests() =>
    [
        new("arena shop", Rich, $"{ArenaShop}; click BuyBtn@4; click ArenaStoreBuyConfirmDialogPanel/BuyBtn; wait 2")
        {
            // Goods and Amount are set before GainGoods acts on them, and the 500 tokens come
            // before the shop is opened.
            Setup = $"{ArenaName}; option Goods BattleAreaToken; option Amount 500; option GainGoods; wait 1; {ArenaShop}",
            IsRepeatable = true,
        },
        new("arena week", Rich, "click ExploreBtn; click Arena; click ArenaTierLastWeekResultPanel/button; wait 2") { Setup = CountedWeek },
        new("arena like", Rich, $"{ArenaByHand}; click rankListBtn; click LastWeekBtn; click Like1; wait 2")
        {
            Setup = $"{CountedWeek}; click ArenaRankLastSeasonListPanel/BackBtn; {ArenaByHand}", IsRepeatable = true,
        },
        new("star task", Rich, "open ChallengeStarTaskPanel; click ClaimBtn; wait 1")
        {
            Setup = "option ReportTenModels; wait 1", Page = Stars,
        },
        new("championship place", Rich, "option OpenChampionships; wait 2; click ReceiveBtn; wait 2")
        {
            Setup = $"{ScoredGame}; try Shade; option DaysAhead 3; wait 2",
        },
        new("championship tokens", Rich, $"{Games}; click TokenBtn; click ReceiveBtn; wait 2")
        {
            Setup = ScoredGame,
        },
    ];
}
