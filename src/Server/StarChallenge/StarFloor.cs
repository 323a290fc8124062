using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A stored floor of the star challenge. Its stars are lit one after another.</summary>
/// <param name="Model">The level that the floor pays.</param>
internal sealed record StarFloor(int Id, int Model, List<int> Levels)
{
    public int Lit { get; set; }

    public bool IsFinished() => Lit >= Levels.Count;

    public ChallengeStarFloorData Describe(bool isOpen) => new(
        Id, Model, [.. Levels.Select((level, index) => new ChallengeStarLevelData(index + 1, level, StateOf(index, isOpen)))],
        IsFinished() ? ChallengeStarFloorState.Finish : isOpen ? ChallengeStarFloorState.Challenging : ChallengeStarFloorState.Locked);

    private ChallengeStarLevelState StateOf(int index, bool isOpen) =>
        index < Lit ? ChallengeStarLevelState.Finish
        : index == Lit && isOpen ? ChallengeStarLevelState.Challenging
        : ChallengeStarLevelState.Locked;
}
