/*
 * Adds two things to the login state: the campaign words from the Ads rules, as a string setting,
 * and the rows of the IaaConfig table, copied field by field. Map only registers SendRules, which
 * each login then runs on the state being filled.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Tells the game at every login by which rules it shows ads.</summary>
internal sealed class AdMessages : IMessages
{
    private const int CampaignsSetting = 1;

    public void Map(MessageRoutes routes) => routes.AtLogin(SendRules);

    private static void SendRules(Player player, GoodsSynSendInitSubData sent, GoodsSynInitSubData state)
    {
        state.strConfigList.Add(new CommonStrConfigConfig { id = CampaignsSetting, value = player.Rules.On<AdRules>("Ads").Campaigns });
        // Replaces the whole list, whereas the setting above is added to what is there.
        state.laaConfigList = player.Tables.Rows<IaaConfig_IaaConfig>().ConvertAll(row => new IaaConfigConfig
        {
            id = row.Id,
            isOpen = row.IsOpen,
            conditionType = row.ConditionType,
            conditionVal = row.ConditionVal,
            effectiveTime = row.EffectiveTime,
            payContent = row.PayContent,
            getContent = row.GetContent,
        });
    }
}
