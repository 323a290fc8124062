using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>One placed piece: its slot and its item in the tray.</summary>
public readonly record struct PuzzleStepInfo(AssemblyController AssemblyController, SceneObject? AssembleUIObj);
