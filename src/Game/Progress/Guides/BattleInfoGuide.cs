namespace Brenvale.Game.Progress;

/// <summary>The steps of the hints inside a level.</summary>
public static class BattleInfoGuide
{
    public const int ModelRotate = 1;
    public const int UseTip = 2;
    public const int ChangePiece = 3;
    public const int UseUnDo = 4;
}
