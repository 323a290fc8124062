using System.Numerics;

namespace Brenvale.Game.Home;

/// <summary>What the device remembers of the city list: the two cities opened last, and where the last touched row stood.</summary>
internal sealed class CityListMemory
{
    private const string OrderKey = "citySate_TheOrderList";
    private const string PositionKey = "cityOpenStatePostion";
    private const string SelectionKey = "cityOpenStateSelectLevel";
    private const string OpenKey = "levelPostionOnMain";
    private const string ScrollKey = "brenValeMainPanelScrollPos_Y";
    private const int KeptCities = 2;

    private readonly List<City> order =
        [.. Store.GetString(OrderKey, "", KeyStore.Account).Split('|').Select(Parse<City>).Where(city => city != City.None)];

    /// <summary>The stored keys that say where the list opens.</summary>
    public static IEnumerable<string> Keys => [OrderKey, PositionKey, SelectionKey, ScrollKey];

    public City SelectedCity => Parse<City>(Store.GetString(SelectionKey, "", KeyStore.Account));

    public PuzzleName SelectedLevel => Parse<PuzzleName>(Store.GetString(SelectionKey, "", KeyStore.Account));

    /// <summary>How far below the list's upper edge the selected row stood, in canvas units.</summary>
    public float RowDistance => Store.GetVector(PositionKey, Vector4.Zero, KeyStore.Account).Y;

    /// <summary>1 is the top of the list, 0 its end.</summary>
    public float ScrollPosition
    {
        get => Math.Clamp(Store.GetFloat(ScrollKey, 1, KeyStore.Account), 0, 1);
        set => Store.SetFloat(ScrollKey, value, KeyStore.Account);
    }

    private static UserDataManager Store => UserDataManager.Instance;

    /// <summary>The cities that are folded out when the list is built; at first those that are open from the start.</summary>
    public HashSet<City> ReadExpanded(IEnumerable<City> cities)
    {
        var firstCities = cities.Take(PlayerDataManager.Instance.DefaultUnlockLevel).ToList();
        bool IsExpanded(City city) => Store.GetBoolean(OpenKey + (int)city, firstCities.Contains(city), KeyStore.Account);
        if (order.Count == 0) order.AddRange(firstCities.Where(IsExpanded));
        return [.. order.Where(IsExpanded)];
    }

    public void SetExpanded(City city, bool isExpanded)
    {
        order.Remove(city);
        if (isExpanded) order.Add(city);
        if (order.Count > KeptCities) order.RemoveRange(0, order.Count - KeptCities);
        Store.SetString(OrderKey, string.Concat(order.Select(each => $"{each}|")), KeyStore.Account);
        Store.SetBoolean(OpenKey + (int)city, isExpanded, KeyStore.Account);
    }

    /// <param name="selection">A city or a level.</param>
    public void Select(Enum selection, float rowDistance)
    {
        Store.SetString(SelectionKey, selection.ToString(), KeyStore.Account);
        Store.SetVector(PositionKey, new Vector4(0, rowDistance, 0, 0), KeyStore.Account);
    }

    private static T Parse<T>(string name)
        where T : struct, Enum => Enum.TryParse<T>(name, out var value) && Enum.IsDefined(value) ? value : default;
}
