/*
 * Builds one welfare model for the fortune tower and one for the workshop from the configuration
 * tables, and hands them out by activity type. Init has to run before GetModel can find anything.
 * The received marks are loaded later, by the models themselves or through ResetDataFromServer.
 */
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Keeps the welfare of the fortune tower and of the workshop.</summary>
public sealed class WelfareManager : Singleton<WelfareManager>
{
    private readonly Dictionary<OverallActivityType, WelfareActivityModel> models = [];

    public void Init()
    {
        // A second run would otherwise build new models and drop the ones that open panels and
        // items still refer to.
        if (models.Count > 0) return;

        var tables = LocalModelManager.Instance;
        // The activity's manager goes into the model as its IWelfare, the source of participation
        // counts, storage key and end.
        var fortune = models[OverallActivityType.Fortune] = new(OverallActivityType.Fortune, FortuneManager.Instance);
        foreach (var row in tables.WelfareConfig_WelfareFortuneParticipate.GetAllBeans())
            fortune.AddParticipation(row.Id, row.LanId, row.Reward, row.Param);
        foreach (var row in tables.WelfareConfig_WelfareFortunePuzzle.GetAllBeans())
            fortune.AddPuzzle(row.Id, row.LanId, row.Reward, row.Type, row.Param);

        var workshop = models[OverallActivityType.WorkShop] = new(OverallActivityType.WorkShop, WorkShopManager.Instance);
        foreach (var row in tables.WelfareConfig_WelfareWorkShopParticipate.GetAllBeans())
            workshop.AddParticipation(row.Id, row.LanId, row.Reward, row.Param);
        foreach (var row in tables.WelfareConfig_WelfareWorkShopPuzzle.GetAllBeans())
            workshop.AddPuzzle(row.Id, row.LanId, row.Reward, row.Type, row.Param);
    }

    public void ResetDataFromServer()
    {
        // Loads without comparing keys, since the stored text may have changed under the same key.
        foreach (var model in models.Values) model.LoadData();
    }

    /// <summary>
    /// Gives null for an activity without welfare, and for both activities before Init.
    /// </summary>
    public WelfareActivityModel? GetModel(OverallActivityType activityType) => models.GetValueOrDefault(activityType);
}
