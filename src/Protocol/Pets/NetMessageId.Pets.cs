/*
 * Binds the pet home's message numbers to their paths, which NetMessagePaths gathers from the
 * constants that carry a Path. Furniture passes through three of them in order: a plan is bought
 * or comes with a home level, the piece is made from it, and then it is placed on a build point.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("resource/synthesisPet")] public const int PET_SYNTHESID = 1163;
    [Path("petHome/queryData")] public const int PETHOME_CONFIG_DATA = 1182;
    [Path("petHome/updatePetState")] public const int PETHOME_UPDATE_PET = 1183;
    [Path("petHome/homeTokenReceive")] public const int PETHOME_TOKEN_RECEIVE = 1184;
    [Path("petHome/unlockArea")] public const int PETHOME_UNLOCK_AREA = 1185;
    [Path("petHome/makeFurniture")] public const int PETHOME_MAKE_FURNITURE = 1186;
    [Path("petHome/addFurniture")] public const int PETHOME_ADD_FURNITURE = 1187;
    [Path("petHome/homeLevelReward"), Claim] public const int PETHOME_LEVEL_REWARD = 1188;
    [Path("petHome/tokenBuyFurnitureId")] public const int PETHOME_BUY_DRAW = 1189;
    [Path("petHome/eventReward")] public const int PETHOME_EVENT_REWARD = 1190;
    [Path("petHome/sendGift")] public const int PETHOME_SEND_GIFT = 1191;
    [Path("petHome/buyGift")] public const int PETHOME_BUY_GIFT = 1192;
    [Path("petHome/setLookHome")] public const int PETHOME_SET_LOOKHOME = 1193;
    [Path("petHome/setSkyId")] public const int PETHOME_SET_SKYID = 1208;
    /// <summary>
    /// Posted below shop, while choosing a sky with PETHOME_SET_SKYID goes below petHome.
    /// </summary>
    [Path("shop/buySkyItem")] public const int PETHOME_BUY_SKY_ITEM = 1209;
    /// <summary>
    /// Also moves a decoration: only the uuid "-1" asks for a new placement.
    /// </summary>
    [Path("petHome/addDecorate")] public const int PETHOME_EDIT_DECORATE = 1221;
    [Path("petHome/deleteDecorate")] public const int PETHOME_DELETE_DECORATE = 1222;
}
