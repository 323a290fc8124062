namespace Brenvale.Protocol;

/// <summary>What the plan of a ride says about one floor of the fortune tower.</summary>
public enum TowerFloorFlag
{
    None = -1,

    /// <summary>Chance decides.</summary>
    Normal = 0,
    Boom = 1,
    NotBoom = 2,

    /// <summary>The rarest fragment is won, if the player needs it.</summary>
    GiveFragment = 10,
    NotGiveFragment = 11,
    GiveCharactorFragment = 21,
    NotGiveCharactorFragment = 22,
    BoomX2 = 32,
    BoomX3 = 33,
    BoomX5 = 35,
}
