/*
 * Drives the event as a state machine: every turn of the loop asks for the state afresh and
 * Advance answers it with one move. A finished collection is exchanged, a lacking one is paid for
 * or given up, and otherwise a free run is played while tickets and levels remain. The loop ends
 * when no state comes back or the move returns false.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Plays the free runs, and pays coins or a few diamonds for what a model still lacks.</summary>
internal sealed class Combos : IHabit
{
    /// <summary>
    /// MostDiamonds applies only when exactly one kind of item is missing: a price of 60 is paid,
    /// while 61, or two missing kinds, leads to GiveUp.
    /// </summary>
    private const int Challenge = 25, PiecesOfARun = 60, MostDiamonds = 60, ForDiamonds = 1, ForCoins = 2;
    private static readonly CombosPopReqData request = new(Challenge);

    public void Practise(EconomyGame game)
    {
        game.Note("combos");
        while (game.Ask<CombosPopGlobalData>(COMBOSPOP_GLOBAL_CONFIG, request) is { } state && Advance(game, state))
        {
        }

        game.Tell(COMBOSPOP_EXCHANGECOIN_CONFIG, request);
    }

    /// <summary>False when nothing is left to do today.</summary>
    private static bool Advance(EconomyGame game, CombosPopGlobalData state) => state.levelExchangeStatus switch
    {
        CombosExchangeStatus.Ready => game.Tell(COMBOSPOP_EXCHANGELEVEL_CONFIG, request),
        CombosExchangeStatus.LacksStars => BuyMissing(game, ForCoins) || GiveUp(game),
        CombosExchangeStatus.LacksItems =>
            (state.moneyBuyPropsList is [{ rewardNum: <= MostDiamonds }] && BuyMissing(game, ForDiamonds)) || GiveUp(game),
        _ => state.freeTicketTimes > 0 && state.unlockLevelId.Count < state.maxLevelNo && Run(game),
    };

    private static bool Run(EconomyGame game)
    {
        game.Tell(COMBOSPOP_CHALLENGES_CONFIG, request);
        // The ticket decides whether the run counts; without it no results are sent, and false
        // ends the day.
        if (!game.Tell(COMBOSPOP_CHANGETICKET_CONFIG, request)) return false;

        // Integer division sets the counts: 60 / 6 gives 10, 60 / 4 gives 15 and 60 / 8 gives 7.
        game.Tell(COMBOSPOP_RESULTSSYNC_CONFIG, new CombosPopResultsReqData
        {
            activityId = Challenge,
            excellentNum = PiecesOfARun / 6,
            superNum = PiecesOfARun / 6,
            greatNum = PiecesOfARun / 6,
            goodNum = PiecesOfARun / 4,
            stirUpSuperNum = PiecesOfARun / 8,
            stirUpGoodNum = PiecesOfARun / 8,
        });
        // This answer becomes Advance's, so a refused bag also stops the loop.
        return game.Tell(COMBOSPOP_GETGIFTBAG_CONFIG, new CombosPopGetGiftBagReqData(Challenge, CombosGiftType.None));
    }

    private static bool BuyMissing(EconomyGame game, int currency) =>
        game.Tell(COMBOSPOP_BUYPOPITEMS_CONFIG, new CombosPopBuyPopsReqData(Challenge, currency, []));

    private static bool GiveUp(EconomyGame game) => game.Tell(COMBOSPOP_GIVEUP_CONFIG, request);
}
