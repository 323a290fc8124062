/*
 * Gives the rest of the game a fixed surface for the player's room. The loading and request
 * methods have empty bodies, and the queries answer with a constant false, 0 or null. The public
 * fields merely hold what callers assign, as no method here reads or changes them.
 */
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The player's room.</summary>
public sealed class SmallHouseManager : KeptSingleton<SmallHouseManager>
{
    [Pending("small house")]
    public bool IsSmallHouseSceneNeedLow;

    [Pending("small house")]
    public void Init()
    {
    }

    [Pending("small house")]
    public void LoadOtherSmallHosueBuildItemInfoFromInit()
    {
    }

    [Pending("small house")]
    public void LoadSmallHosueBuildItemInfoFromInit()
    {
    }

    [Pending("small house")]
    public void ClearDownLoadingDecorateList()
    {
    }

    [Pending("small house")]
    public void LoadSmallHouseSecneCompleted()
    {
    }

    [Pending("small house")]
    public void UpdateSmallInfoDataFromOtherScene()
    {
    }

    [Pending("small house")]
    public void LoadSmallHouseInfo()
    {
    }

    [Pending("small house")]
    public int curRoomId;

    /// <summary>
    /// Independent of _curLookRoomId below: setting one leaves the other as it was.
    /// </summary>
    [Pending("small house")]
    public int curLookRoomId;

    [Pending("small house")]
    public SmallHouseItemData? curLookRoomData;

    [Pending("small house")]
    public bool IsFunctionUnlock() => false;

    /// <summary>
    /// The assignment is also the result, so both the index and count are 0.
    /// </summary>
    [Pending("small house")]
    public int GetCurrentGroundIndex(out int count) => count = 0;

    /// <summary>The room that is the home page; 0 for none.</summary>
    [Pending("small house")]
    public int _curLookRoomId;

    /// <summary>
    /// Both accessors are empty: handlers are dropped on subscribing and are never called.
    /// </summary>
    [Pending("small house")]
    public event Action<RemoteCallBackState, SmallHousePersonSetRes?>? OnSmallHousePersonSetAction { add { } remove { } }

    [Pending("small house")]
    public void RequestSmallHousePersonSetData(int roomId, bool isRetry, bool isHadNoNetWorkAlert)
    {
    }

    [Pending("small house")]
    public bool IsHaveUnlockFurniture() => false;

    [Pending("small house")]
    public bool TryLookAtRoom(SmallHouseItemData room) => false;

    /// <summary>
    /// Null for every id, so callers have to cope with having no model.
    /// </summary>
    [Pending("small house")]
    public HouseModelBase? GetHouseModelDataById(int id) => null;
}
