namespace Brenvale.Game.Network;

/// <summary>What a feature tells its listeners after an exchange with the server.</summary>
public enum RemoteCallBackState
{
    FAILED = 0,
    SUCCESS = 1,
}
