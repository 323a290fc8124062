/*
 * Numbers the messages that read a room, make models, and place or put away what stands there.
 * None carries Claim, not even the one that makes a model.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("petHome/queryOrSetSkyRoom")] public const int HOUSE_GLOBAL_CONFIG = 1244;
    [Path("petHome/makeRoomModel")] public const int HOUSE_MAKE_MODEL = 1245;
    [Path("petHome/addRoomDecorate")] public const int HOUSE_ADD_FURNITURE = 1246;
    /// <summary>
    /// Covers one placement or all of one model; emptying the whole room has its own number.
    /// </summary>
    [Path("petHome/delRoomDecorate")] public const int HOUSE_DELETE_FURNITURE = 1247;
    [Path("petHome/delAllRoomDecorate")] public const int HOUSE_DELETE_ALL_FURNITURE = 1248;
    [Path("petHome/setRoomHome")] public const int HOUSE_PERSONA_SETTING = 1249;
    [Path("petHome/resetGroundBase")] public const int HOUSE_RESET_GROUND_BASE = 1250;
}
