using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The ride that is under way. All of it is stored on the device, so that a ride can go on after a kill.</summary>
public sealed class FortuneTowerData
{
    public const int MAX_FLOOR = 20;
    public const int TopFloor = MAX_FLOOR - 1;

    /// <summary>Every fifth floor has no bomb.</summary>
    public const int FloorsToSafety = 5;

    /// <summary>What the ride straight to the top leaves of each reward.</summary>
    public const float WinDirectRatio = 0.85f;

    private const int AdFlow = 4;
    private const int NextFloorAfterRelive = 9;

    /// <summary>The floors at which a phase ends: a phase without a bomb costs luck, and several bombs bring some.</summary>
    private static readonly int[] phaseEnds = [8, 13, 17];

    private readonly FortuneBombChance chance = new();
    private List<FortuneFloorData>? floors;
    private bool isReliveReported;
    private bool hasRelived;
    private bool isDirect;

    /// <summary>From 0.</summary>
    public int CurFloorId => FortuneKeys.Floor.Value;

    /// <summary>The relives of this ride that raise the price of the next one.</summary>
    public int ReliveTimes => FortuneKeys.Relives.Value;

    /// <summary>Null while no ride is under way.</summary>
    public FortuneFloorData? CurFloorData => Floors.ElementAtOrDefault(CurFloorId);

    public IReadOnlyList<FortuneFloorData> Floors => floors ??= Read();

    public bool IsUnderWay => Floors.Count > 0;

    public bool IsAtTop => CurFloorId == TopFloor;

    internal int BombTimes => Bombs.Sum();

    private static int[] Bombs
    {
        get => [.. FortuneKeys.BombsByPhase.Value.Split('_').Select(IdList.Number).Concat([0, 0, 0]).Take(phaseEnds.Length)];
        set => FortuneKeys.BombsByPhase.Value = string.Join('_', value);
    }

    /// <summary>The floors whose bomb has exploded, in the order of the ride. No floor has a second one.</summary>
    private static List<int> Exploded => IdList.Parse(FortuneKeys.ExplodedFloors.Value);

    private static FortuneManager Tower => FortuneManager.Instance;

    /// <summary>Whether a floor, from 0, has no bomb. The top is one of them.</summary>
    public static bool IsSafe(int floorId) => (floorId + 1) % FloorsToSafety == 0;

    /// <summary>Deals the cards, unless the ride goes on after an interruption.</summary>
    internal void Start(IReadOnlyList<FortuneRewardPoolData> pools)
    {
        chance.Start(FortuneHierarchyManager.Instance.Tuning, Tower.GetLuckyRate());
        if (IsUnderWay)
        {
            RestoreChance();
            return;
        }

        floors = FortuneDeal.Floors(pools);
        Save();
    }

    /// <summary>Decides whether the next card is a bomb.</summary>
    internal bool DrawsBomb()
    {
        if (!Tower.IsGuideComplete() || CurFloorId < chance.StartFloor || IsSafe(CurFloorId) || Exploded.Contains(CurFloorId)) return false;

        var isBomb = FortuneHierarchyManager.Instance.GetTowerFloorFlag(CurFloorId) switch
        {
            TowerFloorFlag.NotBoom => false,
            TowerFloorFlag.Boom => true,
            _ => App.Current.Rng.Range(0f, 100f) <= chance.Percent,
        };
        if (isBomb) CountBomb();
        return isBomb;
    }

    internal void AddFloor()
    {
        if (IsAtTop) return;

        FortuneKeys.Floor.Value++;
        chance.Rise(CurFloorId);
        if (!hasRelived || isReliveReported) return;

        isReliveReported = true;
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.ad_request, AdFlow, CurFloorId + 1, NextFloorAfterRelive);
    }

    internal void Relive(EFortuneReliveType type)
    {
        if (type == EFortuneReliveType.Common) FortuneKeys.Relives.Value++;
        hasRelived = true;
        chance.Clear();
    }

    /// <summary>Rides to the top; answers what the floors on the way give.</summary>
    internal List<FortuneItemData> WinDirect()
    {
        isDirect = true;
        List<FortuneItemData> won = [.. Floors.Skip(CurFloorId).SkipLast(1).Select(floor => floor.Reward.Scaled(WinDirectRatio))];
        FortuneKeys.Floor.Value = TopFloor;
        return won;
    }

    internal void RemoveTopReward()
    {
        if (Floors is not [.., { ItemDatas.Count: > 0 } top]) return;

        top.RemoveReward();
        Save();
    }

    /// <summary>Changes the player's luck by the bombs of this ride, unless it went straight to the top.</summary>
    internal void SettleLuck()
    {
        if (isDirect || !Tower.IsGuideComplete()) return;

        foreach (var (last, bombs) in phaseEnds.Zip(Bombs))
        {
            var isPassed = CurFloorId >= last;
            if (isPassed || bombs > 0) Tower.AddLuckyRate(bombs - 1);
            if (!isPassed) return;
        }
    }

    /// <summary>Forgets the ride.</summary>
    internal void Clear()
    {
        (floors, isDirect) = ([], false);
        StoredKey[] keys =
        [
            FortuneKeys.Floors, FortuneKeys.Floor, FortuneKeys.Relives, FortuneKeys.BombsByPhase, FortuneKeys.ExplodedFloors,
            FortuneKeys.BombCard, FortuneKeys.TopPrize, FortuneKeys.ReliveByVideo, FortuneKeys.ReliveByPurchase,
        ];
        foreach (var key in keys) key.Remove();
    }

    /// <summary>Cards that can't be read end the ride.</summary>
    private static List<FortuneFloorData> Read()
    {
        var stored = FortuneKeys.Floors.ReadRecord<FortuneRecordData>()?.floorDataList ?? [];
        return stored.Count == MAX_FLOOR && stored.TrueForAll(floor => floor is { ItemDatas.Count: > 0 }) ? stored : [];
    }

    private void Save() => FortuneKeys.Floors.Value = Json.Write(new FortuneRecordData { floorDataList = floors! });

    /// <summary>Bombs become likelier with each floor since the last one.</summary>
    private void RestoreChance()
    {
        var lastBomb = Exploded.LastOrDefault();
        if (lastBomb > 0) chance.Clear();
        for (var floor = lastBomb + 1; floor <= CurFloorId; floor++) chance.Rise(floor);
    }

    private void CountBomb()
    {
        FortuneKeys.ExplodedFloors.Value = string.Join('_', Exploded.Append(CurFloorId));
        var phase = Array.FindIndex(phaseEnds, last => CurFloorId <= last);
        if (phase < 0) return;

        var bombs = Bombs;
        bombs[phase]++;
        Bombs = bombs;
    }
}
