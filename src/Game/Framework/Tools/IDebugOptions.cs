namespace Brenvale.Game.Framework;

/// <summary>
/// A feature's section of the debug console, which finds the class by itself: public properties can be set there, and public methods
/// without parameters called.
/// </summary>
public interface IDebugOptions;
