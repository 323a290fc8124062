namespace Brenvale.Game.Player;

/// <summary>One entry of the kit catalogue. The theme of a kit has the kit's id plus 1.</summary>
public struct ThemeData
{
    public int ThemeId;

    /// <summary>The id of a kit, or ids of levels joined by "_".</summary>
    public string IdArray;

    public ThemeType ThemeType;
    public KitClassification KitClassification;
    public Kit KitId;
}
