namespace Brenvale.Server;

/// <summary>What is stored of a player's workshop, beside goods and daily counts.</summary>
internal sealed class WorkShopState
{
    /// <summary>Paid rounds whose fragments were not reported yet.</summary>
    public int OpenRounds { get; set; }
}
