namespace Brenvale.Game.Tests.Records;

/// <summary>A button that sends something to the server.</summary>
/// <param name="Week">When it was pressed, from the walk's start.</param>
/// <param name="Way">The buttons from the opened panel to it, with itself at the end.</param>
/// <param name="Press">What it does usually.</param>
internal sealed record Sending(int Week, GameState Panel, string[] Way, PagePress Press);
