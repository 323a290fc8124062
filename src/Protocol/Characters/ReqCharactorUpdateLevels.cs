namespace Brenvale.Protocol;

/// <summary>Asks for several levels, or several sub-stars, at once.</summary>
public class ReqCharactorUpdateLevels
{
    public int charId;
    public int levels;
}
