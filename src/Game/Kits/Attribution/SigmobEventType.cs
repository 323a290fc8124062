namespace Brenvale.Game.Kits;

/// <summary>What Sigmob is told of a player, under the names of these values.</summary>
public enum SigmobEventType
{
    active = 1,
    register = 2,
    login = 3,
    pay = 4,
    quality_user = 5,
    ad_quality = 6,
}
