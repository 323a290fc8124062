/*
 * Joins a decoration's config row with the player's stock of it. The number owned is the amount of
 * a goods type held by PlayerDataManager, and the copies in use are counted from the pet home and
 * the small house, so nothing here caches a count. What is left to place follows from these two
 * numbers.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>A kind of decoration. The player owns any number of copies, which stand in the pet home and in the small house.</summary>
public sealed class DecorateBagData(PetHome_HomeDecorate row) : HouseModelBase
{
    /// <summary>
    /// The row's id is part of the key, so each kind keeps its own new tag.
    /// </summary>
    private readonly StoredBool isNew = new($"DecorateNewTagKey_{row.Id}", KeyStore.Account);

    public override int Id => row.Id;

    public override HouseModelType Type => HouseModelType.Decorate;

    public override int Tag => HousePointTag.Decoration;

    public override string Name => Texts.Get(row.Name);

    public override string IconName => row.Icon;

    public override int Order => row.Order;

    public override int SpacesNum => row.SpacesNum;

    public override int MinScaleRateNum => row.MinScale;

    public override int MaxScaleRateNum => row.MaxScale;

    public GoodsType Goods => (GoodsType)row.GoodId;

    /// <summary>How many copies the player owns.</summary>
    public int Count => PlayerDataManager.Instance.GetGoods(Goods);

    public override int HadPlacedDecorateInPetHomePointNum =>
        PetHomeManager.Instance.GetDecorateDataList().Count(point => point.id == row.Id);

    public int GetPlacedPointCount() => HadPlacedDecorateInPetHomePointNum + HadPlacedDecorateInSmallHouseNum;

    /// <summary>
    /// With 5 owned, 2 on the island and 1 in the small house, 2 are left. If more stand than are
    /// owned, the result is 0, not negative.
    /// </summary>
    public int GetCanPlacedPointCount() => Math.Max(0, Count - GetPlacedPointCount());

    /// <summary>
    /// A kind of which the player owns none also counts as in use, since 0 &gt;= 0, and so
    /// DecorateItem offers no place button for it.
    /// </summary>
    public override bool IsInUse => GetPlacedPointCount() >= Count;

    public override bool HaveNewTag
    {
        get => isNew.Value;
        set => isNew.Value = value;
    }

    public void UpdateCount(int count) => PlayerDataManager.Instance.SetGoods(Goods, count);

    public override void LoadTemplate(Action<SceneObject?> then) =>
        then(Resources.Load<SceneObject>($"PetHome/Decorate/Prefab/{row.Prefab}"));
}
