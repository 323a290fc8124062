/*
 * Numbers the messages that report a player or hide one's own card.
 */
namespace Brenvale.Protocol;

public static partial class NetMessageId
{
    [Path("resource/reportCheatUser")] public const int GAME_REPORT_PLAYER = 1082;
    [Path("resource/setShareFlag")] public const int CHANGE_USERINFO_PUBLIC_STATE = 1252;
}
