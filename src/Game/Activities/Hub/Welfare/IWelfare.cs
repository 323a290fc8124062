namespace Brenvale.Game.Activities.Hub;

/// <summary>What an activity's manager offers to its welfare.</summary>
public interface IWelfare
{
    /// <summary>How often the player has taken part.</summary>
    int GetParticipationTimes();

    /// <summary>The time left, in words.</summary>
    string GetLastTime();

    /// <summary>Where the received items are stored; another key starts the welfare again.</summary>
    string GetWelfareDataKey();

    bool IsActFinished();

    int GetLevelKitId();
}
