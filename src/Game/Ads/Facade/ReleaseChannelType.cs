namespace Brenvale.Game.Ads;

/// <summary>The ad services by release channel.</summary>
public enum ReleaseChannelType
{
    Oversea_GP = 1,
    CN = 2,
    Oversea_HuaWei = 3,
    IS_GDT = 4,
}
