/*
 * Holds the end of one pushed offer and turns it into JSON and back. PushGiftManager moves its
 * ExpireTime and stores the text of GetJsonData, which Read takes in again at a later load.
 * TimeFormat serves both directions, so changing it would make the ends already stored unreadable.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Brenvale.Game.Store;

/// <summary>Until when a sky-drop offer that was pushed stays on sale.</summary>
public sealed class GiftPushData(int id, DateTime expireTime) : BaseJsonData
{
    private const string TimeFormat = "yyyy,M,d,H,m,s";

    public int ID { get; private set; } = id;

    public DateTime ExpireTime { get; set; } = expireTime;

    public GiftType Type => TypeOf(ID);

    public bool IsActive => TimeManager.Now < ExpireTime;

    /// <summary>An end that cannot be read counts as just passed.</summary>
    public override bool InitWithJson(JsonNode data) => Read(new KitMessage(data));

    public override JsonNode GetJsonData() =>
        new JsonObject { ["ID"] = ID, ["ExpireTime"] = ExpireTime.ToString(TimeFormat, CultureInfo.InvariantCulture) };

    /// <summary>
    /// The id alone decides the kind: 1002 is gold, 2001 to 3000 are diamond, 3001 to 4000 are
    /// super, and 4001 is none.
    /// </summary>
    internal static GiftType TypeOf(int id) => id switch
    {
        < 2001 => GiftType.SkyDropGoldGift,
        <= 3000 => GiftType.SkyDropDiamondGift,
        <= 4000 => GiftType.SkyDropSuperGift,
        _ => GiftType.None,
    };

    internal bool Read(KitMessage record)
    {
        // A missing or non-positive number leaves the ID given to the constructor, so a damaged
        // record still belongs to its offer.
        if (record.Number("ID") is > 0 and var stored) ID = (int)stored;
        ExpireTime = DateTime.TryParseExact(record["ExpireTime"], TimeFormat, CultureInfo.InvariantCulture, default, out var end)
            ? end
            : TimeManager.Now;
        return true;
    }
}
