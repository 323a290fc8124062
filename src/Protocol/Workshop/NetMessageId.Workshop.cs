/*
 * Pairs each workshop message number with its path on the server, so that handlers can be
 * registered by the constant.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("workShop/getQueryData")] public const int WORKSHOP_GLOBAL_CONFIG = 1143;
    [Path("workShop/consumeTickets")] public const int WORKSHOP_CONSUME_TICKETS = 1144;
    [Path("workShop/exchangeModel")] public const int WORKSHOP_EXCHANGE_MODEL = 1145;
    [Path("workShop/receiveMaterials")] public const int WORKSHOP_RECEIVE_MATERIALS = 1146;
}
