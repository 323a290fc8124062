/*
 * Plays workshop rounds as long as a ticket is granted, hands in the fragments of each, and
 * finally tries to exchange them for models. PlayRound works on the game's own card module and
 * returns what the server is then told.
 */
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Game.Tests.Economy;

/// <summary>Plays the rounds that are free or cost a video, and trades the fragments.</summary>
internal sealed class Workshop : IHabit
{
    /// <summary>
    /// Tried in this order, once a day each, so the first has the first claim on the fragments.
    /// </summary>
    private static readonly int[] models = [926, 927, 925];

    public void Practise(EconomyGame game)
    {
        game.Note("workshop");
        if (!WorkShopManager.Instance.IsActivated()) return;

        // A video is watched only when the free ticket is refused; when both are, the day's rounds
        // are over.
        while (game.Tell(WORKSHOP_CONSUME_TICKETS, new ConsumeTicketsReq(WorkShopResData.Id, WorkShopTicketType.Free))
            || game.TellForVideo(WORKSHOP_CONSUME_TICKETS, new ConsumeTicketsReq(WorkShopResData.Id, WorkShopTicketType.Video)))
        {
            game.Tell(WORKSHOP_RECEIVE_MATERIALS, new ReceiveMaterialsReq(WorkShopResData.Id, 0, PlayRound()));
        }

        foreach (var model in models)
        {
            game.Tell(WORKSHOP_EXCHANGE_MODEL,
                new WorkShopExchangeModelReqData(WorkShopResData.Id, model, WorkShopExchangeModelReqData.WithFlowersForCoins, 0));
        }
    }

    /// <summary>Makes all pairs of a round, and answers the fragments among them.</summary>
    private static List<CBagItem> PlayRound()
    {
        const int fragment = 1;
        var (game, kinds) = (CouplecardGameDataModule.Instance, LocalModelManager.Instance.Couplecard_Assets);
        // The pairs can only be made once the cards are dealt, and the fragments are read from the
        // pairs made.
        game.Deal(WorkShopManager.Instance.GetNextGroup(), isGuide: false, Engine.App.Current.Rng);
        game.AddAllCouple();
        WorkShopManager.Instance.CountRound();
        // Kinds with another exchange type are left out, so the list may be empty; it is sent all
        // the same.
        return [.. game.CurrentCoupleDatas.Keys.Where(kind => kinds.GetBeanById(kind)!.ExchangeType == fragment)
            .Select(kind => new CBagItem { itemId = kinds.GetBeanById(kind)!.ExchangeID, itemNum = game.GetRateScoreByID(kind) })];
    }
}
