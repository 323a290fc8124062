namespace Brenvale.Game.Profile;

/// <summary>The tabs of <see cref="PlayerHeadPortrait"/>, by their index.</summary>
public enum PlayerHeadPortraitType
{
    None = -1,
    Head = 0,
    HeadBg = 1,
    Card = 2,
}
