/*
 * Reports the player cheatUserId as a cheater, with a numeric reportPos.
 */
namespace Brenvale.Protocol;

public sealed record ReportPlayerReq(string cheatUserId, int reportPos);
