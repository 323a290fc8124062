using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>
/// Measures how many rides a kit costs a player who leaves each one after five floors. It plays with the player's own storage, luck and
/// pieces, which are empty afterwards.
/// </summary>
internal static class FortuneRobot
{
    private const int MostRides = 1000;

    private static FortuneManager Tower => FortuneManager.Instance;

    /// <summary>The rides and relives until the fragments pay for all models; 0 rides when they never do.</summary>
    public static (int Rides, int Relives) Simulate()
    {
        Clear();
        var (rides, relives, total) = (0, 0, Tower.ModelHandler.GetTotalModelCount());
        var affordable = 0;
        while (affordable < total && rides < MostRides)
        {
            rides++;
            relives += Ride();
            affordable = CanUnlockModelCount();
            Log.Info($"[FortuneTower] canUnlockCount = {affordable},totalModelCount = {total}");
        }

        var result = affordable < total ? (0, 1) : (rides, relives);
        Log.Info($"[FortuneTower]【AI】总平均爬塔次数 = {result.Item1}");
        Log.Info($"[FortuneTower]【AI】总平均复活次数 = {result.Item2}");
        Clear();
        return result;
    }

    private static void Clear()
    {
        for (var step = 0; step < FortuneManager.GuideSteps; step++) Tower.FinishGuideStep(step);
        FortuneKeys.Storage.Clear();
        FortuneKeys.UnpaidPrizes.Clear();
        FortuneKeys.Luck.Remove();
        if (Tower.Character is not { } character) return;

        foreach (var form in (CharacterForm[])[CharacterForm.First, CharacterForm.Second])
            character.ChangePieceCount(-character.GetHadPieceCount(form), form);
    }

    /// <summary>Answers how many bombs there were.</summary>
    private static int Ride()
    {
        var bombs = 0;
        Tower.BeginRide(isNew: true);
        while (Tower.GetCurFloorId() < FortuneTowerData.FloorsToSafety)
        {
            if (!Tower.FloorDrawCard(0)[0].IsBomb) continue;
            bombs++;
            Tower.FloorRelive(EFortuneReliveType.Common);
        }

        Tower.EndRide(isLost: false);
        return bombs;
    }

    /// <summary>The models that the storage pays for one after another. Fragments that no ride has brought yet are not asked for.</summary>
    private static int CanUnlockModelCount()
    {
        var (storage, count) = (Tower.GetRewardStorage(), 0);
        foreach (var model in Tower.ModelHandler.Models)
        {
            var costs = model.FragList.Where(item => storage.ContainsKey(item.ItemId)).ToList();
            if (costs.Count == 0 || costs.Exists(item => storage[item.ItemId] < item.ItemCount)) break;

            costs.ForEach(item => storage[item.ItemId] -= item.ItemCount);
            count++;
        }

        return count;
    }
}
