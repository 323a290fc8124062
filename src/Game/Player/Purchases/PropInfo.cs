namespace Brenvale.Game.Player;

/// <summary>One prop, as the store shows it.</summary>
public readonly record struct PropInfo(int PropId, int PropNameId, string PropDes, string PropIcon, PropType PropType);
