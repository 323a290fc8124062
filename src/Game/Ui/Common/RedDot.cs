using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>The mark on a button behind which something waits. Only what can be collected makes it large and red.</summary>
public sealed class RedDot : Component
{
    public Sprite QuietPicture = null!;

    /// <summary>The player can only play, improve or look at something there.</summary>
    public bool IsQuiet
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>The player has been there already, or other dots come first.</summary>
    [NotStored]
    public bool IsSetBack
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public bool LooksQuiet => IsQuiet || IsSetBack;

    /// <param name="isNeeded">Whether something waits at all.</param>
    /// <param name="isPrize">Whether some of it can be collected.</param>
    public void Show(bool isNeeded, bool isPrize)
    {
        IsQuiet = !isPrize;
        Owner.SetActive(isNeeded);
    }

    protected override void OnCreated() => Refresh();

    private void Refresh() => Get<Image>()?.OverrideSprite = LooksQuiet ? QuietPicture : null;
}
