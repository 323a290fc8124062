namespace Brenvale.Protocol;

/// <summary>Which flowers are picked, and whether diamonds double them.</summary>
public enum CTreeReceiveType
{
    Finished = 0,
    FinishedPaid = 1,

    /// <summary>What has grown so far, also after the end of the run.</summary>
    Grown = 2,
    GrownPaid = 3,
}
