/*
 * Shows one tab and reports taps on it through the callback given to Init. A tap does not mark the
 * tab by itself; the mark changes only through Init, OnSelectItem and OnUnSelectItem.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The tab of one personalised setting.</summary>
public sealed class MyWorldButton : Component
{
    public Text ButtonText = null!;

    /// <summary>Marks the chosen tab.</summary>
    public SceneObject LockImage = null!;

    private MyWorldPersonalizedSettingEnum currentSelectItem;
    private Action<MyWorldPersonalizedSettingEnum>? onClickCallBack;

    public void Init(MyWorldPersonalizedSettingEnum setting, int textId, Action<MyWorldPersonalizedSettingEnum>? onClick)
    {
        (currentSelectItem, onClickCallBack) = (setting, onClick);
        ButtonText.Text = Texts.Get(textId);
        Mark(false);
    }

    public void OnSelectItem() => Mark(true);

    public void OnUnSelectItem() => Mark(false);

    public void OnClick() => onClickCallBack?.Invoke(currentSelectItem);

    private void Mark(bool isMarked)
    {
        LockImage.SetActive(isMarked);
        // The chosen tab is disabled, so it can't be tapped again until it is unmarked.
        Get<Button>()!.Enabled = !isMarked;
    }
}
