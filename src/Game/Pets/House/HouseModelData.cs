using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>A model or floor of the small house, and how far the player is with it.</summary>
public sealed class HouseModelData(IslandRoom_RoomModel row) : HouseModelBase
{
    private const string PlanCaption = "{0}{1}";

    /// <summary>The only one that comes with the game.</summary>
    private const int FirstFloor = 1;

    public override int Id => row.Id;

    public override HouseModelType Type => (HouseModelType)row.FurnitureType;

    public override int Tag => HousePointTag.Model;

    public bool IsFloor => Type == HouseModelType.Ground;

    public override string Name => Texts.Get(row.Name);

    public string DrawName => string.Format(CultureInfo.InvariantCulture, PlanCaption, Texts.Get(TextId.PlanOf), Name);

    public override string IconName => $"icon_{row.FurniturePrefab.ToLowerInvariant()}";

    public string GrayIconPath => IconName + "_gray";

    public override int Order => row.Order;

    public override int SpacesNum => row.SpacesNum;

    public override int MinScaleRateNum => row.MinScale;

    public override int MaxScaleRateNum => row.MaxScale;

    /// <summary>The price of its plan in season tokens; null where they don't buy it.</summary>
    public int? PlanPrice
    {
        get
        {
            var way = IdList.Parse(row.DrawingUnlockType).IndexOf((int)HouseBuildUnlockType.Token);
            return way < 0 ? null : IdList.Number(row.DrawingUnlockVar.Split('_').ElementAtOrDefault(way));
        }
    }

    /// <summary>What making it costs, in home tokens.</summary>
    public int UnlockNeedTokenNum => IdList.Number(row.CompositeNeedToken.Split('_').ElementAtOrDefault(1));

    public HouseBuildState State { get; set; } = HouseBuildState.NotDrawing;

    /// <summary>The player has at least its plan.</summary>
    public bool IsOwned => State is HouseBuildState.Synthesized or HouseBuildState.Drawing or HouseBuildState.CanSynthesized;

    public override bool IsInUse => HadPlacedDecorateInSmallHouseNum > 0;

    public override bool HaveNewTag { get; set; }

    /// <summary>In a list, what can be made comes first, then what is made.</summary>
    internal int StateOrder => State switch
    {
        HouseBuildState.CanSynthesized => 4,
        HouseBuildState.Synthesized => 3,
        HouseBuildState.Drawing => 2,
        _ => 1,
    };

    public override void LoadTemplate(Action<SceneObject?> then)
    {
        if (Id == FirstFloor) then(Resources.Load<SceneObject>($"SmallHouse/Prefab/{row.FurniturePrefab}"));
        else BrenAssetBundleManager.GetCachedAsset($"house_{row.FurniturePrefab.ToLowerInvariant()}", then);
    }
}
