using Brenvale.Engine;

namespace Brenvale.Game.Store;

/// <summary>Makes every ending of a purchase reachable.</summary>
public sealed class StoreDebugOptions : IDebugOptions
{
    /// <summary>The status with which the next confirmed payment ends; 0 for the true one.</summary>
    public int NextPayStatus
    {
        get => Store.NextStatus;
        set => Store.NextStatus = value;
    }

    /// <summary>The next payment is booked, but the game learns of it only at its next start.</summary>
    public bool WithholdPayResult
    {
        get => Store.WithholdsResult;
        set => Store.WithholdsResult = value;
    }

    private static PracticeStore Store => App.Current.Get<PracticeStore>();
}
