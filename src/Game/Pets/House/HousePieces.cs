/*
 * Presents the small house as an IPlacedPieces: space and counts come from the room the server
 * told last, and putting away is a request whose result code, or null without an answer, goes to
 * the callback.
 */
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>What stands in the small house.</summary>
internal sealed class HousePieces : IPlacedPieces
{
    /// <summary>
    /// Zero until a room is known.
    /// </summary>
    public int UsedSpace => House.Data.Room?.curSpace ?? 0;

    public int WholeSpace => House.Data.Room?.totalSpace ?? 0;

    private static SmallHouseManager House => SmallHouseManager.Instance;

    public List<HouseModelBase> List() => House.Data.Placed();

    public int CountOf(HouseModelBase model) => model.HadPlacedDecorateInSmallHouseNum;

    public void PutAway(HouseModelBase model, Action<int?> then) =>
        House.RequestDeleteModelItem(new() { type = DeleteHouseModelReq.AllOfModel, id = model.Id, tag = model.Tag }, then);

    public void PutAllAway(Action<int?> then) => House.RequestDeleteAllModelItem(then);
}
