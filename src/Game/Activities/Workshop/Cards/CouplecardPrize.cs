using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>Books what the pairs of a round have won as soon as it ends, before any screen shows it.</summary>
internal static class CouplecardPrize
{
    private const int Fragment = 1;
    private const int GuideDifficulty = 4;

    private static CouplecardGameDataModule Data => CouplecardGameDataModule.Instance;

    /// <summary>Gives the goods at once, and reports the fragments.</summary>
    public static void Book(CouplecardResult result)
    {
        if (Data.CoupleCount == 0) return;
        Report(state: result == CouplecardResult.Failure ? 1 : 2);
        const int scene = (int)ThinkingCoinsProductScene.Coins_WorkShopCoinScene;
        var kinds = LocalModelManager.Instance.Couplecard_Assets;
        var materials = new List<CBagItem>();
        foreach (var kind in Data.CurrentCoupleDatas.Keys)
        {
            var (card, count) = (kinds.GetBeanById(kind)!, Data.GetRateScoreByID(kind));
            if (card.ExchangeType == Fragment) materials.Add(new CBagItem { itemId = card.ExchangeID, itemNum = count });
            else PlayerDataManager.Instance.AddGoods((GoodsType)card.ExchangeID, count, scene: scene);
        }

        WorkShopManager.Instance.RequestReceiveMaterials(Data.IsVip, materials);
    }

    /// <param name="state">2 when nothing was missing.</param>
    private static void Report(int state)
    {
        WorkShopManager.Instance.SendAfData($"success_{state}");
        var difficulty = Data.IsFirstRound ? GuideDifficulty : Data.DifficultyData.Id;
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_workshop_success, difficulty, state, 1, (int)Data.ModeType);
    }
}
