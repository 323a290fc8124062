namespace Brenvale.Game.Kits;

/// <summary>What the player answered when the system asked whether the game may track them.</summary>
public enum PELLIXTrackingAuthorizationStatus
{
    NotDetermined = 0,
    Restricted = 1,
    Denied = 2,
    Authorized = 3,
    LowVersion = 4, // the system does not ask
}
