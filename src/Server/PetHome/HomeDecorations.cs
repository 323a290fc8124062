/*
 * Places, moves and removes decorations on the island within two limits: the space that the home's
 * level gives, and the copies the player owns. Everything works on the list in the home's state,
 * and Place and PutAway store it through Home.Keep. Space used is summed from that list at each
 * reading, so there is no counter to keep in step.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The decorations that stand on the island. Their copies are shared with the small house.</summary>
internal sealed class HomeDecorations(Home home)
{
    private const int Thousandths = 1000;

    public int Space => home.Level.SpacesNum;

    public int SpaceUsed => Points.Sum(point => SpaceOf(point.id));

    private List<DecorateServerPoint> Points => home.State.Decorations;

    public int CountOf(int id) => Points.Count(point => point.id == id);

    public DecorateRes Describe(List<CBagItem>? granted = null) => new()
    {
        myDecorateList = home.Design.Decorations.ConvertAll(row => new DecorateServerBagData
        {
            id = row.Id,
            sum = home.Player.Goods.Count(row.GoodId),
        }),
        decorateList = Points,
        areaTotal = Space,
        currentArea = SpaceUsed,
        rewardItemList = granted ?? [],
    };

    /// <summary>Stores a new placement, or moves one.</summary>
    /// <param name="uuid">Gets the name of a new placement.</param>
    public int Place(EditDecorateReq request, out string uuid)
    {
        uuid = request.uuid;
        var point = Points.Find(point => point.uuid == request.uuid);
        // An empty uuid or "-1" asks for a new placement. Any other must name an existing one,
        // whose decoration can't be swapped for another.
        if (!IsValid(request) || (point is null ? uuid is not ("" or "-1") : point.id != request.id)) return NetWorkErrorCode.INVALID_PARAM;

        if (point is null)
        {
            // Only new placements are checked for copies and space, as a move changes neither.
            // With 18 of 20 used, a decoration of 2 still fits and one of 3 doesn't.
            if (!HasCopyLeft(request.id)) return NetWorkErrorCode.PETHOME_DECORATE_SUM_ERROR;
            if (SpaceUsed + SpaceOf(request.id) > Space) return NetWorkErrorCode.PETHOME_DECORATE_TOTAL_ERROR;

            Points.Add(point = new() { id = request.id, uuid = uuid = home.NextName() });
        }

        point.pointInfoList = request.pointInfoList;
        return home.Keep();
    }

    public int PutAway(Predicate<DecorateServerPoint> matches)
    {
        Points.RemoveAll(matches);
        return home.Keep();
    }

    /// <summary>
    /// The list must have exactly five numbers, the fourth being the scale, with both bounds of the
    /// row allowed.
    /// </summary>
    private bool IsValid(EditDecorateReq request) =>
        home.Design.Decorations.Find(row => row.Id == request.id) is { } row
        && request.pointInfoList is [_, _, _, var scale, _] && scale >= row.MinScale && scale <= row.MaxScale
        && HousePointLimits.Allow(request.pointInfoList);

    private bool HasCopyLeft(int id)
    {
        var owned = home.Player.Goods.Count(home.Design.Decorations.Find(row => row.Id == id)!.GoodId);
        // Copies in the small house count as well: with 3 owned, 2 here and 1 there, none is left.
        return CountOf(id) + new Room(home.Player).CountOf(id, HousePointTag.Decoration) < owned;
    }

    private int SpaceOf(int id) => home.Design.Decorations.Find(row => row.Id == id)?.SpacesNum ?? 0;
}
