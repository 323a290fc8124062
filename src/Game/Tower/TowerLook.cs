/*
 * Maps a tower to its picture, wall colour and name, and a list of weekdays to readable text.
 * Nothing is stored. OpenDays takes the day modulo 7 because DayName counts Sunday as 0: 1 stays
 * Monday, 7 becomes 0.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The name, picture and colour of a tower.</summary>
internal sealed record TowerLook(string Picture, Color Walls)
{
    /// <summary>
    /// The Sky Tower has no arm of its own: it gets the default look, as does a value not listed
    /// here.
    /// </summary>
    public static TowerLook Of(TowerAttributeValue tower) => tower switch
    {
        TowerAttributeValue.RW => new("tower/Culture", new(0.94f, 0.60f, 0.56f)),
        TowerAttributeValue.LS => new("tower/History", new(0.92f, 0.78f, 0.36f)),
        TowerAttributeValue.KJ => new("tower/Science", new(0.55f, 0.80f, 0.91f)),
        TowerAttributeValue.YS => new("tower/Art", new(0.94f, 0.67f, 0.47f)),
        TowerAttributeValue.CZ => new("tower/Creation", new(0.76f, 0.66f, 0.95f)),
        TowerAttributeValue.ZR => new("tower/Nature", new(0.53f, 0.83f, 0.68f)),
        _ => new("places/tower", new(0.96f, 0.89f, 0.74f)),
    };

    /// <summary>
    /// The Sky Tower is handled first because its name isn't built from a property.
    /// </summary>
    public static string NameOf(TowerAttributeValue tower) => tower == TowerAttributeValue.Activity
        ? Texts.Get(TextId.SkyTower)
        : Texts.Get(TextId.TowerOfProperty, PropertyName(tower));

    /// <param name="days">1 is Monday.</param>
    public static string OpenDays(List<int> days) =>
        Texts.Get(TextId.TowerOpenDays, Texts.List(days.Select(day => Texts.DayName(day % 7))));

    /// <summary>
    /// The cast works only while both enums give the same number to the same property.
    /// </summary>
    public static string PropertyName(TowerAttributeValue tower) =>
        Texts.Get(CivilizationTreeManager.Instance.GetMainProperNameId((CTreeMainPropertiesType)tower));
}
