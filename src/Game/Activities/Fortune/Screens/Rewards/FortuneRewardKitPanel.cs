/*
 * Shows how far the kit has come once a model is won: the start reads the unlocked and total
 * counts and moves the bar up to them, and the cancel button hides the panel before it stops the
 * ride, if the draw panel is found.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The model from the top floor fills the bar of its kit.</summary>
public sealed class FortuneRewardKitPanel : Component
{
    private const float Delay = 0.6f;

    public RewardPicture Image = null!;
    public Text TitleTxt = null!;
    public Image Slider = null!;
    public Text SliderText = null!;

    protected override void OnStart()
    {
        var models = FortuneManager.Instance.ModelHandler;
        var (won, total) = (models.GetUnlockedCount(), models.GetTotalModelCount());
        Image.ShowKit((Kit)models.Row.KitId);
        TitleTxt.Text = LevelNames.Of((Kit)models.Row.KitId);
        SliderText.Text = KitLook.Unlocked(won, total);
        // The new model is counted already, so the bar starts one model back: 3 of 8 moves from
        // 0.25 to 0.375.
        Slider.FillAmount = (won - 1f) / total;
        Animate.Float(Slider, () => Slider.FillAmount, value => Slider.FillAmount = value, (float)won / total, 1).Delay(Delay);
    }

    private void OnClickCancelBt()
    {
        UIManager.Instance.HideUI(GameState.FortuneRewardKitPanel);
        HomeUi.Find<FortuneLotteryDrawPanel>(GameState.FortuneLotteryDrawPanel).OrNone()?.StopRide();
    }
}
