namespace Brenvale.Protocol;

/// <summary>What a daily task of the star challenge asks for.</summary>
public enum ChallengeStarTaskType
{
    ConsumeCoin = 1,
    ConsumeDiamond = 2,
    LookAd = 3,
    Arena = 4,
    Gacha = 5,
    DaliyGacha = 6,
    Login = 7,
}
