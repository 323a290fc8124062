/*
 * Finds a city's name and pictures by building resource paths from the city and its data, with
 * grey variants for locked cities. An unknown city gets an empty name.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>A city's name, header picture and stamp.</summary>
internal static class CityLook
{
    private const string HeaderPath = "TextureUI/CityItemBg/bg_City_";
    private const string StampSheet = "TextureUI/CityItemIcon/CityItemIcon";
    private const int StampSheets = 3;

    public static string NameOf(City city) => PlayerDataManager.Instance.GetAllCityById(city) is { } data ? Texts.Get(data.CityNameId) : "";

    public static Sprite? HeaderOf(City city, bool isOpen = true) =>
        Resources.Load<Sprite>(HeaderPath + (isOpen ? PlayerDataManager.Instance.GetAllCityById(city)?.CityColorBg : "Gray"));

    /// <summary>
    /// The sheets are tried in order from 1 to 3, and loading stops at the first hit. If none has
    /// the stamp, a flag takes its place.
    /// </summary>
    public static Sprite? StampOf(City city, bool isOpen = true) => Enumerable.Range(1, StampSheets)
        .Select(sheet => Resources.Load<Sprite>($"{StampSheet}{sheet}/CT_{city}{(isOpen ? "" : "_gray")}.png"))
        .FirstOrDefault(stamp => stamp != null) ?? Resources.Load<Sprite>(isOpen ? "icons/flag" : "icons/flag_gray");
}
