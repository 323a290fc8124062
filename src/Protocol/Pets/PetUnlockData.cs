namespace Brenvale.Protocol;

/// <summary>A pet as the server keeps it.</summary>
public class PetUnlockData
{
    public int petId;
    public int unlockState;
    public int pieceCount;
    public int eventTimes;
    public int giftTimes;
    public int eventState;
}
