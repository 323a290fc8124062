namespace Brenvale.Protocol;

/// <summary>Asks for the free pieces of the seven-day sign-in.</summary>
public class FreeReceivedCharactorPieceReqData
{
    public int type;
}
