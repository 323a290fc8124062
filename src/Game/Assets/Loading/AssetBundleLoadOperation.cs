using Brenvale.Engine;

namespace Brenvale.Game.Assets;

/// <summary>The download or opening of a bundle, for which routines can wait. Everybody who asks during one download shares it.</summary>
public sealed class AssetBundleLoadOperation : IWaitable
{
    private const float ProgressStep = 0.05f;
    private float progress;

    /// <summary>The open bundle; null until it is open, after a failure, and when nobody wanted it open.</summary>
    public Bundle? Bundle { get; internal set; }

    public string? Error { get; internal set; }

    public bool IsDone { get; internal set; }

    /// <summary>How many callers want it open; each holds one use of the open bundle.</summary>
    internal int Users { get; set; }

    /// <summary>Moves the shown progress a little towards 1, so that a bar keeps moving however slow the connection is.</summary>
    internal float AdvanceProgress() => progress += (1 - progress) * ProgressStep;
}
