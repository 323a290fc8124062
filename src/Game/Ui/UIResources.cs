namespace Brenvale.Game.Ui;

/// <summary>Large backgrounds by name; each is in the asset bundle "ui_" and its name.</summary>
public static class UIResources
{
    public const string CivilizationTree_Bg = "CivilizationTree_Bg";
    public const string CivilizationTree2_Bg = "CivilizationTree2_Bg";
    public const string TowerBg = "tower_bg";
    public const string TowerBuilding = "tower_buiding";
    public const string TowerTop = "tower_top";
    public const string TowerTopDark = "tower_top_dark";
    public const string AdventureKaiPing = "Adventure_kaiping";
}
