namespace Brenvale.Game.Ui;

/// <summary>The videos; a clip is named after its value.</summary>
public enum CGVideoType
{
    Fortune = 0,
    Arena = 1,
    Arena_Next_Season = 2,
    Anniversary = 3,
    Gacha = 4,
}
