/*
 * Numbers the messages of the graffiti room and gives all but the unsent one a route through Path.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("GraffitiChamber/queryConfig")] public const int GRAFFITICHAMBER_GLOBAL_ACTOPENSTATE_CONFIG = 1013;
    [Path("GraffitiChamber/queryData2")] public const int GRAFFITICHAMBER_GLOBAL_CONFIG = 1014;
    [Path("GraffitiChamber/useBrush2")] public const int GRAFFITICHAMBER_BRUSH_CONFIG = 1015;
    public const int GRAFFITICHAMBER_BRUSHNUM_DATA = 1016; // never sent
    [Path("GraffitiChamber/getGiftReward"), Claim] public const int GRAFFITICHAMBER_GIFTREWARD_DATA = 1017;
    [Path("GraffitiChamber/changeBrush")] public const int GRAFFITICHAMBER_BUYBRUSH_DATA = 1018;
    /// <summary>
    /// 1062 lies outside the run from 1013 to 1018, so a range check on the numbers would miss this
    /// message.
    /// </summary>
    [Path("GraffitiChamber/getAllGiftReward")] public const int GRAFFITICHAMBER_ENDACTRECEIVE_CONFIG = 1062;
}
