using Brenvale.Engine;
using Brenvale.Game.Activities.Board;
using Brenvale.Game.Framework;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The name, picture and colour of a tower.</summary>
internal sealed record TowerLook(string Picture, Color Walls)
{
    public static TowerLook Of(TowerAttributeValue tower) => tower switch
    {
        TowerAttributeValue.RW => new("properties/Culture", new(0.94f, 0.60f, 0.56f)),
        TowerAttributeValue.LS => new("properties/History", new(0.92f, 0.78f, 0.36f)),
        TowerAttributeValue.KJ => new("properties/Science", new(0.55f, 0.80f, 0.91f)),
        TowerAttributeValue.YS => new("properties/Art", new(0.94f, 0.67f, 0.47f)),
        TowerAttributeValue.CZ => new("properties/Creation", new(0.76f, 0.66f, 0.95f)),
        TowerAttributeValue.ZR => new("properties/Nature", new(0.53f, 0.83f, 0.68f)),
        _ => new("places/tower", new(0.96f, 0.89f, 0.74f)),
    };

    public static string NameOf(TowerAttributeValue tower) => tower == TowerAttributeValue.Activity
        ? Texts.Get(TextId.SkyTower)
        : Texts.Get(TextId.TowerOfProperty, PropertyName(tower));

    /// <param name="days">1 is Monday.</param>
    public static string OpenDays(List<int> days)
    {
        var names = days.Select(day => Texts.DayName(day % 7));
        return Texts.Get(TextId.TowerOpenDays, string.Join(Texts.Get(TextId.ListSeparator), names));
    }

    public static string PropertyName(TowerAttributeValue tower) =>
        Texts.Get(CivilizationTreeManager.Instance.GetMainProperNameId((CTreeMainPropertiesType)tower));
}
