namespace Brenvale.ContentBuilder.Levels;

/// <summary>Where the player looks from. The numbers are the bits that slots are saved with.</summary>
[Flags]
internal enum Side
{
    None = 0,
    Front = 1,
    Left = 2,
    Back = 4,
    Right = 8,
}
