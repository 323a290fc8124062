/*
 * Shows a collection in two steps: OnStart fills in the texts and pictures and sets the bar to the
 * share before the prize, then the opening animation's message makes the bar grow to the share
 * after it.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Draws;

/// <summary>A won model or a character over a bar that grows by what was just won.</summary>
public sealed class CollectionProgressPanel : DrawPanel<CollectionProgress>
{
    public Text TitleTxt = null!;
    public RewardPicture Image = null!;
    public RewardPicture SmallImage = null!;
    public SceneObject NameRibbon = null!;
    public Text NameText = null!;
    public Image Backdrop = null!;
    public Image Fill = null!;
    public Text SliderText = null!;
    public AnimationEventListener Animator = null!;
    public float Duration = 1;

    protected override void OnStart()
    {
        TitleTxt.Text = Data.Title;
        Backdrop.Sprite = Data.Backdrop;
        Backdrop.Owner.SetActive(Data.Backdrop != null);
        Data.ShowLarge(Image);
        Data.ShowSmall(SmallImage);
        NameRibbon.SetActive(Data.PrizeName != "");
        NameText.Text = Data.PrizeName;
        SliderText.Text = Data.CountText;
        // With 3 of 10 before and 4 after, the bar starts at 0.3 while the text above already says
        // 4.
        Fill.FillAmount = Data.ShareOf(Data.Before);
        Animator.OnStringDelegate = OnAnimationListen;
    }

    protected override void OnClosedByPlayer() => Data.OnClosed?.Invoke();

    private void OnAnimationListen(SceneObject source, string message)
    {
        // Growth waits for this message, so that the player sees it; other messages are ignored.
        if (message != "OpenFinished") return;

        // Only reaching the total exactly plays "levelup"; surplus pieces, such as 11 of 10, play
        // "unlock".
        HomeUi.PlaySound(Data.After == Data.Total ? "levelup" : "unlock");
        Animate.Float(this, () => Fill.FillAmount, share => Fill.FillAmount = share, Data.ShareOf(Data.After), Duration);
    }
}
