namespace Brenvale.Protocol;

/// <summary>Asks for the short records of all characters.</summary>
public class ReqBaseCharactorGetList
{
    public int startPos;
    public int cnt;
    public int upId;
}
