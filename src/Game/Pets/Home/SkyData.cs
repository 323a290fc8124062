using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Pets;

/// <summary>One sky of the island. The player owns it as goods.</summary>
public sealed class SkyData(PetHome_HomeSky row)
{
    public int SkyId => row.Id;

    public int OrderId => row.Ord;

    /// <summary>The ways to it, each with its value at the same place of <see cref="SkyUnlockVar"/>.</summary>
    public List<FurnitureUnlockType> UnlockTypes => HomeWays.TypesOf(row.SkyUnlockType);

    public List<int> SkyUnlockVar => HomeWays.ValuesOf(row.SkyUnlockVar);

    public int FurnitureValue => row.FurnitureValue;

    public GoodsType Goods => (GoodsType)row.SkyGoodId;

    /// <summary>A bundle with a sprite of the same name.</summary>
    public string SkyIconPath => row.SkyIcon.ToLowerInvariant();

    public string SkyName => Texts.Get(row.Name);

    /// <summary>What hangs in this sky.</summary>
    public SceneObject? LoadTemplate() => Resources.Load<SceneObject>($"PetHome/Sky/Prefabs/{row.SkyConfigure}");

    /// <summary>It can't simply be bought.</summary>
    public bool ShowLock => !UnlockTypes.Exists(way =>
        way is FurnitureUnlockType.Coin or FurnitureUnlockType.Lv or FurnitureUnlockType.Diamond or FurnitureUnlockType.Token);

    public bool IsOwned => PlayerDataManager.Instance.GetGoods(Goods) > 0;

    /// <summary>Set when it was bought or won, until the player has seen the list of skies.</summary>
    public bool IsShowNewTag { get; set; }
}
