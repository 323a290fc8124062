using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Draws;

/// <summary>A won model or a character over a bar that grows by what was just won.</summary>
public sealed class CollectionProgressPanel : DrawPanel<CollectionProgress>
{
    public Text m_titleTxt = null!;
    public RewardPicture m_image = null!;
    public RewardPicture SmallImage = null!;
    public SceneObject NameRibbon = null!;
    public Text NameText = null!;
    public Image Backdrop = null!;
    public Image Fill = null!;
    public Text m_sliderText = null!;
    public AnimationEventListen m_animator = null!;
    public float m_duration = 1;

    protected override void OnStart()
    {
        m_titleTxt.Text = Data.Title;
        Backdrop.Sprite = Data.Backdrop;
        Backdrop.Owner.SetActive(Data.Backdrop != null);
        Data.ShowLarge(m_image);
        Data.ShowSmall(SmallImage);
        NameRibbon.SetActive(Data.PrizeName != "");
        NameText.Text = Data.PrizeName;
        m_sliderText.Text = Data.CountText;
        Fill.FillAmount = Data.ShareOf(Data.Before);
        m_animator.m_onStringDelegate = OnAnimationListen;
    }

    protected override void OnClosedByPlayer() => Data.OnClosed?.Invoke();

    private void OnAnimationListen(SceneObject source, string message)
    {
        if (message != "OpenFinished") return;

        HomeUi.PlaySound(Data.After == Data.Total ? "levelup" : "unlock");
        Animate.Float(this, () => Fill.FillAmount, share => Fill.FillAmount = share, Data.ShareOf(Data.After), m_duration);
    }
}
