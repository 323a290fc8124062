using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The model from the top floor fills the bar of its kit.</summary>
public sealed class FortuneRewardKitPanel : Component
{
    private const float Delay = 0.6f;

    public RewardPicture m_image = null!;
    public Text m_titleTxt = null!;
    public Image m_slider = null!;
    public Text m_sliderText = null!;

    protected override void OnStart()
    {
        var models = FortuneManager.Instance.ModelHandler;
        var (won, total) = (models.GetUnlockedCount(), models.GetTotalModelCount());
        m_image.ShowKit((Kit)models.Row.KitId);
        m_titleTxt.Text = LevelNames.Of((Kit)models.Row.KitId);
        m_sliderText.Text = KitLook.Unlocked(won, total);
        m_slider.FillAmount = (won - 1f) / total;
        Animate.Float(m_slider, () => m_slider.FillAmount, value => m_slider.FillAmount = value, (float)won / total, 1).Delay(Delay);
    }

    private void OnClickCancelBt()
    {
        UIManager.Instance.HideUI(GameState.FortuneRewardKitPanel);
        HomeUi.Find<FortuneLotteryDrawPanel>(GameState.FortuneLotteryDrawPanel).OrNone()?.OnExitHandler();
    }
}
