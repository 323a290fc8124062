namespace Brenvale.Game.Player;

/// <summary>One head picture.</summary>
/// <param name="headGetType">0 is free; 2 to 5 are rewards.</param>
/// <param name="headIconName">The name of a <see cref="PlayerIcon"/>.</param>
public sealed record PlayerHeadData(
    int headId, string headDesc, int headGetType, string headIconName, int name, int kitName, int charactorId, bool IsNew)
{
    internal bool CountsAsOwned => headGetType == 0 || (headGetType is >= 2 and <= 5 && LookKeys.HeadOwned(headIconName).Value);
}
