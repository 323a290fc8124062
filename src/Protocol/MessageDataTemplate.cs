namespace Brenvale.Protocol;

/// <summary>The server's reply to a message: a result code and the data of the message.</summary>
public class MessageDataTemplate<T>
{
    /// <summary>A <see cref="NetWorkErrorCode"/>, or one of the <see cref="AccountCode"/>s.</summary>
    public int code;
    public T? data;
    public string message = "";
}
