using Brenvale.Engine;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The player's small house: what the server says of it, its scene, and the way into it.</summary>
public sealed partial class SmallHouseManager : KeptSingleton<SmallHouseManager>
{
    private readonly AccountLocal<SmallHouseDataController> data = new(() => new());
    private readonly AccountLocal<int> shownRoom = new();
    private SmallHouseItemData? visitedRoom;

    /// <summary>Raised after the server has told a change of the room, or of what can stand in it.</summary>
    public Signal Changed { get; } = new();

    /// <summary>The tab that opens when the house is shown.</summary>
    public HouseBtnTypeEnum JumpToScene { get; set; } = HouseBtnTypeEnum.None;

    /// <summary>The camera keeps its pan at the start of the scene.</summary>
    public bool IsSmallHouseSceneNeedLow { get; set; }

    public SmallHouseDataController Data => data.Value;

    /// <summary>The room that is the player's world; 0 for none.</summary>
    public int ShownRoomId => shownRoom.Value;

    /// <summary>The visited player's room during a visit, otherwise the own one.</summary>
    public SmallHouseItemData? RoomInSight =>
        OtherPlayerDataManager.Instance.GetEnterType() == EnterOtherWorldType.Other ? visitedRoom : Data.Room;

    [ReturnsLive]
    private static SmallHouseSceneCfg? Scene => PlacingScene.Current as SmallHouseSceneCfg;

    public static bool IsFunctionUnlock() => true;

    public void AdoptLogin(SmallHouseItemData? room, int shownRoomId) => (Data.Room, shownRoom.Value) = (room, shownRoomId);

    /// <summary>A model, or a decoration of the pet home, by its id and <see cref="HousePointTag"/>.</summary>
    public HouseModelBase? FindModel(int id, int tag) =>
        tag == HousePointTag.Decoration ? PetHomeManager.Instance.GetDecorateBagDataById(id) : Data.FindModel(id);

    public HouseModelData? GetHouseModelDataById(int id) => Data.FindModel(id);

    /// <summary>A model was made, after which the guide of the house only explains the decorations.</summary>
    public bool IsHaveUnlockFurniture() => Data.Models.Any(model => !model.IsFloor && model.State == HouseBuildState.Synthesized);

    public bool IsShowRedPoint() => Data.IsShowRedPoint(floors: true) || Data.IsShowRedPoint(floors: false);

    public bool IsHaveSpaceForPlaceDecorate(int space) => Data.Room is { } room && room.curSpace + space <= room.totalSpace;

    /// <param name="tab">Opens with the house, unless its guide is due.</param>
    public void LoadSmallHouseScene(HouseBtnTypeEnum tab = HouseBtnTypeEnum.None)
    {
        JumpToScene = Progress.GuideHelper.Instance.IsCanStartGuide(Progress.GuideIdType.SmallHouse) ? HouseBtnTypeEnum.None : tab;
        IsSmallHouseSceneNeedLow = true;
        UIManager.Instance.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
        GameApp.State.ActiveState(StateName.SmallHouseState);
    }

    /// <summary>Prepares the visit to a room; false when its floor is unknown here.</summary>
    public bool TryLookAtRoom(SmallHouseItemData room)
    {
        if (Data.IndexOfFloor(room.groundBaseId) < 0) return false;

        visitedRoom = room;
        return true;
    }

    /// <summary>Fills the scene that has loaded.</summary>
    public void ShowRoom()
    {
        if (RoomInSight is { } room) Scene?.Show(room);
    }

    /// <summary>Sets up a new copy for the player to place.</summary>
    /// <param name="then">Told whether the piece can be had.</param>
    public void LoadDecorate(HouseModelBase model, Action<bool> then) => Scene?.AddNew(model, then);
}
