namespace Brenvale.Protocol;

/// <summary>The six attributes of one character.</summary>
public class BaseAttrib
{
    public int id;
    public List<int> baseAttribList = [];
}
