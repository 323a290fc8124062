namespace Brenvale.Protocol;

/// <summary>Whether a property of the garden can reach its next level now.</summary>
public enum CTreeUpLevelStateType
{
    NotUpLeve = 0,
    CanUpLeve = 1,
}
