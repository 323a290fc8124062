namespace Brenvale.Game.Player;

/// <summary>One head picture.</summary>
/// <param name="HeadGetType">0 is free; 2 to 5 are rewards.</param>
/// <param name="HeadIconName">The name of a <see cref="PlayerIcon"/>.</param>
public sealed record PlayerHeadData(
    int HeadId, string HeadDesc, int HeadGetType, string HeadIconName, int Name, int KitName, int CharacterId, bool IsNew)
{
    internal bool CountsAsOwned => HeadGetType == 0 || (HeadGetType is >= 2 and <= 5 && LookKeys.HeadOwned(HeadIconName).Value);
}
