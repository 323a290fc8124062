namespace Brenvale.Game.Framework;

/// <summary>How an operation on files ended; none of them throws.</summary>
public sealed record FileCatchData(bool State = true, string Message = "", object? Data = null);
