using Brenvale.Engine;

namespace Brenvale.Game.Activities.Championships;

/// <summary>A way to a model as its row shows it.</summary>
/// <param name="Note">What it costs there, or until when it is open; empty for neither.</param>
internal sealed record PuzzleWay(Sprite? Picture, string Name, string Note, Action Go);
