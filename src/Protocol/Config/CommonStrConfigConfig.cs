namespace Brenvale.Protocol;

/// <summary>One text setting that the server can change without a new build.</summary>
public class CommonStrConfigConfig
{
    public int id;
    public string value = "";
}
