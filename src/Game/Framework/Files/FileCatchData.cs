namespace Brenvale.Game.Framework;

/// <summary>How an operation on files ended; none of them throws.</summary>
public sealed record FileCatchData(bool state = true, string message = "", object? data = null);
