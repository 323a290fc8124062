/*
 * Shows the player's rank, both token balances and one item for each past kit. Rank and kits are
 * filled once, in OnStart, while the balances are set in OnCreated and again whenever goods
 * change, so spending tokens while the panel is open updates them.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Arena;

/// <summary>The kits of past seasons, the newest first. Their models are sold at the kits.</summary>
public sealed class ArenaLastSeasonsStorePanel : Component
{
    public ArenaTierController Tier = null!;
    public Text TierName = null!;
    public Text ArenaTokenNumText = null!;
    public Text ArenaToken2NumText = null!;
    public SceneObject Kits = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    protected override void OnStart()
    {
        Tier.SetData(Arena.FrontSeasonArenaLevel);
        TierName.Text = Arena.GetTierNameById(Arena.FrontSeasonArenaLevel);
        // Copies are made in loop order, so ids 3, 5, 8 appear as 8, 5, 3. AsEnumerable selects
        // the Reverse that leaves its source untouched.
        foreach (var kit in Arena.GetLastSeasonKitIds().AsEnumerable().Reverse())
            KitItem.TemplateOf(isActivity: false).Copy(Kits).Get<KitItem>()!.SetKitName((Kit)kit);
    }

    protected override void OnCreated()
    {
        this.Listen(PlayerDataManager.Instance.GoodsChanged, _ => RefreshTokens());
        RefreshTokens();
    }

    private void RefreshTokens() =>
        (ArenaTokenNumText.Text, ArenaToken2NumText.Text) = (Texts.Number(Arena.GetCurrentTokens()), Texts.Number(Arena.GetToken2()));

    private void OnClickArenaTierTipBtn() => HomeUi.Tell(Arena.DescribeTiers(), Texts.Get(TextId.KitUnderstood));

    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.ArenaLastSeasonsStorePanel);
}
