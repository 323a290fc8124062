namespace Brenvale.Game.Characters;

/// <summary>What the return dialog hands back.</summary>
public enum ReturnPieceType
{
    None = 0,
    Piece = 1,
    Astrology = 2,
}
