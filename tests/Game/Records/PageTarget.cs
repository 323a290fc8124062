namespace Brenvale.Game.Tests.Records;

/// <summary>A button to press or a list to move.</summary>
/// <param name="Way">The steps from the opened panel on; the last one is this.</param>
/// <param name="Kind">Equal for the same button of rows that look alike.</param>
/// <param name="IsSample">Whether it is taken whatever the others of its kind do.</param>
internal sealed record PageTarget(string[] Way, string Kind = "", bool IsSample = true);
