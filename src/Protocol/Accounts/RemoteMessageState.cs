namespace Brenvale.Protocol;

/// <summary>The state of a mail on the server.</summary>
public enum RemoteMessageState
{
    NOT_READ = 0,
    HAD_READ = 1,
    HAD_GOT = 2,
    HAD_DELETE = 3,
}
