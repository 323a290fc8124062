namespace Brenvale.Protocol;

/// <summary>Redeems a code.</summary>
public class ExchangeCodeReq
{
    public string codeKey = "";
}
