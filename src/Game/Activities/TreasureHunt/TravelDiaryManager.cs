/*
 * Presents the travel diary to its callers as an activity that is not running: questions are
 * answered with false, zero or null, and notifications have empty bodies. The public fields are
 * plain storage, which no method here reads or changes.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The travel diary.</summary>
public sealed class TravelDiaryManager : PendingKitActivity<TravelDiaryManager>
{
    [Pending("travel diary")]
    public int _taskRedPoint;

    [Pending("travel diary")]
    public int cutTravelVal;

    /// <summary>
    /// Null for every level, so callers need a path without a model.
    /// </summary>
    [Pending("travel diary")]
    public TravelDiaryModelData? GetModelDataByPuzzleName(PuzzleName level) => null;

    [Pending("travel diary")]
    public void OnUnlockModel(PuzzleName level)
    {
    }

    /// <summary>
    /// The given state is not stored; curActivityState stays as it was.
    /// </summary>
    [Pending("travel diary")]
    public void UpdateActOpenState(int openState)
    {
    }

    [Pending("travel diary")]
    public void LoadDataFromServer()
    {
    }

    [Pending("travel diary")]
    public bool IsActived() => false;

    [Pending("travel diary")]
    public void ExitBattlePanel()
    {
    }

    /// <summary>
    /// The event data is neither kept nor passed on.
    /// </summary>
    [Pending("travel diary")]
    public void HandleTaskSystemReportDataSuccess(TraveFinishEventData data)
    {
    }

    [Pending("travel diary")]
    public void PuzzleResultPanelClosedCallback()
    {
    }

    [Pending("travel diary")]
    public bool IsTravelDiaryKit(Kit kit) => false;

    [Pending("travel diary")]
    public bool IsShowGiftInIcon() => false;

    [Pending("travel diary")]
    public int GetCharactorID() => 0;

    /// <summary>
    /// Keeps the assigned action, but no method here invokes it.
    /// </summary>
    [Pending("travel diary")]
    public Action? StorePanelClosedAction;

    /// <summary>
    /// Holds UnStarted until a caller assigns something else.
    /// </summary>
    [Pending("travel diary")]
    public TravelDiaryActivityState curActivityState = TravelDiaryActivityState.UnStarted;

    [Pending("travel diary")]
    public bool GetActivityOpenFlag() => false;

    [Pending("travel diary")]
    public void RequestActivityConfig()
    {
    }

    /// <summary>
    /// Shows nothing, whatever the task, count or goods.
    /// </summary>
    [Pending("travel diary")]
    public void TryShowOnlineActivityProgressBar(TravelDiaryTaskType task, int count, int goodsId)
    {
    }
}
