using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>How a resident has furnished the small house. Each thing has an id, x and z on the floor, and an angle in degrees.</summary>
internal sealed class ResidentHouse
{
    private const int FloorTop = 900;

    public int Floor { get; set; } = RoomDesign.FirstFloor;

    public List<List<int>> Models { get; set; } = [];

    public List<List<int>> Decorations { get; set; } = [];

    public IEnumerable<SmallHouseSetModelPoint> ToPoints() =>
        [.. Models.Select(place => ToPoint(place, HousePointTag.Model)),
            .. Decorations.Select(place => ToPoint(place, HousePointTag.Decoration))];

    private static SmallHouseSetModelPoint ToPoint(List<int> place, int tag) => new()
    {
        id = place[0],
        tag = tag,
        pointInfoList = [place[1] * 1000, FloorTop, place[2] * 1000, 1000, place[3] * 1000],
    };
}
