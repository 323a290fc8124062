using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Asks the server before each ride how likely bombs are, and for a plan of its floors.</summary>
public sealed class FortuneHierarchyManager : InnerSingleton<FortuneHierarchyManager>
{
    private const int Switched = 1;
    private const int SwitchedOff = 2;

    private static readonly int[] fragmentsOfAModel =
        [(int)FragmentType.Fortune_Cmn2_Stamp, (int)FragmentType.Fortune_Cmn3_Balloon, (int)FragmentType.Fortune_Special_Frag];

    private readonly AccountLocal<bool> isReturnPlayer = new();
    private readonly AccountLocal<ProbabilityCfgGPConfig> tuning = new(() => new()
    {
        startBoomFloor = 3,
        boomProbability = 3.5f,
        boomUpProbability = 6,
    });
    private readonly AccountLocal<List<TowerFloorFlag>> plan = new(() => []);

    /// <summary>The tower deals by its own numbers while this is off.</summary>
    public bool IsEnable => CommonConfigManager.Instance.GetFortuneHierarchyABFlag() switch
    {
        Switched => GameManager.Instance?.GetAbTest() == 1,
        SwitchedOff => false,
        _ => true,
    };

    /// <summary>Null while the tower deals by its own numbers.</summary>
    public ProbabilityCfgGPConfig? Tuning => IsEnable ? tuning.Value : null;

    private static FortuneManager Tower => FortuneManager.Instance;

    public void Init() => PlayerDataManager.Instance.PlayerReturned.Add(_ => isReturnPlayer.Value = true);

    public FortuneUserHierarchy GetFortuneUserHierarchy() => isReturnPlayer.Value
        ? FortuneUserHierarchy.NewOrReturn
        : PlayerHierarchyHelper.GetPlayerHierarchy() switch
        {
            PlayerHierarchy.New => FortuneUserHierarchy.NewOrReturn,
            PlayerHierarchy.Ad => FortuneUserHierarchy.Free,
            PlayerHierarchy.IceBreaking or PlayerHierarchy.Small => FortuneUserHierarchy.Small,
            PlayerHierarchy.MediumAndSmall or PlayerHierarchy.Medium => FortuneUserHierarchy.Medium,
            PlayerHierarchy.LargeAndMedium or PlayerHierarchy.Large => FortuneUserHierarchy.Large,
            _ => FortuneUserHierarchy.None,
        };

    /// <summary>Fetches the plan of the next ride. A failure is told to the player, who can try again.</summary>
    /// <param name="onReady">The ride can begin.</param>
    /// <param name="onFailed">The player has given up.</param>
    public void RequestPlan(Action onReady, Action? onFailed = null)
    {
        if (!IsEnable)
        {
            onReady();
            return;
        }

        NetWorkManager.Instance.Send<FortuneHierarchyData>(
            NetMessageId.FORTUNE_GET_USERHIRRARCHY_DATA, (int)GetFortuneUserHierarchy(), reply =>
            {
                if (!ActivityDialogs.Accept(reply, onFailed)) return;
                if (reply.Data is { } data) Apply(data);
                onReady();
            }, ActivityDialogs.Quiet);
    }

    /// <summary>What the plan of this ride says of a floor, from 0.</summary>
    public TowerFloorFlag GetTowerFloorFlag(int floorId) =>
        IsEnable ? plan.Value.ElementAtOrDefault(floorId) : TowerFloorFlag.Normal;

    /// <summary>The player has the common fragments of the next two models and lacks the rarest one for both.</summary>
    public bool GetIsNeedFragment()
    {
        var models = Tower.ModelHandler.LockedModels.Take(2).ToList();
        var storage = Tower.GetRewardStorage();
        return models.Count == 2
            && Array.TrueForAll(fragmentsOfAModel, id => storage.GetValueOrDefault(id) >= models.Sum(model => NeedOf(model, id)))
            && models.TrueForAll(model => storage.GetValueOrDefault(Rarest) < NeedOf(model, Rarest));
    }

    internal void Apply(FortuneHierarchyData data)
    {
        if (data.probabilityCfgGPConfig is { } numbers) tuning.Value = numbers;
        plan.Value = data.fortuneFloorCfgGPConfig is { id: > 0 } floors && TakesPlan() ? floors.GetFortuneFloorFlag() : [];
    }

    private static int Rarest => (int)FragmentType.Fortune_Special_RareFrag;

    private static int NeedOf(FortuneModelData model, int fragment) =>
        model.FragList.Where(item => item.ItemId == fragment).Sum(item => item.ItemCount);

    /// <summary>New players are led only once; those who pay little, while their kit is still young.</summary>
    private bool TakesPlan()
    {
        switch (GetFortuneUserHierarchy())
        {
            case FortuneUserHierarchy.Free or FortuneUserHierarchy.Small:
                return Tower.ModelHandler.GetUnlockedCount() <= CommonConfigManager.Instance.GetFortuneHierarchyModelCount();
            case FortuneUserHierarchy.NewOrReturn when FortuneKeys.PlanOfNewPlayer.Value == FortuneKeys.Activity:
                return false;
            case FortuneUserHierarchy.NewOrReturn:
                FortuneKeys.PlanOfNewPlayer.Value = FortuneKeys.Activity;
                return true;
            default:
                return true;
        }
    }
}
