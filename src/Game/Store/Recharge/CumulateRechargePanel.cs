/*
 * Draws what the config tables hold at once, then asks the server for the rest. Load sends the
 * request and OnLoaded starts the countdown, reports an ended activity, or offers a retry that
 * runs Load again. The exits here lead through Close, which also raises PanelClosed.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The screen of the top-up gifts: their kit, rule, time and track.</summary>
public sealed class CumulateRechargePanel : Component
{
    public Text KitNameText = null!;
    public Text RuleText = null!;
    public Text LeftTimeText = null!;
    public SceneObject TimeImage = null!;
    public ModelPicture KitImage = null!;
    public RechargeLevelExchange LevelExchange = null!;

    private static CumulateRechargeManager Recharge => CumulateRechargeManager.Instance;

    public void Close()
    {
        Panels.HideUI(GameState.CumulateRechargePanel);
        Recharge.PanelClosed.Raise(Recharge.IsEnd());
    }

    public void OnGotoBuyButtonClick()
    {
        Close();
        PlayerData.OnGoToShopStore(GoodsType.Diamond);
    }

    protected override void OnStart()
    {
        Recharge.ClickCumulateRechargeIcon();

        // A player who has found the screen needs no announcement of it.
        UserData.SetBoolean(CumulateRechargeManager.PoppedUpKey, true, KeyStore.Account);
        KitImage.Show((Kit)Recharge.GetLevelKitId());
        KitNameText.Text = Texts.Get(Recharge.MetaData.LanguageId);
        RuleText.Text = Texts.Get(Recharge.MetaData.Rule);
        // Stays hidden until OnLoaded has a deadline from the server to count down to.
        TimeImage.SetActive(false);
        LevelExchange.Init();
        if (Recharge.IsActivated()) Load();
        else Tell(Texts.Get(TextId.ActivityEnded), Close);
    }

    private void Load() => Recharge.RequestActivityGlobalConfigData(isShowLoading: true, OnLoaded);

    private void OnLoaded(bool isLoaded)
    {
        // The reply can come after the screen is gone, and then its texts must not be touched.
        if (this == null) return;
        if (!isLoaded) RequestDialogs.AskToRetry(TextId.NoConnection, Load, Close);
        else if (Recharge.IsEnd()) Tell(Texts.Get(TextId.ActivityEnded), Close);
        else
        {
            TimeImage.SetActive(true);
            // The deadline is the one the reply has just set. At 0 seconds the label changes to
            // the notice that the activity has ended.
            Countdown.Show(LeftTimeText, Recharge.End, seconds =>
                seconds > 0 ? Texts.Get(TextId.TimeLeft) + U2TimeUtils.CommonTimeFormat(seconds) : Texts.Get(TextId.KitActivityEnded));
        }
    }
}
