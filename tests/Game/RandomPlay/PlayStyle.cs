namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>How a random player differs from the usual one.</summary>
/// <param name="HasMishaps">Restarts, kills and loses the server. A restart frees all memory, so a leak shows only without.</param>
/// <param name="Interest">Its controls are preferred.</param>
/// <param name="IsHasty">Has a slow server, and sometimes goes on before it has answered.</param>
internal sealed record PlayStyle(bool HasMishaps = true, Interest? Interest = null, bool IsHasty = false);
