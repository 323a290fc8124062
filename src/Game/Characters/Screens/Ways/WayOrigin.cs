namespace Brenvale.Game.Characters;

/// <summary>The dialog that lists a way; it decides what is available and what a go-to closes.</summary>
public enum WayOrigin
{
    PopPanel,
    KitDialog,
    PieceDialog,
    UnivPieceDialog,
}
