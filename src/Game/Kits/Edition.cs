namespace Brenvale.Game.Kits;

/// <summary>Tables hold some values three times, one for each edition of the game; the release channel decides.</summary>
public static class Edition
{
    /// <param name="overseas">Column names end in _gp or _EN.</param>
    /// <param name="hardCode">Column names end in _hardcore or _HardCore.</param>
    /// <param name="china">Column names end in _china or _CN.</param>
    public static T Pick<T>(T overseas, T hardCode, T china)
    {
        if (CNChannelTools.Instance.IsHuaWeiOverSeas()) return overseas;
        return CNChannelTools.Instance.IsHardCodeChannel() ? hardCode : china;
    }
}
