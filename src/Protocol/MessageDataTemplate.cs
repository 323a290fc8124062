namespace Brenvale.Protocol;

/// <summary>The server's reply to a message: a result code and the data of the message.</summary>
public class MessageDataTemplate<T>
{
    /// <summary>A <see cref="NetWorkErrorCode"/>, or one of the <see cref="AccountCode"/>s.</summary>
    public int code;
    public T? data;
    public string message = "";

    /// <summary>New counts of goods that something besides the request has changed, such as the end of a round; null for none.</summary>
    public List<CBagItem>? sideTotals;
}
