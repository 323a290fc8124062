namespace Brenvale.Game.Ads;

/// <summary>The sources of the waterfall.</summary>
public enum ExternalAdType
{
    None = 0,
    Gdt = 1,
    Mtg = 2,
    Irons = 3,
}
