/*
 * Receives the ids of reached tasks through Init, shows a row for each, and either closes or goes
 * on to the diary's tab, where the miles are claimed.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>Lists reached tasks, and leads to the diary that pays them.</summary>
public sealed class TravelDiaryTaskRewardPanel : DataPanelBase
{
    private List<int> tasks = [];

    public TravelDiaryTaskRewardItem Item = null!;

    /// <summary>
    /// Must run before OnStart, which makes the rows. Data of another type, or null, gives an empty
    /// list.
    /// </summary>
    public override void Init(object? data) => tasks = data as List<int> ?? [];

    public override void Reset()
    {
    }

    protected override void OnStart() => Item.ShowCopies(tasks, (item, task) => item.Show(task));

    private void CloseBtnClick() => HomeUi.Close(GameState.TravelDiaryTaskRewardPanel);

    private void GotoBtnClick()
    {
        // This panel closes before the hub opens.
        CloseBtnClick();
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.TravelDiary);
    }
}
