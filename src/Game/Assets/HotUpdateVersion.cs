namespace Brenvale.Game.Assets;

/// <summary>The versions of the content that comes with the installed game.</summary>
public static class HotUpdateVersion
{
    public const int CurrentHotUpdateVersion = 200;
}
