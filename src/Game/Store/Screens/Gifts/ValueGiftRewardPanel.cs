/*
 * Names the kit of the pack when the panel is created and offers two ways out: closing, or closing
 * and going on to the kit's page. The kit is asked of the gift manager at each use, not stored.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.OfferUi;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Leads to the kit of the value pack that was just bought.</summary>
public sealed class ValueGiftRewardPanel : Component
{
    public Text Info = null!;
    public ModelPicture KitImage = null!;

    private static Kit PackKit => GiftManager.Instance.GetValueGiftPackageKit();

    public void OnClickGoBt()
    {
        // The panel is hidden first, so that it does not stay behind when the screen changes.
        OnClickCloseBt();
        OpenKit(PackKit);
    }

    public void OnClickCloseBt() => Panels.HideUI(GameState.ValueGiftRewardPanel);

    protected override void OnCreated()
    {
        KitImage.Show(PackKit);
        Info.Text = Texts.Get(TextId.StoreKitOwned, KitName(PackKit));
    }
}
