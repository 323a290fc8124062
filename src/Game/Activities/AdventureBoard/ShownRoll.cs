using Brenvale.Protocol;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>A roll that the dice shows before the player moves.</summary>
internal sealed record ShownRoll(AdventureRollData Roll, Action OnShown);
