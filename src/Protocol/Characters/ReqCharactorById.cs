namespace Brenvale.Protocol;

/// <summary>Names the character of a query, a check or a single upgrade step.</summary>
public class ReqCharactorById
{
    public int charId;
}
