using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Pets;

/// <summary>One piece of furniture of the pet home, and how far the player is with it.</summary>
public sealed class FurnitureData(PetHome_HomeFurniture row)
{
    /// <summary>The type of what flies above the island.</summary>
    public const int FlyingType = 999;

    private const int NoKit = -1;
    private const string NumberedName = "{0} {1}";
    private const string PlanCaption = "{0}{1}";

    public int FurnitureId => row.Id;

    /// <summary>It fits the build points of the same type.</summary>
    public int FurnitureType => row.FurnitureType;

    public int FurnitureOrder => row.Order;

    public int FurnitureValue => row.FurnitureValue;

    /// <summary>How far the camera stands from it, when the player looks at its build point.</summary>
    public int CameraDistance => row.CameraDistanceVar;

    /// <summary>The goods that stand for its plan.</summary>
    public int FurnitureNeedDrawId => row.CompositeNeedDrawing;

    /// <summary>What making it costs, in home tokens.</summary>
    public int FurnitureUnlockNeedToken => row.CompositeNeedToken;

    /// <summary>The ways to its plan, each with its value at the same place of <see cref="FurnitureUnlockVar"/>.</summary>
    public List<FurnitureUnlockType> UnlockTypes => HomeWays.TypesOf(row.DrawingUnlockType);

    public List<int> FurnitureUnlockVar => HomeWays.ValuesOf(row.DrawingUnlockVar);

    public string FurnitureName => row.FurnitureTheme == NoKit ? Texts.Get(row.NameNum)
        : string.Format(CultureInfo.InvariantCulture, NumberedName, Texts.Get(KitName), row.NameNum);

    public string FurnitureDrawName => string.Format(CultureInfo.InvariantCulture, PlanCaption, Texts.Get(TextId.PlanOf), FurnitureName);

    /// <summary>A bundle with a sprite of the same name.</summary>
    public string FurnitureIconPath => $"icon_{row.FurniturePrefab.ToLowerInvariant()}";

    public string FurnitureGrayIconPath => FurnitureIconPath + "_gray";

    /// <summary>The server knows who has made it or has its plan; whether the tokens suffice follows from their present count.</summary>
    public FurnitureState FurnitureState
    {
        get
        {
            var told = PetHomeManager.Instance.GetGlobalConfigData()?.furnitureStateDateList.Find(item => item.id == row.Id);
            if (told is null) return FurnitureState.NotDrawing;
            var state = (FurnitureState)told.state;
            if (state is not (FurnitureState.Drawing or FurnitureState.CanSynthesized)) return state;
            return PlayerDataManager.Instance.CanPay(GoodsType.PetHomeToken, FurnitureUnlockNeedToken)
                ? FurnitureState.CanSynthesized
                : FurnitureState.Drawing;
        }
    }

    /// <summary>It stands on some build point.</summary>
    public bool IsInUse => PetHomeManager.Instance.GetAllUnlockFurniturePointDataList().Exists(point => point.furnitureId == row.Id);

    /// <summary>Set from the making until the player has left the screen that shows it.</summary>
    public bool IsShowNewTag { get; set; }

    private int KitName => LocalModelManager.Instance.PetHome_HomeFurnitureKit.GetBeanById(row.FurnitureTheme)?.Name ?? 0;

    public SceneObject? LoadTemplate() => Resources.Load<SceneObject>($"PetHome/Builds/Prefabs/{row.FurniturePrefab}");
}
