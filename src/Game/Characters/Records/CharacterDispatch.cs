namespace Brenvale.Game.Characters;

/// <summary>Whether a character can go on a secret mission. It is recomputed for each mission and never stored.</summary>
public sealed class CharacterDispatch
{
    private readonly HashSet<int> missions = [];

    public bool IsRoleLevelCanDispatch { get; private set; }
    public bool IsRoleStarCanDispatch { get; private set; }
    public bool IsRoleStarSubLevelCanDispatch { get; private set; }

    public bool IsHasDispatched(int secretId) => missions.Contains(secretId);

    public bool IsNotDispatch(int secretId) => !IsHasDispatched(secretId);

    public bool IsCanSelectForDispatch(int secretId) =>
        IsNotDispatch(secretId) && IsRoleLevelCanDispatch && IsRoleStarCanDispatch && IsRoleStarSubLevelCanDispatch;

    public void UpdateCharacterDispatchInfo(int secretId, bool isDispatched)
    {
        if (isDispatched) missions.Add(secretId);
        else missions.Remove(secretId);
    }

    /// <summary>Asks for another mission than the one that the requirements were last updated for.</summary>
    internal bool CanGo(int secretId, CharacterProgress progress, int level, int star, int subLevel) =>
        IsNotDispatch(secretId) && progress.CurrentLevel >= level
        && (progress.StarLevel, progress.StarSubLevel).CompareTo((star, subLevel)) >= 0;

    internal void UpdateRequirements(CharacterProgress progress, int level, int star, int subLevel)
    {
        IsRoleLevelCanDispatch = progress.CurrentLevel >= level;
        IsRoleStarCanDispatch = progress.StarLevel >= star;
        IsRoleStarSubLevelCanDispatch = progress.StarLevel > star || progress.StarSubLevel >= subLevel;
    }
}
