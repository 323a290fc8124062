namespace Brenvale.Game.Shell;

/// <summary>The editions of the game by platform and channel.</summary>
public enum PlatFormType
{
    Android_CN = 1,
    Anroid_EN = 2,
    IOS_CN = 3,
    IOS_EN = 4,
    Android_CN_HardCore = 5,
    Android_EN_HuaWei = 6,
}
