/*
 * Fills the announcement with the period, the buff and the kit, which it reads from the manager
 * once at the start. The start button opens the collection in the activity hub and then closes the
 * poster through the close button's handler.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>Announces the limited collection.</summary>
public sealed class LimitedCollectPopPanel : Component
{
    public Text ActivityTimeText = null!;
    public Text KitNameText = null!;
    public Text InfoText = null!;
    public RewardPicture BufferImage = null!;

    public void OnStartBtnCallBack()
    {
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.LimitedCollect);
        OnCloseBtnCallBack();
    }

    public void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.LimitedCollectPopPanel);

    protected override void OnStart()
    {
        var manager = LimitedCollectManager.Instance;
        var buff = (GoodsType)manager.GetCurBufferGoodsId();
        // There are only two names: any goods other than the visa buffer, also the 0 of a missing
        // table row, get the passport text.
        var buffName = Texts.Get(buff == GoodsType.LimitedCollect_VisaBuffer ? TextId.CollectVisa : TextId.CollectPassport);
        ActivityTimeText.Text = manager.GetPosterTime();
        InfoText.Text = Texts.Get(TextId.CollectAnnouncement, buffName);
        // When the kit id has no data, as may happen with 0, the name text is left as it is.
        if (PlayerDataManager.Instance.GetKitDataById((Kit)manager.GetLevelKitId()) is { } kit) KitNameText.Text = Texts.Get(kit.KitNameID);
        BufferImage.ShowGoods(buff);
    }
}
