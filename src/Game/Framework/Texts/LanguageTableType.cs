namespace Brenvale.Game.Framework;

/// <summary>The families of text tables that a static text reads from.</summary>
public enum LanguageTableType
{
    None = -1,
    TableType_Normal = 1,
    TableType_LevelName = 2,
    TableType_LevelDes = 3, // level descriptions
}
