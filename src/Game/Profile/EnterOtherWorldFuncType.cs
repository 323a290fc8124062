namespace Brenvale.Game.Profile;

/// <summary>The editor that opens at once on the world card.</summary>
public enum EnterOtherWorldFuncType
{
    None = 0,
    Head = 1,
    HeadBg = 2,
    Card = 3,
}
