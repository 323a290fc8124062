namespace Brenvale.Protocol;

/// <summary>What the garden is doing.</summary>
public enum CTreeStateType
{
    /// <summary>A run can be started.</summary>
    NotOpen = 0,

    /// <summary>Flowers are growing.</summary>
    OnHook = 1,

    /// <summary>The run is over and has flowers to pick.</summary>
    OnHookFinish = 2,

    /// <summary>The next run can start a little later.</summary>
    Cooling = 3,

    /// <summary>The day's runs are used up.</summary>
    EndTime = 4,

    /// <summary>The player can move to the greenhouse.</summary>
    CanUpDate = 5,
}
