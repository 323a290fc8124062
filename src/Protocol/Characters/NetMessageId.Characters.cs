/*
 * Assigns ids and request paths to the character messages: queries, unlocking, upgrades and piece
 * exchanges. The values are compile-time constants, so an assembly that uses one keeps the old
 * number until it is rebuilt. The compiler rejects a repeated name across the partial class but
 * accepts a repeated value, so a new id has to be compared with the other lists too.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("resource/charactorStarUp")] public const int CHARACTOR_UPDATE_STAR = 1040;
    [Path("resource/charactorlevelUp")] public const int CHARACTOR_UPDATE_LEVEL = 1041;
    [Path("resource/charactorSubStarUp")] public const int CHARACTOR_UPDATE_SUBSTAR = 1042;
    [Path("resource/getCharactorList")] public const int CHARACTOR_GETLIST = 1043;
    /// <summary>
    /// The path speaks of an exchange where the constant speaks of an unlock, so a search for one
    /// misses the other.
    /// </summary>
    [Path("resource/exchangeCharactor")] public const int CHARACTOR_UNLOCK = 1055;
    [Path("resource/getCharactorById")] public const int CHARACTOR_GETINFO_BY_ID = 1058;
    [Path("resource/getCharactorLevelStarList")] public const int CHARACTOR_GET_BASE_INFOLIST = 1063;
    [Path("resource/guideSendChar")] public const int CHARACTOR_EXCHANGE_FREE = 1079;
    [Path("resource/isRoleFragmentsAndCrystal")] public const int ROLE_GET_FRAGMENT_CRYSTAL = 1083;
    [Path("resource/upAstrology")] public const int ROLE_STAR_ROAD_UP = 1084;
    [Path("resource/upView")] public const int ROLE_KONWLEDGE_UP = 1085;
    [Path("resource/isCharactorlevelUp")] public const int ISCHARACTOR_UPDATE_LEVEL = 1104;
    [Path("resource/charactorlevelUpList")] public const int CHARACTOR_LEVELUP_LIST = 1105;
    [Path("resource/isCharactorStar")] public const int IS_CHARACTOR_STAR = 1106;
    [Path("resource/charactorStarUpList ")] public const int CHARACTOR_STARUP_LIST = 1107;
    [Path("resource/charactorGold")] public const int GOLD_EXCHANGE_CHARACTOR_PIECE = 1126;
    [Path("resource/exchangeCharPiece")] public const int UNIV_PIECE_EXCHANGE_PIECE = 1253;
}
