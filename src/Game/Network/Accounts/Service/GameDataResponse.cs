namespace Brenvale.Game.Network;

/// <summary>An answer of the account service.</summary>
public sealed class GameDataResponse
{
    /// <summary>What it answers: the signals of <see cref="KeepAccountUtils"/> are numbered by it.</summary>
    public int EventId;

    /// <summary>0 for success, else a <see cref="Protocol.AccountCode"/> or <see cref="Protocol.NetWorkErrorCode"/>.</summary>
    public int Code;

    /// <summary>The text of a JSON object, as a rule.</summary>
    public string Data = "";

    public string Message = "";

    /// <summary>After a login, the account's cloud save.</summary>
    public string GameData = "";
}
