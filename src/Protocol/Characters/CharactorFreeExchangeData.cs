namespace Brenvale.Protocol;

/// <summary>The guide's gift: the character (type 0), or its pieces (type 1) when the player owns it already.</summary>
public class CharactorFreeExchangeData
{
    public int type;
    public CBagItem? item;
    public CharactorInfo? charResp;
}
