namespace Brenvale.Protocol;

/// <summary>Asks for the player's whole pet home.</summary>
public sealed class PetHomeConfigReq
{
    /// <summary>The activity number of the home's season pass.</summary>
    public int petBattleId = 10;

    /// <summary>1 when the guide asks, which gives a newcomer the first pet.</summary>
    public int status;

    /// <summary>1 when the island's own screen asks.</summary>
    public int mainUi;
}
