namespace Brenvale.Protocol;

/// <summary>How far a player has come with a mail.</summary>
public enum RemoteMessageState
{
    NOT_READ = 0,
    HAD_READ = 1,
    HAD_GOT = 2,
    HAD_DELETE = 3,
}
