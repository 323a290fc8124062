using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>How likely the next card is a bomb. It rises with each floor, and starts again from nothing after a relive.</summary>
internal sealed class FortuneBombChance
{
    private const float NormalLuck = 30;
    private const float HelpOfGoodLuck = 0.1f;
    private const float HarmOfBadLuck = 7;

    private ProbabilityCfgGPConfig tuning = OwnNumbers;
    private float luck = NormalLuck;
    private float sum;

    /// <summary>The first floor with a bomb, from 0.</summary>
    public int StartFloor => tuning.startBoomFloor;

    public float Percent { get; private set; }

    private static ProbabilityCfgGPConfig OwnNumbers => new() { startBoomFloor = 3, boomProbability = 3.5f, boomUpProbability = 5.5f };

    /// <summary>A ride begins.</summary>
    /// <param name="numbers">The server's; null for the tower's own.</param>
    public void Start(ProbabilityCfgGPConfig? numbers, float luckyRate)
    {
        (tuning, luck) = (numbers ?? OwnNumbers, luckyRate);
        sum = Percent = tuning.boomProbability;
    }

    /// <summary>The ride has reached a floor.</summary>
    public void Rise(int floorId)
    {
        if (FortuneTowerData.IsSafe(floorId)) return;

        sum += tuning.boomProbability + tuning.boomUpProbability * ((floorId + 1) / FortuneTowerData.FloorsToSafety);
        Percent = Math.Max(sum + (NormalLuck - luck) * (luck > NormalLuck ? HelpOfGoodLuck : HarmOfBadLuck), 0);
    }

    public void Clear() => sum = Percent = 0;
}
