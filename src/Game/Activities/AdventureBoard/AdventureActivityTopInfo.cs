/*
 * Shows how many adventure dice and tokens the player has, and tells where each kind of goods has
 * its place on the screen. OnStart subscribes Show to the manager's GoodsChanged and then fills in
 * both numbers. A change that comes from a roll renews only the dice; the tokens wait for a call
 * of UpdateFTokenNumText or for the next change without a roll.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>The strip above the adventure board. Tokens are counted once the engine has arrived, everything else at once.</summary>
public sealed class AdventureActivityTopInfo : EventTopInfo
{
    public Text FTokenNumText = null!;
    public Text EnergyNumText = null!;
    public SceneObject FCoinIconObj = null!;
    public SceneObject EnergyIconObj = null!;

    private static AdventureManager Board => AdventureManager.Instance;

    public void UpdateFTokenNumText() => FTokenNumText.Text = Texts.Number(PlayerDataManager.Instance.GetGoods(GoodsType.Adventure_Token));

    /// <summary>
    /// Red dice have their place on the board itself; while no board is found, the base class
    /// answers for them.
    /// </summary>
    public override SceneObject PlaceOf(GoodsType goods) => goods switch
    {
        GoodsType.Adventure_Token => FCoinIconObj,
        GoodsType.Adventure_Dice => EnergyIconObj,
        GoodsType.Adventure_Red_Dice when App.Current.World.FindComponent<AdventurePanel>() is { } board => board.RedDiceObj,
        _ => base.PlaceOf(goods),
    };

    protected override void OnStart()
    {
        this.Listen(Board.GoodsChanged, Show);
        Show(isFromRoll: false);
    }

    private void Show(bool isFromRoll)
    {
        EnergyNumText.Text = Texts.Number(PlayerDataManager.Instance.GetGoods(GoodsType.Adventure_Dice));
        if (!isFromRoll) UpdateFTokenNumText();
    }

    private void OnGetMoreEnergy()
    {
        if (Board.IsActivated()) AdventureOffers.SellPack();
        else ActivityDialogs.ShowEnded();
    }
}
