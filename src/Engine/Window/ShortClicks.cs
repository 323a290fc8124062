namespace Brenvale.Engine;

/// <summary>
/// Records every press of a mouse button, also of those that were over again before the window's events were read: the library
/// below tells only how the buttons stand at that moment.
/// </summary>
internal abstract class ShortClicks : IDisposable
{
    /// <summary>Null on a system that reports none.</summary>
    public static ShortClicks? Open() =>
        OperatingSystem.IsWindows() ? new WindowsClicks()
        : OperatingSystem.IsLinux() ? XClicks.Connect()
        : null;

    /// <summary>The buttons pressed since the last call, a bit each: 1 left, 2 middle, 3 right.</summary>
    public abstract int Take();

    /// <summary>The notches of the wheel between the last two calls of <see cref="Take"/>; null when only the library may know.</summary>
    public float? Notches { get; protected set; }

    public virtual void Dispose() { }
}
