using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>Boxes for the player to open.</summary>
/// <param name="OnClosed">Runs when all has been looked at.</param>
internal sealed record ChampionshipBoxes(List<ChampionshipsBoxData> Boxes, Action OnClosed);
