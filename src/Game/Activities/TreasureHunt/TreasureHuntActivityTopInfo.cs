/*
 * Keeps the coin and energy counts above the treasure hunt up to date, and tells where each kind
 * of goods has its place on screen. Amounts come from the player's data and the energy limit from
 * the hunt, so it listens to both.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The counts above the treasure hunt: coins and energy.</summary>
public sealed class TreasureHuntActivityTopInfo : EventTopInfo
{
    public Text FTokenNumText = null!;
    public Text EnergyNumText = null!;
    public SceneObject FCoinIconObj = null!;
    public SceneObject EnergyIconObj = null!;

    private static TreasureHuntManager Hunt => TreasureHuntManager.Instance;

    /// <summary>
    /// Hammers and eyes have their places on the hunt's panel, not on this strip. While that panel
    /// is absent they fall through to the base class.
    /// </summary>
    public override SceneObject PlaceOf(GoodsType goods) => goods switch
    {
        GoodsType.FCoin => FCoinIconObj,
        GoodsType.Energy => EnergyIconObj,
        GoodsType.Hammer when Panel is { } panel => panel.HammerParentObj,
        GoodsType.Magic when Panel is { } panel => panel.EyeParentObj,
        _ => base.PlaceOf(goods),
    };

    /// <summary>
    /// Looked up at each use, so no reference to a closed panel is kept.
    /// </summary>
    [ReturnsLive]
    private static TreasureHuntPanel? Panel => App.Current.World.FindComponent<TreasureHuntPanel>();

    protected override void OnStart()
    {
        this.Listen(Hunt.GoodsChanged, Show);
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => Show());
        Show();
    }

    private void Show()
    {
        FTokenNumText.Text = Texts.Number(PlayerDataManager.Instance.GetGoods(GoodsType.FCoin));
        // With 12 energy and a limit of 30 this reads 12/30.
        EnergyNumText.Text = $"{PlayerDataManager.Instance.GetGoods(GoodsType.Energy)}/{Hunt.EnergyLimit}";
    }

    private void OnGetMoreEnergy()
    {
        // Checked at the tap, as the hunt may end while the strip is on screen.
        if (Hunt.IsActivated()) TreasureHuntOffers.Open(GoodsType.Energy);
        else ActivityDialogs.ShowEnded();
    }
}
