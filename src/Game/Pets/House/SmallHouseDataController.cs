using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>All models and floors of the small house with the player's state of each, and the player's room.</summary>
public sealed class SmallHouseDataController
{
    private readonly List<HouseModelData> models =
        [.. LocalModelManager.Instance.IslandRoom_RoomModel.GetAllBeans().Select(row => new HouseModelData(row))
            .Where(model => model.Type is HouseModelType.Ground or HouseModelType.Build)];

    /// <summary>As the server told it last; null before.</summary>
    public SmallHouseItemData? Room { get; set; }

    public IReadOnlyList<HouseModelData> Models => models;

    public HouseModelData? FindModel(int id) => models.Find(model => model.Id == id);

    /// <summary>The floor's place among the floors, or -1.</summary>
    public int IndexOfFloor(int id) => models.FindAll(model => model.IsFloor).FindIndex(model => model.Id == id);

    /// <summary>The models or floors of which the player has at least the plan: new ones first, then what stands in the room.</summary>
    public List<HouseModelData> Owned(bool floors) =>
        [.. models.Where(model => model.IsFloor == floors && model.IsOwned)
            .OrderByDescending(model => model.HaveNewTag).ThenByDescending(model => model.IsInUse)
            .ThenByDescending(model => model.StateOrder).ThenBy(model => model.Order).ThenBy(model => model.Id)];

    /// <summary>Takes over a complete list of states; an empty one changes nothing.</summary>
    public void UpdateStates(List<SmallHouseModeItem> states)
    {
        foreach (var item in states) FindModel(item.id)?.State = (HouseBuildState)item.state;
    }

    public void ClearNewTags(bool floors)
    {
        foreach (var model in models.Where(model => model.IsFloor == floors)) model.HaveNewTag = false;
    }

    /// <summary>Something can be made, or is new.</summary>
    public bool IsShowRedPoint(bool floors) =>
        models.Exists(model => model.IsFloor == floors && (model.HaveNewTag || model.State == HouseBuildState.CanSynthesized));

    public int CountPlaced(HouseModelBase model) =>
        Room?.setDecoratePoint.Count(point => point.id == model.Id && point.tag == model.Tag) ?? 0;

    /// <summary>Every kind of thing that stands in the room but its floor, models first.</summary>
    public List<HouseModelBase> Placed() =>
        [.. (Room?.setDecoratePoint ?? []).Select(point => SmallHouseManager.Instance.FindModel(point.id, point.tag))
            .OfType<HouseModelBase>().Where(model => model.Type != HouseModelType.Ground).Distinct()
            .OrderBy(model => model.Type).ThenBy(model => model.Order).ThenBy(model => model.Id)];
}
