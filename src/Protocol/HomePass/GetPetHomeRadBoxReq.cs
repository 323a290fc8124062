namespace Brenvale.Protocol;

/// <summary>Opens the box that stands on the island.</summary>
public sealed record GetPetHomeRadBoxReq(int activityId, int type)
{
    public const int Video = 1;
    public const int Coins = 2;
    public const int AdTicket = 3;
}
