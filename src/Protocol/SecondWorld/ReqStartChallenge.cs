namespace Brenvale.Protocol;

/// <summary>Asks for a level's configuration before it is played.</summary>
public class ReqStartChallenge
{
    public int levelId;
}
