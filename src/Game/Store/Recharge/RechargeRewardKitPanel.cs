/*
 * Counts the kit's unlocked levels when the panel is created and animates the bar up to that
 * share. The claimed level has to be unlocked before, or the count misses it.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Shows, after a claim, how much of the kit the player owns.</summary>
public sealed class RechargeRewardKitPanel : Component
{
    private const float OpenTime = 0.3f;
    private const float FillTime = 1;

    public Text Title = null!;
    public Text SliderText = null!;
    public Image Fill = null!;
    public ModelPicture KitImage = null!;

    public void OnClickCancelBt() => Panels.HideUI(GameState.CumulateRechargeRewardKitPanel);

    protected override void OnCreated()
    {
        var kit = (Kit)CumulateRechargeManager.Instance.GetLevelKitId();
        var levels = PlayerData.GetKitLevelList(kit);
        // The total is a float of at least 1, so the shares below are fractions and an empty kit
        // does not divide by zero.
        var (owned, total) = (levels.Count(level => PlayerData.GetIsUnlocked((PuzzleName)level)), Math.Max(levels.Count, 1f));
        (Title.Text, SliderText.Text) = (KitName(kit), KitLook.Unlocked(owned, levels.Count));
        KitImage.Show(kit);
        // Starts one level short to show the gain: with 3 of 10 owned, the bar runs from 0.2 to
        // 0.3.
        Fill.FillAmount = Math.Max(owned - 1, 0) / total;
        Animate.Float(Fill, () => Fill.FillAmount, part => Fill.FillAmount = part, owned / total, FillTime).Delay(OpenTime);
    }
}
