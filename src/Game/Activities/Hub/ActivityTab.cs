/*
 * Shows one activity as a tab and passes clicks on. Init must run before Refresh, which reads the
 * Activity set there. The strip calls Refresh on its tabs at each Show and Mark.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>One tab of the activity bar.</summary>
public sealed class ActivityTab : Component
{
    public Image Icon = null!;
    public Text Label = null!;
    public SceneObject Mark = null!;
    public RedDot RedPoint = null!;
    /// <summary>
    /// Colour parts run from 0 to 1, so 60 of 255 is about 0.24.
    /// </summary>
    public Color SelectedColor = new(60 / 255f, 79 / 255f, 99 / 255f);

    /// <summary>
    /// Null until Init, so an earlier click does nothing.
    /// </summary>
    private Action? onClick;

    [NotStored]
    public OverAllActivityBase Activity { get; private set; } = null!;

    public void Init(OverAllActivityBase activity, Action clicked)
    {
        var hub = OverallActivityManager.Instance;
        (Activity, onClick) = (activity, clicked);
        Owner.Name = $"Toggle_Item_{hub.GetOverallActivitySortID(activity.Kind)}";
        Icon.Sprite = hub.GetMainIcon(activity.Kind);
        Label.Text = InTwoLines(Texts.Get(hub.GetNameActivityIdWithActType(activity.Kind)));
    }

    public void Refresh(bool isSelected)
    {
        Mark.SetActive(isSelected);
        // The selected tab takes no click, so it can't be chosen again.
        Get<Button>()!.Enabled = !isSelected;
        Label.Color = isSelected ? SelectedColor : Color.White;
        RedPoint.Show(Activity.IsShowRedPoint(), Activity.IsPrizeWaiting);
    }

    /// <summary>Two words stand below each other, or they would fill the tab and run into the next name.</summary>
    private static string InTwoLines(string name) => name.Count(letter => letter == ' ') == 1 ? name.Replace(' ', '\n') : name;

    private void OnClick() => onClick?.Invoke();
}
