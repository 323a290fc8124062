using Brenvale.Engine;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>
/// A ride: <see cref="TowerStart"/>, a <see cref="FloorDrawCard"/> for each floor, <see cref="FloorRelive"/> after a bomb, and
/// <see cref="TowerQuit"/>. What it wins is booked in the step that wins it, before any animation.
/// </summary>
public sealed partial class FortuneManager
{
    private const int RidesUntilPiece = 15;
    private const float LeastLuck = 25;
    private const float MostLuck = 35;

    /// <summary>The last card was a bomb, and the ride has not gone on since.</summary>
    public bool IsGotBomb => GetExceptionExitBombCardIndex() >= 0;

    /// <summary>A ride is under way. After a kill it waits on its floor, and the player may go on.</summary>
    public bool HasOpenRide => TowerData.IsUnderWay && !TowerData.IsAtTop;

    /// <summary>What the top has given; null before the ride is there.</summary>
    public FortuneTopPrize? TopPrize => FortuneKeys.TopPrize.ReadRecord<FortuneTopPrize>();

    /// <summary>The ride takes its rewards with it if it ends now.</summary>
    private bool IsLost => IsGotBomb && !TowerData.IsAtTop;

    /// <summary>
    /// Begins a ride, or goes on with one that was interrupted. Its ticket is paid. A new ride counts for the daily tasks and the travel
    /// diary.
    /// </summary>
    public void TowerStart()
    {
        var isNew = !HasOpenRide;
        if (isNew && !IsFinished()) FortuneReports.Begin();
        BeginRide(isNew);
    }

    /// <summary>The floor, from 0.</summary>
    public int GetCurFloorId() => TowerData.CurFloorId;

    /// <summary>The cards of this floor in random order, to be shown before they are turned over.</summary>
    public List<FortuneItemData> FloorStart()
    {
        List<FortuneItemData> cards = [.. TowerData.CurFloorData?.ItemDatas ?? []];
        cards.Shuffle();
        return cards;
    }

    /// <summary>
    /// Turns a card. The answer shows what lies where: the bomb under the player's finger, or the reward, which is then won and the
    /// ride on the next floor. It is empty when no card can be turned.
    /// </summary>
    public List<FortuneItemData> FloorDrawCard(int drawIndex)
    {
        if (IsGotBomb || TowerData.IsAtTop || TowerData.CurFloorData is not { } floor) return [];

        if (TowerData.DrawsBomb())
        {
            FortuneKeys.BombCard.Value = drawIndex;
            App.Current.Get<Settings>().SaveAgainstKill();
            return floor.Turn(FortuneItemData.Bomb, drawIndex);
        }

        RewardHandler.AddRewardCache(floor.Reward.ItemId, floor.Reward.ItemCount);
        TowerData.AddFloor();
        if (TowerData.IsAtTop) WinTop(isDirect: false);
        App.Current.Get<Settings>().SaveAgainstKill();
        return floor.Turn(floor.Reward, drawIndex);
    }

    /// <summary>Goes on after a bomb; the relive is paid. The next card of this floor is no bomb.</summary>
    public void FloorRelive(EFortuneReliveType reliveType)
    {
        FortuneKeys.BombCard.Remove();
        ClearFortuneAdRelieveExceptionVar();
        ClearFortuneBuyRelieveExceptionVar();
        TowerData.Relive(reliveType);
        App.Current.Get<Settings>().SaveAgainstKill();
    }

    /// <summary>Rides straight to the top, which is paid. Answers what the floors on the way have given.</summary>
    public OrderedDictionary<int, int> WinDirect()
    {
        OrderedDictionary<int, int> won = [];
        if (!TowerData.IsUnderWay || TowerData.IsAtTop) return won;

        FortuneKeys.BombCard.Remove();
        foreach (var item in TowerData.WinDirect())
        {
            won[item.ItemId] = won.GetValueOrDefault(item.ItemId) + item.ItemCount;
            RewardHandler.AddRewardCache(item.ItemId, item.ItemCount);
        }

        WinTop(isDirect: true);
        return won;
    }

    /// <summary>
    /// Ends the ride. Its rewards go into the storage, unless it ends on a bomb, which takes them all. Call it as soon as the player has
    /// decided, and show the rewards from a copy of <see cref="GetRewardCache"/>.
    /// </summary>
    /// <param name="onPaid">Runs when the player has the pieces of the character, too. With false they come at the next login.</param>
    public void TowerQuit(bool isGiveUp, Action<bool>? onPaid = null)
    {
        if (TowerData.IsUnderWay)
        {
            var isLost = IsLost;
            FortuneReports.Quit(isGiveUp, isLost);
            EndRide(isLost);
        }

        FortunePrizes.Pay(onPaid);
    }

    /// <summary>The place of the bomb that the player has turned over; -1 without one.</summary>
    public int GetExceptionExitBombCardIndex() => FortuneKeys.BombCard.Value;

    public int GetReliveTimes() => TowerData.ReliveTimes;

    /// <summary>The cards of the top floor.</summary>
    public IReadOnlyList<FortuneItemData> GetTopItemDatas() => TowerData.Floors.LastOrDefault()?.ItemDatas ?? [];

    /// <summary>What a safe floor, from 0, can give.</summary>
    public IReadOnlyList<FortuneItemData> GetSafetyItemDatas(int floorId) =>
        pools.RewardsOf(floorId, IsShowCharacterSecondData());

    /// <summary>The next safe floor, from 0; null when only the top is left.</summary>
    public int? GetNearBySafeFloor()
    {
        for (var floor = GetCurFloorId() + 1; floor < FortuneTowerData.TopFloor; floor++)
        {
            if (FortuneTowerData.IsSafe(floor)) return floor;
        }

        return null;
    }

    public OrderedDictionary<int, int> GetRewardCache() => RewardHandler.GetRewardCache();

    public OrderedDictionary<int, int> GetRewardStorage() => RewardHandler.GetRewardStorage();

    public float GetLuckyRate() => FortuneKeys.Luck.Value;

    internal void AddLuckyRate(float count) =>
        FortuneKeys.Luck.Value = Math.Clamp(GetLuckyRate() + count, LeastLuck, MostLuck);

    /// <summary>After many rides without a piece of the character the next one gives some.</summary>
    internal bool IsLuckyWinNoCharacterFragTakeEffect() => FortuneKeys.RidesWithoutPiece.Value >= RidesUntilPiece;

    internal void BeginRide(bool isNew)
    {
        if (isNew)
        {
            SettleInterruptedRide();
            AddParticipationCount();
        }

        TowerData.Start(pools.Of(IsShowCharacterSecondData()));
        App.Current.Get<Settings>().SaveAgainstKill();
    }

    internal void EndRide(bool isLost)
    {
        if (!isLost) CountRidesWithoutPiece();
        TowerData.SettleLuck();
        SettleRide(isLost);
    }

    /// <summary>
    /// An interrupted ride waits for the player. One that was at the top is collected, and so is one whose tower has closed, unless it
    /// stands on a bomb.
    /// </summary>
    private void SettleInterruptedRide(bool isTowerClosed = false)
    {
        if (HasOpenRide && !RewardHandler.IsCollected && !isTowerClosed) return;

        if (TowerData.IsAtTop) GiveTopModel();
        SettleRide(IsLost);
    }

    private void SettleRide(bool isLost)
    {
        if (isLost) RewardHandler.ClearRewardCache();
        else RewardHandler.Collect();
        TowerData.Clear();
        App.Current.Get<Settings>().SaveAgainstKill();
    }

    /// <summary>Gives the next model of the kit, and with some luck a piece of the character, which is certain without a model.</summary>
    private void WinTop(bool isDirect)
    {
        var model = ModelHandler.Next?.Level ?? PuzzleName.None;
        var piece = GetTopItemDatas()[^1];
        var winsPiece = model == PuzzleName.None
            || (!RewardHandler.HasCacheGotCharacterFrag() && (isDirect || App.Current.Rng.Range(0f, 1f) <= (float)piece.ItemRate));
        if (winsPiece) RewardHandler.AddRewardCache(piece.ItemId, piece.ItemCount);
        FortuneKeys.TopPrize.Value = Json.Write(new FortuneTopPrize(model, winsPiece ? piece : null));
        App.Current.Get<Settings>().SaveAgainstKill();
        if (model == PuzzleName.None) return;

        GiveTopModel();
        TowerData.RemoveTopReward();
    }

    private void GiveTopModel()
    {
        if (TopPrize is { Model: not PuzzleName.None } prize) ModelHandler.ForceUnlockModel(prize.Model);
    }

    private void CountRidesWithoutPiece() => FortuneKeys.RidesWithoutPiece.Value =
        RewardHandler.HasCacheGotCharacterFrag() ? 0 : FortuneKeys.RidesWithoutPiece.Value + 1;

    /// <summary>Days without a ride bring luck.</summary>
    private void AddParticipationCount()
    {
        FortuneKeys.Rides.Value++;
        var days = FortuneKeys.LastRide.Value is { } last ? (TimeManager.Now.Date - last.Date).Days : 0;
        if (days >= 2) AddLuckyRate(days - 1);
        FortuneKeys.LastRide.Set(TimeManager.Now);
    }
}
