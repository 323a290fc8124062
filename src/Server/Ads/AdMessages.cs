using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Tells the game at every login by which rules it shows ads.</summary>
internal sealed class AdMessages : IMessages
{
    private const int CampaignsSetting = 1;

    public void Map(MessageRoutes routes) => routes.AtLogin(SendRules);

    private static void SendRules(Player player, GoodsSynSendInitSubData sent, GoodsSynInitSubData state)
    {
        var rules = player.Rules.On<AdRules>("Ads");
        var offer = player.Rules.On<CharacterRules>("Characters").Offer;
        var promotion = AdRules.Rule(offer.Id, "1", "8", hours: 24, gift: $"{offer.Character}", price: $"{Goods.Coin}_{offer.Price}");

        // Of two rules with one id the game takes the later, so the file can replace the promotion's as well.
        state.laaConfigList = [promotion, .. rules.Rules];
        state.strConfigList.Add(new CommonStrConfigConfig { id = CampaignsSetting, value = rules.Campaigns });
    }
}
