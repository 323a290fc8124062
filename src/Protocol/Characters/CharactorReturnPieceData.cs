namespace Brenvale.Protocol;

/// <summary>Pieces and crystals that the server hands back.</summary>
public class CharactorReturnPieceData
{
    public List<CBagItem> itemRoleList = [];
    public List<CBagItem> itemCrystalList = [];
}
