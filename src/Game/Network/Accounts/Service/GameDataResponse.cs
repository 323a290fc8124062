namespace Brenvale.Game.Network;

/// <summary>An answer of the account service.</summary>
public sealed class GameDataResponse
{
    /// <summary>What it answers: the signals of <see cref="KeepAccountUtils"/> are numbered by it.</summary>
    public int eventId;

    /// <summary>0 for success, else a <see cref="Protocol.AccountCode"/> or <see cref="Protocol.NetWorkErrorCode"/>.</summary>
    public int code;

    /// <summary>The text of a JSON object, as a rule.</summary>
    public string data = "";

    public string message = "";

    /// <summary>After a login, the account's cloud save.</summary>
    public string gameData = "";
}
