/*
 * Numbers the steps and outcomes of an activity for OstrelMgr.SendActivityReport, which casts the
 * member to int before writing it to the action column. The numbers travel, not the names, so
 * renumbering changes what a row means.
 */
namespace Brenvale.Game.Kits;

/// <summary>What the player did in an activity, for activity reports.</summary>
public enum ActivityAction
{
    ActivityAction_None = 0,
    ActivityAction_Enter = 1,
    ActivityAction_Success = 2,
    ActivityAction_Failed = 3,
    ActivityAction_AddTime = 4,
    ActivityAction_AddTimeFailed = 5,
    ActivityAction_InitiativeExit = 6,
    ActivityAction_Success_NotUseProps = 7,
    ActivityAction_Success_UseProps = 8,
    ActivityAction_Share_OneWishTree = 9,
    ActivityAction_Share_ThreeWishTree = 10,
    ActivityAction_EntityModel_Join = 11,
    ActivityAction_EntityModel_SeeKitInfo = 12,
    ActivityAction_EntityModel_GetCouPon = 13,
}
