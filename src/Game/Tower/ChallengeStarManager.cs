using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Tower;

/// <summary>The star challenge.</summary>
public sealed class ChallengeStarManager : PendingKitActivity<ChallengeStarManager>
{
    [Pending("star challenge")]
    public bool IsTestLevel;

    [Pending("star challenge")]
    public void UpdateActivityTaskRedPoint(int red)
    {
    }

    [Pending("star challenge")]
    public void SetChallengeStarExceptFlag(bool flag)
    {
    }

    [Pending("star challenge")]
    public string GetPuzzleProgress(PuzzleName level) => UserDataManager.Instance.GetString(level + "ChallengeStarProcessBase", "", true);

    [Pending("star challenge")]
    public void SetPuzzleProgress(PuzzleName level, string text) =>
        UserDataManager.Instance.SetString(level + "ChallengeStarProcessBase", text, true);
}
