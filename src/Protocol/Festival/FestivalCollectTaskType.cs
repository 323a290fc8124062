namespace Brenvale.Protocol;

/// <summary>What a collect task of a festival asks for.</summary>
public enum FestivalCollectTaskType
{
    None = 0,
    GetNormalRole = 1,
    GetHeteroRole = 2,
    RoleUpLevel = 3,
    RoleUpStar = 4,
    UnlockKit = 5,
}
