/*
 * Ties the garden's message numbers to server paths under tree/. None carries Claim, not even the
 * two that pick flowers.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("tree/skipCool")] public const int CIVILIZATIONTREE_SKIPCOOLING_CONFIG = 1044;
    [Path("tree/receive")] public const int CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG = 1045;
    [Path("tree/getUpgradeData")] public const int CIVILIZATIONTREE_UPLEVELDATA_CONFIG = 1046;
    [Path("tree/upgrade")] public const int CIVILIZATIONTREE_UPLEVE_CONFIG = 1047;
    [Path("tree/data")] public const int CIVILIZATIONTREE_GLOBAL_CONFIG = 1048;
    [Path("tree/start")] public const int CIVILIZATIONTREE_OPENONHOOK_CONFIG = 1049;
    /// <summary>
    /// Skips a run that is still growing, whereas 1044 skips the cooling after it.
    /// </summary>
    [Path("tree/skipCount")] public const int CIVILIZATIONTREE_SKIPONHOOK_CONFIG = 1050;
    [Path("tree/receiveTreeAd")] public const int CIVILIZATIONTREE_AD_RECEIVE_MESSAGE = 1098;
    /// <summary>
    /// Its reply pairs old and new goods by position.
    /// </summary>
    [Path("tree/uptreeId")] public const int UPDATE_TREE = 1166;
}
