namespace Brenvale.Protocol;

/// <summary>Invites a pet to a place, or sends it away from wherever it is.</summary>
public sealed record PetHomeUpdatePetStateReq(int type, int petId, int pos)
{
    public const int Invite = 1;
    public const int SendAway = 2;
}
