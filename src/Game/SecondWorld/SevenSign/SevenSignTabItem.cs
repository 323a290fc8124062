/*
 * Draws one day's tab from the manager's tasks and login count, and reports taps. The panel calls
 * Show again on each redraw, which replaces the day and the callback that OnTabBtnClick uses.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The pennant of one day.</summary>
public sealed class SevenSignTabItem : Component
{
    public SceneObject SelectedImage = null!;
    public Text TitleText = null!;
    public SceneObject FinishImage = null!;
    public RewardPicture RoleImage = null!;
    public SceneObject LockImage = null!;
    public SceneObject RedDotImg = null!;

    private int index;
    private Action<int>? onTap;

    private static SevenSignManager Sign => SevenSignManager.Instance;

    public void Show(int day, bool isSelected, Action<int> tapped)
    {
        (index, onTap) = (day, tapped);
        // With 3 login days, days 1 to 3 are open and 4 to 7 are locked.
        var (tasks, isLocked) = (Sign.GetPlayerTaskDataListByDayIndex(day), day > Sign.HasLoginDays);
        TitleText.Text = Texts.Get(TextId.DayNumber, day);
        SelectedImage.SetActive(isSelected);
        LockImage.SetActive(isLocked);
        // TrueForAll is true for an empty list, so without the count a day with no tasks would
        // look finished.
        FinishImage.SetActive(tasks.Count > 0 && tasks.TrueForAll(task => task.TaskStatus == SevenSignStatus.Received));
        // A locked day shows no dot, even if one of its tasks could already be claimed.
        RedDotImg.SetActive(!isLocked && tasks.Exists(task => task.TaskStatus == SevenSignStatus.CanReceive));
        var character = Sign.CharacterOfDay(day);
        RoleImage.Owner.SetActive(character is not null);
        if (character is not null) RoleImage.ShowBundle(CharacterPictures.Header(character), CharacterPictures.Header(character));
    }

    private void OnTabBtnClick() => onTap?.Invoke(index);
}
