namespace Brenvale.Game.Assets;

/// <summary>The icons that code treats specially; any other row of the icon table may be cast to it.</summary>
public enum IconId
{
    LostPieceTicket = 10,
}
